namespace Engine;

/// <summary>Plays all tweens that no timeline plays.</summary>
public sealed class Tweens(Clock clock, Log log)
{
    /// <summary>Two frames, or a little less.</summary>
    private const double IdleStep = 0.032;

    private readonly List<Tween> _playing = [];
    private Tween[] _now = [];
    private double _idle;

    /// <summary>Where the processor draws, what only decorates moves half as often.</summary>
    public bool IsSparing { get; set; }

    /// <summary>True while something moves towards an end.</summary>
    public bool IsMoving => _playing.Exists(t => t.IsPlaying && !t.IsEndless);

    /// <summary>Plays it from the next frame on, after all others: of two on one property the one that started later wins.</summary>
    internal void Add(Tween tween)
    {
        tween.Join(this);
        tween.BeginsAfter = clock.Frame;
        _playing.Remove(tween);
        _playing.Add(tween);
    }

    internal void Remove(Tween tween) => _playing.Remove(tween);

    internal void Run()
    {
        var count = _playing.Count;
        if (count == 0)
            return;
        if (_now.Length < count)
            _now = new Tween[Math.Max(count, _now.Length * 2)];
        _playing.CopyTo(_now);
        _idle += clock.Passed;
        var idle = !IsSparing || _idle >= IdleStep ? _idle : 0;
        _idle -= idle;
        for (var i = 0; i < count; i++)
        {
            var tween = _now[i];
            if (tween.BeginsAfter == clock.Frame || tween.Player != this)
                continue;
            var decorates = tween is { IsEndless: true, HasCalls: false, Owner: not null };
            // It waits until it is seen again, and the screen isn't drawn for it.
            if (decorates && (idle == 0 || tween.Owner is { IsDestroyed: false, IsSeen: false }))
                continue;
            var goesOn = false;
            try
            {
                goesOn = tween.Advance(decorates ? idle : clock.Passed);
            }
            catch (Exception error)
            {
                log.Error($"Failed: a tween of '{tween.Owner?.Path}'", error);
                tween.Stop();
            }
            // It may have been restarted by its own end.
            if (!goesOn && tween.IsOver)
                _playing.Remove(tween);
        }
        Array.Clear(_now, 0, count);
    }
}
