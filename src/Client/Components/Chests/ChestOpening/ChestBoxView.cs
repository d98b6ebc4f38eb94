namespace Components.ChestOpening;

/// <summary>
/// One kind of chest, as the catalogue describes it: it falls, opens and glows. Cards come out of it between the loot and
/// its front.
/// </summary>
public sealed class ChestBoxView : BlueprintView
{
    private const float Side = 720;
    private const float AtRest = 0.82f;
    private const double FallingSpeed = 0.8;
    private const double GlowTime = 0.3;
    private const float FirstGlow = 0.4f;
    private const float SecondGlow = 0.7f;

    /// <summary>How far above the foot of the page it stands, and where its own foot is as a share of its height.</summary>
    private const float Ground = 270;
    private const float Foot = 20 / 256f;

    /// <summary>The tops of both bounces, above the ground.</summary>
    private static readonly float[] _bounces = [150, 62];

    private static readonly SparkStyle _dust = new(ChestPlates.Dust)
    {
        Burst = 9, Seconds = 0.05f, Life = (0.3f, 0.65f), Speed = (140, 460), Size = (40, 110), Shrinks = 1.5f, Spread = 0.1f, Weight = -160,
        Colours = [Ink.Cream200.Fade(0.55f), Ink.Lilac.Fade(0.35f)],
    };

    private Node _chest = null!;
    private Image _closedBoxPart = null!;
    private Image[] _openedParts = null!;
    private Node _loot = null!;
    private Image _shadow = null!;
    private Image _flash = null!;
    private Image _fadingGlow = null!;
    private Image _whiteGlow = null!;
    private Group _spinningGlow = null!;
    private Sparks[] _clouds = null!;
    private Tween? _glowingAnimation;

    /// <summary>Cards begin in there, behind the front. Its units are those of the page.</summary>
    public Node CardStartParent { get; private set; } = null!;

    /// <summary>Cards fly before the chest.</summary>
    public Node CardFinalParent { get; private set; } = null!;

    /// <summary>It has touched the ground for the first time.</summary>
    public event Action? Landed;

    /// <summary>Lets it fall and bounce twice. The thuds of its sound are heard when it touches the ground.</summary>
    public Tween ShowAnimation(double delay)
    {
        ResetView();
        _chest.Active = true;
        _chest.Anchored = new Vector2(0, Node.Size.Y);
        return ChestDropAnimationStart(new Timeline().Wait(delay), FallingSpeed);
    }

    /// <summary>It crouches and jumps open.</summary>
    public Tween OpenChestAnimation() => new Timeline()
        .Then(_chest.ScaleTo(new Vector2(0.9f, 0.79f), 0.3).Ease(Ease.OutCubic))
        .Then(_chest.ScaleTo(AtRest, 0.3).Ease(Ease.InCubic))
        .Then(() => SwitchChestOpen(true))
        .On(Node);

    /// <summary>The light in and behind the open chest. It moves until it is hidden.</summary>
    public Tween ShowGlow(bool show)
    {
        _glowingAnimation?.Stop();
        var alpha = show ? 1 : 0;
        return new Timeline()
            .Then(_fadingGlow.FadeTo(show ? SecondGlow : 0, GlowTime))
            .With(_spinningGlow.FadeTo(alpha, GlowTime))
            .With(_whiteGlow.FadeTo(alpha, GlowTime))
            .Then(() =>
            {
                if (show)
                    StartGlowAnimation();
            })
            .On(Node);
    }

    public void SwitchChestOpen(bool open)
    {
        _closedBoxPart.Shown = !open;
        foreach (var part in _openedParts)
            part.Shown = open;
        if (!open)
            return;
        _loot.ScaleTo(1, 0.2).From(new Vector2(0.8f)).Ease(Ease.OutBack);
        // Two frames of white, then it is gone.
        _flash.FadeTo(0, 0.12).From(1).Delay(1 / 30.0).Ease(Ease.Linear);
        _flash.Alpha = 1;
    }

