using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class ShapeTests : IDisposable
{
    private static readonly Dictionary<string, Sprite> _sprites = new()
    {
        ["button"] = new Shape(44, 0.34f).Shadow(Colour.Black, 22, 9).Fill(new Colour(60, 27, 46), -4, taller: 12).Fill(Brush.Down(Colour.White, new Colour(0, 120, 0))).Line(new Colour(200, 255, 100), 6),
        ["pill"] = new Shape(999).Fill(new Colour(20, 60, 200)).Line(Colour.White, 3),
        ["drawing"] = new Shape(30).Fill(new Colour(20, 60, 200)).Draw(DrawMoon),
        ["frame"] = new Framed(new Ring(), new Sides(30, 40, 20, 25)),
    };

    private readonly Screen _screen = new();

    public void Dispose() => _screen.Dispose();

    /// <summary>A panel is drawn small and stretched. It must look as if it had been drawn at its full size.</summary>
    [Theory]
    [InlineData("button", 600, 120)]
    [InlineData("button", 130, 90)]
    [InlineData("button", 8, 90)]
    [InlineData("pill", 700, 64)]
    [InlineData("pill", 64, 64)]
    [InlineData("drawing", 500, 200)]
    [InlineData("frame", 800, 500)]
    [InlineData("frame", 100, 60)]
    public void A_stretched_panel_looks_like_one_drawn_at_its_size(string name, int width, int height)
    {
        var sprite = _sprites[name];
        _screen.Add(100, 100, width, height, node => node.Panel(sprite));
        _screen.Draw();
        using var direct = SKSurface.Create(new SKImageInfo(width + 200, height + 200));
        direct.Canvas.Clear(SKColors.Black);
        direct.Canvas.Translate(100, 100);
        sprite.DrawOn(direct.Canvas, new SKSize(width, height));
        using var pixels = direct.PeekPixels();
        for (var y = 1; y < height + 199; y += 3)
            for (var x = 1; x < width + 199; x++)
                if (!Near(pixels, x, y, _screen[x, y]))
                    Assert.Fail($"At {x}, {y}: {_screen[x, y]} where {pixels.GetPixelColor(x, y)} is drawn directly.");
    }

    /// <summary>While a panel grows, what was drawn before will do; not what was drawn for another height, whose corners would grow with it.</summary>
    [Fact]
    public void A_growing_panel_keeps_its_corners_beside_a_lower_one()
    {
        var sprite = new Shape(50).Fill(Colour.White);
        _screen.Add(100, 100, 400, 100, node => node.Panel(sprite));
        _screen.Draw(2);
        var tall = _screen.Add(100, 300, 400, 1000, node => node.Panel(sprite));
        for (var scale = 0.9f; scale < 1; scale += 0.03f)
        {
            tall.Scale = new Vector2(scale);
            _screen.Draw();
            var corner = tall.World + new Vector2(-200 + 3, 500 - 150) * scale + new Vector2(Screen.Width, -Screen.Height) / 2;
            Assert.Equal(SKColors.White, _screen[corner.X, -corner.Y]);
        }
    }

    private static void DrawMoon(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(size.Width / 2, size.Height / 2, size.Height / 3, paint);
    }

    /// <summary>Soft edges may lie a little aside: the colour must be between those around it.</summary>
    private static bool Near(SKPixmap pixels, int x, int y, SKColor found)
    {
        var around = Enumerable.Range(0, 9).Select(i => pixels.GetPixelColor(x - 1 + i % 3, y - 1 + i / 3)).ToArray();
        return Between(c => c.Red) && Between(c => c.Green) && Between(c => c.Blue);

        bool Between(Func<SKColor, int> part) => part(found) >= around.Min(part) - 4 && part(found) <= around.Max(part) + 4;
    }

    private sealed class Ring : Sprite
    {
        public override Vector2 Size => new(100, 80);

        protected override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { Color = SKColors.Orange };
            canvas.DrawRect(0, 0, size.Width, size.Height, paint);
            paint.Color = SKColors.Teal;
            canvas.DrawRect(30, 20, size.Width - 70, size.Height - 45, paint);
        }
    }
}
