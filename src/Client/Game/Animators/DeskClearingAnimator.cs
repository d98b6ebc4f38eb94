using TableSettings = GameLogic.Settings.AnimationSettings;

namespace GameUI;

/// <summary>Takes the dice off the desk at the end of a turn: what was banked flies to the total, what was lost falls down.</summary>
public sealed class DeskClearingAnimator(ThrowArea area, TablePlaces places, TableSettings animation, Chance chance)
{
    private const double FlightTime = 0.35;
    private const double FallTime = 0.55;
    private const double FadeTime = 0.2;
    private const double Interval = 0.03;

    private readonly List<Node> _lifted = [];

    /// <summary>Takes up what lies in a row that is about to be cleared. One of the other methods says what becomes of it.</summary>
    public void Lift(RowView row)
    {
        if (animation.UseInstantAnimation || !row.Node.ActiveInTree)
            return;
        foreach (var place in row.DicePlaces.Where(place => place is { Shown: true, Alpha: 1 }))
        {
            var die = area.Air.Child("Die").Centre(place.Node.Size.X, place.Node.Size.Y);
            die.Picture(place.Sprite);
            die.World = place.Node.World;
            _lifted.Add(die);
        }
    }

    public void Bank(bool local)
    {
        var total = places.TotalOf(local);
        End((die, i) =>
        {
            var (from, side) = (die.World, chance.Between(-60f, 60f));
            return new Timeline()
                .At(i * Interval, Tweening.Of(die, () => 0f, t => die.World = Vector2.Lerp(from, total, t) + new Vector2(side, 70) * MathF.Sin(t * MathF.PI), 1, FlightTime).Ease(Ease.InOutQuad))
                .With(die.ScaleTo(0.45f, FlightTime).Ease(Ease.InQuad))
                .At(i * Interval + FlightTime * 0.8, die.Get<Image>()!.FadeTo(0, FlightTime * 0.2));
        });
    }

    public void Lose() => End((die, i) => new Timeline()
        .At(i * Interval / 2, die.MoveBy(new Vector2(chance.Between(-40f, 40f), -260), FallTime).Ease(Ease.InBack))
        .With(die.TurnBy(chance.Between(-50f, 50f), FallTime).Ease(Ease.InQuad))
        .With(die.Get<Image>()!.FadeTo(0, FallTime).Ease(Ease.InCubic)));

    /// <summary>The desk is needed for further rows; their points stay.</summary>
    public void MakeRoom() => End((die, _) => new Timeline()
        .Then(die.MoveBy(new Vector2(0, 26), FadeTime))
        .With(die.Get<Image>()!.FadeTo(0, FadeTime)));

    private void End(Func<Node, int, Timeline> leave)
    {
        foreach (var (i, die) in _lifted.Index())
            leave(die, i).On(die).Ended(die.Destroy);
        _lifted.Clear();
    }
}
