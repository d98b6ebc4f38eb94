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
