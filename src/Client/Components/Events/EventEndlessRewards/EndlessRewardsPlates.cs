using SkiaSharp;

namespace Components.Events.EndlessRewards;

/// <summary>What the gifts on the pier lie in.</summary>
public static class EndlessRewardsPlates
{
    /// <summary>Behind everything, also where the sea can't be loaded.</summary>
    public static readonly Sprite Sea = new Shape().Fill(Brush.Down(
        (0, Colour.Of("#3FA8F2")), (0.135f, Colour.Of("#8FE3F5")), (0.229f, Colour.Of("#DCEEE1")),
        (0.23f, Colour.Of("#5FC4F0")), (0.615f, Colour.Of("#2F7AC9")), (1, Colour.Of("#123F85")))).Draw(DrawWaves);

    public static readonly Sprite Unlocked = Card("#FFF3AC", "#FFCB3D", "#F0951B");
    public static readonly Sprite Locked = Card("#A9E4FF", "#3FA8F2", "#1F6FCB");
    public static readonly Sprite ForSale = Card("#D9B8FF", "#9457EA", "#6330BE");
    public static readonly Sprite Claimed = Card("#C4F58A", "#63C93F", "#2F9A3A");

    public static readonly Sprite Window = new Shape(30).Fill(Brush.Down(Colour.Of("#FFFBF0"), Colour.Of("#FBE0B4"))).Line(Ink.Line, 4, -2);
    public static readonly Sprite LockedWindow = new Shape(30).Fill(Brush.Down(Colour.Of("#F0F4FF"), Colour.Of("#C9D6F0"))).Line(Ink.Line, 4, -2);

    private static Sprite Card(string edge, string top, string bottom) => new Shape(44)
        .Shadow(Ink.Night900.Fade(0.5f), 18, 14)
        .Fill(Brush.Down(Colour.Of(edge), Colour.Of(top), Colour.Of(bottom)))
        .Line(Ink.Line, 7, -3.5f);

    /// <summary>Beside the page, whose picture has waves of its own.</summary>
    private static void DrawWaves(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 6, StrokeCap = SKStrokeCap.Round };
        for (var i = 0; i < 70; i++)
        {
            var aside = View.PageWidth / 2 + 70 + i * 379 % 1300;
            var (x, y) = (size.Width / 2 + (i % 2 == 0 ? aside : -aside), size.Height * (0.27f + 0.7f * (i * 0.618f % 1)));
            var half = 25 + i * 53 % 45;
            paint.Color = Colour.White.Fade(0.14f + 0.06f * (i % 4));
            canvas.DrawLine(x - half, y, x + half, y, paint);
        }
    }
}
