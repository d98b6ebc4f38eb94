using SkiaSharp;

namespace Kit.Faces;

/// <summary>A cream sheet in a wooden frame: popups, lists, cards.</summary>
public sealed class CreamPanel(float radius = 56) : Sprite
{
    public override Vector2 Size => new(400, 300);
    public override Sides Margin => new(50, 50, 10, 90);
    public override Sides? Border => new((int)radius + 20);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var frame = new SKRect(0, 0, size.Width, size.Height);
        canvas.Shadow(frame, radius, 20, size.Height > 300 ? 22 : 9);
        canvas.Fill(frame, radius, Ink.WoodLight, Ink.WoodDark);
        canvas.Stroke(frame, radius, 7, Ink.Line);
        canvas.Stroke(frame.Inset(4), radius - 3, 4, Ink.WoodLine.Fade(0.7f));
        var sheet = frame.Inset(14);
        canvas.Fill(sheet, radius - 12, Ink.Cream50, Ink.Cream200);
        canvas.Stroke(sheet, radius - 12, 4, Ink.Cocoa);
        canvas.Stroke(sheet.Inset(4), radius - 15, 4, Colour.White.Fade(0.8f));
    }
}

/// <summary>A raised tile on cream.</summary>
public sealed class Tile(float radius = 30, Colour? top = null, Colour? bottom = null, Colour? edge = null) : Sprite
{
    public override Vector2 Size => new(200, 200);
    public override Sides Margin => new(20, 20, 6, 48);
    public override Sides? Border => new((int)radius + 8);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Shadow(rect, radius, 20, 9, 0.3f);
        var side = edge ?? Ink.Tan;
        canvas.Fill(new SKRect(0, 5, size.Width, size.Height + 5), radius, side);
        canvas.Fill(rect, radius, top ?? Colour.White, bottom ?? Colour.Of("#FDEFD6"));
        canvas.Stroke(rect, radius, 3.5f, side);
    }
}

/// <summary>A field pressed into cream.</summary>
public sealed class SunkenField(float radius = 30) : Sprite
{
    private static readonly Colour _shade = Colour.Of("#A8703F");

    public override Vector2 Size => new(200, 200);
    public override Sides Margin => new(4);
    public override Sides? Border => new((int)radius + 6);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Fill(rect, radius, Ink.Cream300);
        canvas.Stroke(rect, radius, 4, _shade.Fade(0.75f), _shade.Fade(0.2f), Colour.White.Fade(0.6f), Colour.White.Fade(0.9f));
    }
}

/// <summary>Dark glass for status, leagues and seasons.</summary>
public sealed class DarkPanel(float radius = 34) : Sprite
{
    private static readonly Colour _light = Colour.Of("#C9A6FF");

    public override Vector2 Size => new(400, 160);
    public override Sides Margin => new(20, 20, 8, 50);
    public override Sides? Border => new((int)radius + 8);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Shadow(rect, radius, 20, 9);
        canvas.Fill(rect, radius, Ink.Plum500.Fade(0.94f), Ink.Night700.Fade(0.96f));
        canvas.Stroke(rect, radius, 6, Ink.Night800);
        canvas.Stroke(rect.Inset(4), radius - 3, 3, _light.Fade(0.55f), _light.Fade(0.12f), _light.Fade(0.06f));
    }
}

/// <summary>A dark, fully round strip that carries a counter, a timer or a message.</summary>
public sealed class Pill(float strength = 0.88f, bool lit = true) : Sprite
{
    public override Vector2 Size => new(200, 64);
    public override Sides Margin => new(2);
    public override Sides? Border => new(32, 32, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        var r = size.Height / 2;
        canvas.Fill(rect, r, Colour.Of("#160726").Fade(strength));
        if (lit)
            canvas.Stroke(rect.Inset(1.5f), r, 3, Colour.Black.Fade(0.7f), Colour.Of("#8A5FC4").Fade(0.5f), Colour.Of("#D9B8FF").Fade(0.9f));
    }
}

