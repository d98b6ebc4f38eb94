namespace Components.Lobby;

/// <summary>The hand of a stopwatch that jumps on by a quarter turn every second while a chest's time runs.</summary>
public sealed class ArrowTimer(Image arrow) : Component
{
    private Tween? _repeating;
    private Tween? _turn;
    private bool _isActive;

    public bool Clockwise { get; init; } = true;

    /// <summary>Seconds that one turn takes, and seconds between two turns.</summary>
    public float Speed { get; init; } = 0.2f;
    public float Interval { get; init; } = 1;

    /// <summary>Degrees of one turn.</summary>
    public float Angle { get; init; } = 90;

    public bool Active
    {
        get => _isActive;
        set
        {
            _isActive = value;
            AppendAnimation(value);
        }
    }

    private void AppendAnimation(bool activate)
    {
        ResetAnimation();
        if (activate)
            _repeating = new Timeline().Wait(Interval).Then(Rotate).On(Node).Loop(Tween.Endless);
    }

    private void ResetAnimation()
    {
        _repeating?.Stop();
        _turn?.Stop();
        arrow.Node.Angle = 0;
    }

    /// <summary>A turn that isn't over yet when the next one begins is finished first, so that none is lost.</summary>
    private void Rotate()
    {
        _turn?.Stop(StopAt.End);
        _turn = arrow.Node.TurnBy(Clockwise ? -Angle : Angle, Speed);
    }
}
