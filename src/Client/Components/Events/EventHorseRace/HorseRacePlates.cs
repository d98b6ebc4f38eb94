using SkiaSharp;

namespace Components.Events.HorseRace;

/// <summary>What the race course is made of. All of it goes on beside the page, for wide windows.</summary>
public static class HorseRacePlates
{
    public const float Wings = 1400;
    public const float SkyHeight = 560;
    public const float FinishLine = 908;

    private static readonly Colour _hoofprint = Colour.Of("#A86A3A").Fade(0.35f);

    public static readonly Sprite LeftHills = Hills(420, 470, atRight: false);
    public static readonly Sprite RightHills = Hills(400, 450, atRight: true);
    public static readonly Sprite Course = new Shape().Draw(DrawCourse);
    public static readonly Sprite Fence = new Shape().Draw(DrawFence);
    public static readonly Sprite OwnLane = new Shape(24).Line(Colour.Of("#FFFBE0"), 8, -4);
    public static readonly Sprite Ground = new Shape().Fill(Brush.Down(Colour.Of("#0F6A5E"), Colour.Of("#0B3A3E")));

    /// <summary>Over the lanes while the winner is shown.</summary>
    public static readonly Sprite Evening = new Shape().Fill(Brush.Down(Colour.Of("#3A2558"), Colour.Of("#7F4560"), Colour.Of("#D98F47")));

    public static readonly Sprite Edge = new Shape().Fill(Colour.Of("#F0B04A"));
    public static readonly Sprite Dust = new Shape(9999).Fill(Colour.Of("#FFE7C4").Fade(0.8f));
    public static readonly Sprite Step = new Shape(21).Fill(Ink.Night900).Line(Ink.Line, 4, -2);

    public static readonly IReadOnlyList<Ramp> Places = [Ramp.Gold, Ramp.Steel, Ramp.Copper];

    private static Sprite Hills(float back, float front, bool atRight) => new Shape().Draw((canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, SkyHeight),
            [Colour.Of("#4AA8C9"), Colour.Of("#8FE3F5"), Colour.Of("#FFE9B8")], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
        paint.Shader = null;
        // From the page's edge outwards.
        if (!atRight)
            canvas.Scale(-1, 1, size.Width / 2, 0);
        Hill(back, 46, 700, Colour.Of("#3BA27E"));
        Hill(front, 30, 940, Colour.Of("#5FD0B0"));

        void Hill(float height, float wave, float length, Colour colour)
        {
            using var path = Pen.Path(hill =>
            {
                hill.MoveTo(0, size.Height);
                for (var x = 0f; x <= size.Width + 20; x += 20)
                    hill.LineTo(x, height - wave * MathF.Sin(x / length * MathF.Tau));
                hill.LineTo(size.Width + 20, size.Height);
                hill.Close();
            });
            paint.Color = colour;
            canvas.DrawPath(path, paint);
        }
    });

    private static void DrawFence(SKCanvas canvas, SKSize size)
    {
        foreach (var height in new[] { 70f, 96 })
            Bar(-20, height, size.Width + 40, 14, 0);
        for (var x = 45f; x < size.Width; x += 108)
            Bar(x, 58, 18, 90, 6);

        void Bar(float x, float y, float width, float height, float radius)
        {
            using var paint = new SKPaint { IsAntialias = true };
            paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, y), new SKPoint(0, y + height), [Colour.White, Colour.Of("#E8DCC8")], SKShaderTileMode.Clamp);
            canvas.DrawRoundRect(x, y, width, height, radius, radius, paint);
            using var line = new SKPaint { Color = Ink.Line, StrokeWidth = 5, IsStroke = true, IsAntialias = true };
            canvas.DrawRoundRect(x, y, width, height, radius, radius, line);
        }
    }

    private static void DrawCourse(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var lanes = (int)MathF.Round(size.Height / PlayersLineView.Height);
        for (var lane = 0; lane < lanes; lane++)
        {
            var top = lane * PlayersLineView.Height;
            var (light, dark) = lane % 2 == 0 ? (Colour.Of("#F2C08A"), Colour.Of("#D9985E")) : (Colour.Of("#E8B27A"), Colour.Of("#C98A50"));
            paint.Color = Colour.White;
            paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, top + PlayersLineView.Height), [light, dark], SKShaderTileMode.Clamp);
            canvas.DrawRect(0, top, size.Width, PlayersLineView.Height, paint);
            paint.Shader = null;
            paint.Color = _hoofprint;
            for (var (x, i) = (30f + 20 * lane, 0); x < size.Width; x += 97, i++)
                canvas.DrawOval(x, top + 166 - 18 * (i % 3), 26, 6, paint);
            paint.Color = Colour.White.Fade(0.85f);
            if (lane > 0)
                canvas.DrawRect(0, top - 5, size.Width, 10, paint);
        }

        const float Square = 28;
        var left = (size.Width - View.PageWidth) / 2 + FinishLine - Square;
        for (var row = 0; row * Square < size.Height; row++)
            for (var column = 0; column < 2; column++)
            {
                paint.Color = (row + column) % 2 == 0 ? Ink.Line : Colour.White;
                canvas.DrawRect(left + column * Square, row * Square, Square, Square, paint);
            }
        using var line = new SKPaint { Color = Ink.Line, StrokeWidth = 6, IsStroke = true, IsAntialias = true };
        canvas.DrawRect(left - 3, 0, 2 * Square + 6, size.Height, line);
    }
}
