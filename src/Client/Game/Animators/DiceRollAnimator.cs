using TableSettings = GameLogic.Settings.AnimationSettings;

namespace GameUI;

/// <summary>
/// Throws dice out of the cup: they fly over the rim, fall, jump twice and roll out. What each will show is known from
/// the start, so its turns are counted back from there.
/// </summary>
public sealed class DiceRollAnimator(DiceRollAnimator.Settings settings, TableSettings animation, RollPositionsProvider positions, Chance chance)
{
    /// <summary>Share of the time until a die has left the cup.</summary>
    private const float Leaving = 0.1f;

    /// <summary>Share of the time after which a die only slides on.</summary>
    private const float Turning = 0.94f;

    /// <summary>Seconds between two dice that leave the cup: they are poured, not thrown as one lump.</summary>
    private const double Interval = 0.03;

    /// <summary>The height over the time: out of the cup, down on the felt, two jumps that get lower.</summary>
    private static readonly (float From, float To, float Height)[] _jumps = [(-0.06f, 0.46f, 150), (0.46f, 0.74f, 54), (0.74f, 0.9f, 15)];

    /// <summary>Some are quick and wait for the others, some come late.</summary>
    private static readonly Ease[] _ways = [Ease.OutQuad, Ease.OutCubic, Ease.OutSine];

    private const double SweepTime = 0.16;

    private Tween? _flight;

    /// <summary>All dice lie still.</summary>
    public event Action? AnimationCompleted;

    /// <summary>Puts the dice into the cup.</summary>
    public void Reset(IReadOnlyList<DieView> dice, Vector2 position)
    {
        _flight?.Stop();
        PutIntoCup(dice, position);
    }

    public void Animate(IReadOnlyList<DieView> dice, Vector2 startPosition)
    {
        if (animation.UseInstantAnimation)
        {
            Lay(dice);
            AnimationCompleted?.Invoke();
            return;
        }
        var slots = positions.GetPositions(dice.Count);
        var flight = new Timeline();
        foreach (var (i, die) in dice.Index())
            Throw(flight, die, slots[i], i * Interval, settings.RollDuration - (ThrowArea.MostDice - 1) * Interval);
        _flight?.Stop();
        _flight = flight.Ended(() => AnimationCompleted?.Invoke());
        PutIntoCup(dice, startPosition);
    }

    /// <summary>Lets the dice lie on the felt at once.</summary>
    public void Lay(IReadOnlyList<DieView> dice)
    {
        _flight?.Stop();
        if (dice.Count == 0)
            return;
        foreach (var (die, slot) in dice.Zip(positions.GetPositions(dice.Count)))
        {
            die.Node.Anchored = new Vector2(slot.X, slot.Y);
            die.Node.Scale = Vector2.One;
            die.Height = 0;
            die.RestAngle = slot.Angle;
        }
    }

    /// <summary>Sweeps what lies on the felt back into the cup; what was set aside only fades.</summary>
    public void Sweep(IEnumerable<DieView> dice, Node under, Vector2 cup)
    {
        if (animation.UseInstantAnimation || !under.ActiveInTree)
            return;
        foreach (var (i, die) in dice.Where(die => die is { RestAngle: not null, FaceImage.Shown: true, Node.ActiveInTree: true }).Index())
        {
            var body = under.Child("Die").Centre(DieView.Room, DieView.Room, die.Node.Anchored.X, die.Node.Anchored.Y);
            var face = body.Add(new Die(die.FaceImage.Skin) { Turn = die.FaceImage.Turn, Alpha = die.FaceImage.Alpha });
            var leave = new Timeline();
            if (die.IsSelected)
                leave.At(0, face.FadeTo(0, SweepTime));
            else
                leave.At(i * Interval / 2, body.MoveTo(cup, SweepTime).Ease(Ease.InQuad)).With(body.ScaleTo(settings.DefaultScale, SweepTime).Ease(Ease.InQuad));
            leave.On(body).Ended(body.Destroy);
        }
    }

    private void PutIntoCup(IReadOnlyList<DieView> dice, Vector2 position)
    {
        foreach (var die in dice)
        {
            die.Node.Anchored = position;
            die.Node.Scale = settings.DefaultScale;
            die.Height = 0;
            die.RestAngle = null;
        }
    }

    private void Throw(Timeline flight, DieView die, LandingSlot slot, double start, double duration)
    {
        var place = new Vector2(slot.X, slot.Y);
        flight
            .At(start, die.Node.MoveTo(positions.SeparationPoint, duration * Leaving).Ease(Ease.Linear))
            .At(start + duration * Leaving, die.Node.MoveTo(place, duration * (1 - Leaving)).Ease(chance.Pick(_ways)))
            .At(start, die.Node.ScaleTo(1, duration).Ease(Ease.OutQuart));

        // It rolls the way it flies.
        var way = place - positions.SeparationPoint;
        var axis = Vector3.Normalize(new Vector3(-way.Y, way.X, chance.Between(-0.35f, 0.35f) * way.Length()));
        var turns = chance.Between(1.6f, 2.4f) * MathF.Tau;
        var high = chance.Between(0.75f, 1.15f);
        flight.At(start, Tweening.Of(die.Node, () => 0f, t =>
        {
            die.Height = HeightAt(t) * high;
            if (t >= 1)
                die.RestAngle = slot.Angle;
            else if (t >= Turning)
                die.FaceImage.Turn = die.PoseAt(slot.Angle);
            else
                die.FaceImage.Turn = Quaternion.CreateFromAxisAngle(axis, (Ease.OutSine.At(t / Turning) - 1) * turns) * die.PoseAt(slot.Angle);
        }, 1, duration).Ease(Ease.Linear));
    }

    private static float HeightAt(float t)
    {
        foreach (var (from, to, height) in _jumps)
            if (t < to)
            {
                var share = (t - from) / (to - from);
                return 4 * height * share * (1 - share);
            }
        return 0;
    }

    /// <param name="RollDuration">In seconds.</param>
    /// <param name="DefaultScale">Of a die in the cup.</param>
    public sealed record Settings(float RollDuration, Vector2 DefaultScale);
}
