namespace GameUI;

/// <summary>Takes the cup off the table and brings another player's.</summary>
public sealed class CupChangeAnimator(CupView cup)
{
    private const double MovementDuration = 0.3;

    /// <summary>The dice come into it first.</summary>
    private const double Gathering = 0.14;

    /// <summary>Beyond the table's right edge.</summary>
    public static readonly Vector2 HidePosition = new(760, 250);

    private Tween? _change;

    public void Animate(CupData cupData)
    {
        _change?.Stop();
        _change = new Timeline()
            .Wait(Gathering)
            .Then(cup.MoveTo(HidePosition, MovementDuration))
            .Then(() => cup.SetCup(cupData))
            .Then(cup.MoveTo(cup.DefaultPosition, MovementDuration));
    }

    /// <summary>The new cup stands there at once.</summary>
    public void Finish() => _change?.Stop(StopAt.EndWithSteps);
}
