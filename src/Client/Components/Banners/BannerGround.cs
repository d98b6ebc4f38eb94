namespace Components.Banners;

/// <summary>What all banners share: a ground in an offer's colours or with a picture of its own, and its pictures at the right.</summary>
internal static class BannerGround
{
    private const float Radius = 44;

    public static Ramp RampOf(Blueprint blueprint) => blueprint.Value("ramp", "") switch
    {
        "gold" => Ramp.Gold,
        "purple" => Ramp.Purple,
        "blue" => Ramp.Blue,
        "green" => Ramp.Green,
        _ => Ramp.Coral,
    };

    public static void Build(Node node, Blueprint blueprint)
    {
        var window = Window(node, blueprint);
        if (blueprint.Picture("hero") != null)
        {
            window.Child("Shade").Fill().Panel(BannerPlates.TextShade);
            window.Child("Rays").Fasten(Anchors.Right, -190, 0, 900, 900).Panel(Plates.Rays).Alpha = 0.5f;
        }
        node.Child("Frame").Fill().Panel(BannerPlates.Frame);
    }

    /// <summary>The same with the rays in its middle, for a picture that stands there.</summary>
    public static void BuildStage(Node node, Blueprint blueprint)
    {
        Window(node, blueprint).Child("Rays").Centre(1500, 1500).Rays().Alpha = 0.5f;
        node.Child("Frame").Fill().Panel(BannerPlates.StageFrame);
    }

    /// <param name="right">The middle of the large picture, from the banner's right edge.</param>
    public static void BuildHero(Node node, Blueprint blueprint, float size, float right)
    {
        if (blueprint.Picture("hero") is not { } hero)
            return;
        node.Child("Glow").Fasten(Anchors.Right, -right, 0, size * 1.5f, size * 1.5f).Panel(Plates.Glow).Alpha = 0.75f;
        node.Child("Hero").Fasten(Anchors.Right, -right, 4, size, size).Picture(hero);
        if (blueprint.Picture("left") is { } left)
            node.Child("Left").Fasten(Anchors.Right, -right - size * 0.5f, -size * 0.27f, size * 0.42f, size * 0.42f).Picture(left);
        if (blueprint.Picture("right") is { } small)
            node.Child("Right").Fasten(Anchors.Right, -right + size * 0.48f, -size * 0.27f, size * 0.42f, size * 0.42f).Picture(small);
    }

    private static Node Window(Node node, Blueprint blueprint)
    {
        var window = node.Child("Ground").Fill(4);
        window.Add(new Clip { Radius = Radius - 4 });
        if (blueprint.Picture("ground") is { } picture)
            window.Child("Picture").Fill().Add(new Image { Sprite = picture, Covers = true });
        else
            window.Child("Colours").Fill().Panel(BannerPlates.Sky(RampOf(blueprint)));
        return window;
    }
}

/// <summary>What only banners wear.</summary>
public static class BannerPlates
{
    public static readonly Sprite Frame = new Shape(44).Line(Ink.Line, 8, -4).Line(Brush.Down(Ink.Cream50.Fade(0.95f), Ink.Cream50.Fade(0.35f)), 5, 4);

    public static readonly Sprite StageFrame = new Shape(44).Line(Ink.Line, 8, -4);

    /// <summary>Lets a text be read on any picture: dark at the left.</summary>
    public static readonly Sprite TextShade = new Shape().Draw((canvas, size) =>
    {
        using var paint = new SkiaSharp.SKPaint
        {
            Shader = SkiaSharp.SKShader.CreateLinearGradient(default, new SkiaSharp.SKPoint(size.Width * 0.62f, 0),
                [Ink.Night900.Fade(0.42f), Ink.Night900.Fade(0)], SkiaSharp.SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
    });

    /// <summary>The jagged star that says how much cheaper something is.</summary>
    public static readonly Sprite Burst = new Shape().Draw((canvas, size) =>
    {
        using var star = Pen.Star(new SkiaSharp.SKPoint(size.Width / 2, size.Height / 2), size.Width * 0.47f, 16, 0.84f);
        canvas.Fill(star, 0, size.Height, Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
        canvas.Line(star, 6, Ink.Line);
    }, 6);

    public static Sprite Sky(Ramp ramp) => ramp == Ramp.Gold ? _gold : ramp == Ramp.Purple ? _purple : ramp == Ramp.Blue ? _blue : ramp == Ramp.Green ? _green : _coral;

    private static readonly Sprite _gold = Of(Ramp.Gold);
    private static readonly Sprite _purple = Of(Ramp.Purple);
    private static readonly Sprite _blue = Of(Ramp.Blue);
    private static readonly Sprite _green = Of(Ramp.Green);
    private static readonly Sprite _coral = new Shape().Fill(Brush.Down(Colour.Of("#FFA26E"), Ramp.Coral.Top, Ramp.Coral.Bottom));

    private static Sprite Of(Ramp ramp) => new Shape().Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom));
}
