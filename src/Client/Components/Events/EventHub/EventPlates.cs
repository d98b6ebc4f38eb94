namespace Kit;

/// <summary>What only the banners among the events wear.</summary>
public static class EventPlates
{
    private const float Radius = 40;

    public static readonly Sprite BannerGround = new Shape(Radius).Shadow(Ink.Night900.Fade(0.5f), 9, 14, 6).Fill(Colour.Of("#2A1240")).Line(Ink.Line, 8, 0);
    public static readonly Sprite BannerFrame = new Shape(Radius - 5).Line(Brush.Down(Ink.Cream50.Fade(0.95f), Ink.Cream50.Fade(0.35f)), 5, 5);

    /// <summary>Over one that hasn't begun.</summary>
    public static readonly Sprite BannerShade = new Shape(Radius - 4).Fill(Colour.Of("#2A1540").Fade(0.38f));
}
