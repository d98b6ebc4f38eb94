namespace Components.LevelUp;

/// <summary>
/// The feast: the star swells out of nothing, jumps to its place, and with the blow the new number stands, the curtains
/// are whipped aside and the rewards spring up.
/// </summary>
public sealed class LevelUpAnimation : Component
{
    /// <summary>When the star appears, and when it hits its place.</summary>
    public const double Appears = 0.5;
    public const double Hits = 2;

    /// <summary>From one reward to the next.</summary>
    private const double Interval = 0.1;

    private static readonly Ease _starScaleCurve = Ease.Overshoot(1.7f);
    private static readonly Ease _smoothCurve = Ease.InOutSine;
    private static readonly Ease _impulseCurve = Ease.OutQuad;

    private static readonly (double Seconds, Ease Ease, Bend To)[] _swings =
    [
        (0.2, _impulseCurve, new Bend(new Vector2(-200, 0), default)),
        (0.4, _smoothCurve, new Bend(new Vector2(100, 35), new Vector2(200, 0))),
        (0.6, _smoothCurve, new Bend(new Vector2(-100, 0), new Vector2(-50, 0))),
        (0.4, _smoothCurve, default),
    ];

    private static readonly SparkStyle _burst = new(Plates.Spark)
    {
        Burst = 34, Seconds = 0.1f, Life = (0.6f, 1.2f), Speed = (350, 900), Size = (30, 70), Shrinks = 0.2f, Weight = 500,
        Colours = [Ramp.Gold.Edge, Ramp.Gold.Top, Colour.White, Ramp.Blue.Edge],
    };

    private Shine _starShiny = null!;
    private Group _starCanvasGroup = null!;
    private Sparks _starParticle = null!;

    public required Node Star { get; init; }

    /// <summary>The star's picture.</summary>
    public required Image StarImage { get; init; }
    public required Vector2 CenterPoint { get; init; }
    public required Vector2 StarOriginPoint { get; init; }

    /// <summary>What lights up with the blow: the rays behind the curtains, and the words before them.</summary>
    public required IReadOnlyList<Group> StarShine { get; init; }
    public required Puppet Confetti { get; init; }
    public required Node OpeningsRoot { get; init; }
    public required Node RewardsRoot { get; init; }
    public required Node ClaimRewardsButton { get; init; }

    /// <summary>The right one is the left one mirrored.</summary>
    public required Image LeftDecor { get; init; }
    public required Image RightDecor { get; init; }

    /// <summary>What springs up, in its order.</summary>
    private IReadOnlyList<Node> Items => [.. OpeningsRoot.Children, .. RewardsRoot.Children, ClaimRewardsButton];

    /// <summary>Hides all that is to come; the popup is seen before it reports that it is shown.</summary>
    public void Prepare()
    {
        foreach (var group in StarShine.Append(_starCanvasGroup))
            group.Alpha = 0;
        (Star.Scale, Star.Anchored) = (Vector2.Zero, CenterPoint);
        _starParticle.Clear();
        Confetti.Node.Active = false;
        foreach (var item in Items)
            item.Scale = Vector2.Zero;
    }

    /// <returns>It ends when the button springs up; the rest plays on by itself.</returns>
    public Timeline PlayShowAnimation()
    {
        Prepare();
        return (Timeline)new Timeline()
            .At(Appears, _starCanvasGroup.FadeTo(1, 0.25))
            .With(Star.ScaleTo(1.2f, 0.4).Ease(_starScaleCurve))
            .Call(0.9, () => _starShiny.Play())
            .At(1.9, Star.ScaleTo(0.8f, 0.1).Ease(_smoothCurve))
            .With(Star.MoveTo(StarOriginPoint, 0.1).Ease(_smoothCurve))
            .Call(Hits, Burst)
            .Until(Hits + Interval * (Items.Count - 1))
            .On(Node);
    }

    protected override void Joined()
    {
        _starCanvasGroup = Star.Add<Group>();
        _starShiny = StarImage.Node.Add<Shine>();
        _starParticle = Star.Child("Particles").Fill().Add(new Sparks(_burst));
        Prepare();
    }

    private void Burst()
    {
        _starParticle.Play();
        Confetti.Node.Active = true;
        Confetti.Play(Figures.Confetti.Burst, ended: () => Confetti.Node.Active = false);
        var feast = new Timeline()
            .At(0, Swing(RightDecor))
            .With(Swing(LeftDecor))
            .With(Star.ScaleTo(1, 0.15).Ease(_smoothCurve));
        foreach (var group in StarShine)
            feast.At(0, group.FadeTo(1, 0.4));
        foreach (var (order, item) in Items.Index())
            feast.At(Interval * order, item.ScaleTo(1, 0.4).Ease(_starScaleCurve));
        feast.On(Node);
    }

    /// <summary>The lower end of the cloth is whipped aside and swings until it hangs still.</summary>
    private static Timeline Swing(Image decor)
    {
        var swing = new Timeline();
        var from = default(Bend);
        foreach (var (seconds, ease, to) in _swings)
        {
            var begin = from;
            swing.Then(Tweening.Of(decor.Node, () => 0f, t => decor.Offsets = Bend.Between(begin, to, t), 1, seconds).Ease(ease));
            from = to;
        }
        return swing;
    }

    /// <summary>How far the lower corners of a curtain are moved: the one at the window's edge, and the one on the stage.</summary>
    private readonly record struct Bend(Vector2 Outer, Vector2 Inner)
    {
        public static Corners Between(Bend from, Bend to, float share) =>
            new(Vector2.Lerp(from.Outer, to.Outer, share), default, default, Vector2.Lerp(from.Inner, to.Inner, share));
    }
}
