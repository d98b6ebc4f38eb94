namespace Core;

/// <summary>
/// A screen that goes. It is seen, a little darker, until the next one comes into sight, so that the player never looks
/// at nothing.
/// </summary>
internal sealed class LastSight : IDisposable
{
    private const float Waiting = 0.7f;
    private const double Fade = 0.15;

    /// <summary>Two screens of the same kind shine through each other, so the old one is gone when the new one comes.</summary>
    public const double MakesRoom = 0.07;

    /// <summary>If none has come by then, there is none.</summary>
    private const double LongestWait = 0.6;

    private static readonly PerGame<Subject<Unit>> _arrivals = new(_ => new Subject<Unit>());

    private readonly IReadOnlyList<Canvas> _canvases;
    private readonly Group _group;
    private readonly IDisposable _next;
    private Tween _fade;
    private bool _isFollowed;

    /// <param name="waits">It goes only when another one comes.</param>
    public LastSight(Group group, IReadOnlyList<Canvas> canvases, bool waits)
    {
        (_group, _canvases, _isFollowed) = (group, canvases, !waits);
        group.Sight ??= 1;
        _fade = FadeTo(waits ? Math.Min(group.Sight.Value, Waiting) : 0);
        _next = _arrivals.Value.Subscribe(_ =>
        {
            _isFollowed = true;
            _fade.Stop();
            _fade = FadeTo(0, MakesRoom);
        });
    }

    /// <summary>The next screen comes into sight.</summary>
    public static void End() => _arrivals.Value.OnNext(Unit.Default);

    /// <summary>Now the scene may change or be unloaded: what is still seen of it becomes a picture.</summary>
    public void Leave()
    {
        var sight = _group.Sight ?? 0;
        Dispose();
        if (sight <= 0)
            return;
        _group.Alpha = 1;
        foreach (var canvas in _canvases)
            Leave(Afterimage.Of(canvas), sight);
        _group.Alpha = 0;
    }

    public void Dispose()
    {
        _next.Dispose();
        _fade.Stop();
        _group.Sight = null;
    }

    private void Leave(Afterimage picture, float sight)
    {
        picture.Sight = sight;
        IDisposable? limit = null, next = null;
        if (_isFollowed)
            Go();
        else
            (limit, next) = (GameLoop.Current.Clock.After(LongestWait, Go), _arrivals.Value.Subscribe(_ => Go()));

        void Go()
        {
            limit?.Dispose();
            next?.Dispose();
            Tweening.Of(picture.Node, () => picture.Sight, value => picture.Sight = value, 0, MakesRoom).Ease(Ease.Linear).Ended(picture.Vanish);
        }
    }

    private Tween FadeTo(float sight, double seconds = Fade) => Tweening.Of(_group.Node, () => _group.Sight ?? 0, value => _group.Sight = value, sight, seconds).Ease(Ease.Linear);
}
