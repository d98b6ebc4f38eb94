namespace Components.Banners;

/// <summary>What only banners wear.</summary>
public static class BannerPlates
{
    public static readonly Sprite Frame = new Shape(44).Line(Ink.Line, 8, -4).Line(Brush.Down(Ink.Cream50.Fade(0.95f), Ink.Cream50.Fade(0.35f)), 5, 4);

    public static readonly Sprite StageFrame = new Shape(44).Line(Ink.Line, 8, -4);

    public static TextStyle Title(Colour outline) => new(60, Weight.ExtraBold, Ink.Cream100, Outline: outline);
    public static TextStyle Text(Colour outline) => new(32, Weight.Bold, Colour.White, Outline: outline);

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
