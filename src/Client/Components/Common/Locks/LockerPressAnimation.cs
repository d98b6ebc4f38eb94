namespace Components.Common;

/// <summary>Shakes a padlock when somebody presses what it locks.</summary>
public sealed class LockerPressAnimation(Node padlock) : Component, IPress
{
    private const float Degrees = 14;
    private const double Time = 0.35;

    /// <summary>To one side, to the other, and back.</summary>
    private static readonly Ease _wiggle = new(t => MathF.Sin(t * 4 * MathF.PI) * (1 - t));

    private Tween? _sequence;

    public void PlayAnimation()
    {
        _sequence?.Stop();
        padlock.Angle = 0;
        _sequence = padlock.TurnBy(Degrees, Time).Ease(_wiggle);
    }

    protected override void Joined() => Node.Hit = true;

    void IPress.Pressed(Pointer pointer) => PlayAnimation();
    void IPress.Released(Pointer pointer) { }
}