/// <summary>The track in which one of several tabs is chosen.</summary>
public sealed class TabTrack : Sprite
{
    public override Vector2 Size => new(600, 100);
    public override Sides Margin => new(2);
    public override Sides? Border => new(50, 50, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Fill(rect, size.Height / 2, Ink.Night800.Fade(0.85f));
        canvas.Stroke(rect.Inset(2), size.Height / 2 - 2, 4, Colour.Black.Fade(0.6f), Ink.LilacEdge.Fade(0.6f));
    }
}

/// <summary>The sunken way of a progress bar.</summary>
public sealed class BarTrack : Sprite
{
    public override Vector2 Size => new(400, 52);
    public override Sides Margin => new(3);
    public override Sides? Border => new(30, 30, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Fill(rect, size.Height / 2, Colour.Of("#24103C"));
        canvas.Stroke(rect, size.Height / 2, 4, Ink.Line);
        canvas.Fill(new SKRect(3, 3, size.Width - 3, size.Height * 0.46f), size.Height * 0.2f, Colour.Black.Fade(0.2f));
    }
}

/// <summary>What fills a progress bar.</summary>
public sealed class BarFiller(Ramp ramp) : Sprite
{
    public override Vector2 Size => new(200, 42);
    public override Sides? Border => new(24, 24, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Fill(rect, size.Height / 2, ramp.Edge, ramp.Top, ramp.Bottom);
        if (size.Width > 24)
            canvas.Fill(new SKRect(10, 4, size.Width - 10, 4 + size.Height * 0.26f), size.Height * 0.13f, Colour.White.Fade(0.5f));
    }
}

/// <summary>A small round sign on another thing's corner.</summary>
public sealed class BadgeFace(Ramp ramp) : Sprite
{
    public override Vector2 Size => new(50, 50);
    public override Sides Margin => new(12, 12, 8, 18);
    public override Sides? Border => new(26, 26, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        var r = size.Height / 2;
        canvas.Shadow(new SKRect(-6, 0, size.Width + 6, size.Height), r, 4, 5, 0.5f);
        canvas.Fill(rect, r, ramp.Top, ramp.Bottom);
        canvas.Stroke(rect, r, 4.5f, Colour.White);
        canvas.Stroke(rect.Inset(-2.5f), r + 2.5f, 3, Ink.Line);
        canvas.Fill(new SKRect(size.Width * 0.2f, 8, size.Width * 0.8f, 22), 7, Colour.White.Fade(0.4f));
    }
}

/// <summary>A speech bubble; its beak points down at a share of its width, or to a side.</summary>
public sealed class Bubble(float beak = 0.15f) : Sprite
{
    private static readonly Colour _low = Colour.Of("#FDEBCB");

    public override Vector2 Size => new(400, 112);
    public override Sides Margin => new(24, 24, 8, 60);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Shadow(rect, 26, 10, 9, 0.4f);
        var x = Math.Clamp(size.Width * beak, 48, size.Width - 48);
        using var tip = Brush.Path(p =>
        {
            p.MoveTo(x - 22, size.Height - 4);
            p.LineTo(x, size.Height + 26);
            p.LineTo(x + 22, size.Height - 4);
            p.Close();
        });
        canvas.Stroke(tip, 6, Ink.Line);
        canvas.Fill(rect, 26, Colour.White, _low);
        canvas.Stroke(rect, 26, 6, Ink.Line);
        canvas.Fill(tip, new SKRect(0, 0, 1, size.Height), _low, _low);
    }
}

/// <summary>The dark bar at the top or the bottom of the lobby, with its brass line.</summary>
public sealed class BarFace(bool atTop) : Sprite
{
    public override Vector2 Size => new(1080, 132);
    public override Sides Margin => new(0, 0, atTop ? 0 : 16, atTop ? 16 : 0);
    public override Sides? Border => new(4, 4, 0, 0);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.Fill(rect, 0, Ink.Plum400.Fade(0.98f), Ink.Plum500.Fade(0.98f), Ink.Plum600.Fade(0.98f));
        var y = atTop ? size.Height - 4 : 4;
        canvas.Fill(new SKRect(0, y - 5.5f, size.Width, y + 5.5f), 0, Ink.Line);
        canvas.Fill(new SKRect(0, y - 2.5f, size.Width, y + 2.5f), 0, Ink.Brass);
    }
}