    /// <summary>Out of sight, closed and dark.</summary>
    public void ResetView()
    {
        _glowingAnimation?.Stop();
        _fadingGlow.Alpha = _whiteGlow.Alpha = _spinningGlow.Alpha = _flash.Alpha = _shadow.Alpha = 0;
        SwitchChestOpen(false);
        _chest.Active = false;
        _chest.Scale = new Vector2(AtRest);
    }

    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        var middle = Ground + Side * AtRest / 2;
        var figure = Node.Child("SpinningGlow").Fasten(Anchors.Bottom, 0, middle + 60, 1240, 1240);
        _spinningGlow = figure.Add<Group>();
        figure.Figure(blueprint.Value("spinningGlow", Figures.ChestGlow.File), Figures.ChestGlow.Loop);
        _fadingGlow = Node.Child("FadingGlow").Fasten(Anchors.Bottom, 0, middle + 90, 980, 980).Panel(Plates.Glow);
        _shadow = Part(Node, "chestBottomFade");
        _shadow.Node.Fasten(Anchors.Bottom, 0, Ground, Side * AtRest, Side * AtRest).Pivot = new Vector2(0.5f, Foot);

        _chest = Node.Child("Chest").Fasten(Anchors.Bottom, 0, Ground, Side, Side);
        _chest.Pivot = new Vector2(0.5f, Foot);
        var back = Part(_chest, "openedBackPart");
        _whiteGlow = _chest.Child("WhiteGlow").Centre(640, 460, 0, 130).Panel(Plates.Glow);
        var loot = Part(_chest, "openedLootPart");
        _loot = loot.Node;
        _loot.Pivot = new Vector2(0.5f, 0.5f);
        CardStartParent = _chest.Child("Cards").Centre(0, 0);
        CardStartParent.Scale = new Vector2(1 / AtRest);
        _openedParts = [back, loot, Part(_chest, "openedBoxPart")];
        _closedBoxPart = Part(_chest, "closedBoxPart");
        _flash = _chest.Child("Flash").Centre(1100, 1100, 0, 60).Panel(Plates.Glow);

        _clouds = [Cloud(-1, (150, 190)), Cloud(1, (-10, 30))];
        CardFinalParent = Node.Child("CardsInFlight").Fill();
        ResetView();

        Image Part(Node parent, string place) => parent.Child(place).Fill().Picture(blueprint.Picture(place));

        Sparks Cloud(int side, (float, float) angle) =>
            Node.Child("Dust").Fasten(Anchors.Bottom, side * 210, Ground + 20, 160, 60).Add(new Sparks(_dust with { Angle = angle }));
    }

    private Tween ChestDropAnimationStart(Timeline fall, double speed)
    {
        var begin = fall.Length;
        // Its shadow grows before it is there.
        return fall
            .Then(Fall(Ground, speed, Ease.InCubic)).With(Squash(0.82f, 0.9f, speed * 0.5, Ease.InCubic)).With(_shadow.FadeTo(1, speed).Ease(Ease.InCubic))
            .Call(begin + speed, Land)
            .Then(Squash(0.92f, 0.62f, speed * 0.125, Ease.Linear))
            .Then(Fall(Ground + _bounces[0], speed / 3, Ease.OutSine)).With(Squash(0.82f, 0.9f, speed / 5, Ease.OutSine))
            .Then(Fall(Ground, speed / 3, Ease.InCubic)).With(Squash(0.82f, 0.82f, speed * 0.25, Ease.Linear))
            .Then(Squash(0.86f, 0.8f, speed * 0.125, Ease.Linear))
            .Then(Fall(Ground + _bounces[1], speed * 0.25, Ease.OutSine)).With(Squash(0.82f, 0.82f, speed / 6, Ease.OutSine))
            .Then(Fall(Ground, speed * 0.25, Ease.InSine))
            .On(Node);

        Tween Fall(float to, double seconds, Ease ease) => _chest.MoveToY(to, seconds).Ease(ease);
        Tween Squash(float x, float y, double seconds, Ease ease) => _chest.ScaleTo(new Vector2(x, y), seconds).Ease(ease);
    }

    private void Land()
    {
        foreach (var cloud in _clouds)
            cloud.Play();
        Landed?.Invoke();
    }

    private void StartGlowAnimation()
    {
        _glowingAnimation = new Timeline()
            .Then(_fadingGlow.FadeTo(FirstGlow, 1).Ease(Ease.InOutSine))
            .Then(_fadingGlow.FadeTo(SecondGlow, 1).Ease(Ease.InOutSine))
            .On(Node).Loop(Tween.Endless);
    }
}
