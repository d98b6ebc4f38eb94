using SkiaSharp;

namespace Kit.Faces;

/// <summary>The way in which a toggle's knob slides.</summary>
public sealed class ToggleTrack(bool on) : Sprite
{
    public override Vector2 Size => new(176, 84);
    public override Sides Margin => new(4);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        var r = size.Height / 2;
        if (on)
            canvas.Fill(rect, r, Ramp.Green.Lip, Ramp.Green.Bottom);
        else
            canvas.Fill(rect, r, Ramp.Grey.Lip, Ramp.Grey.Bottom);
        canvas.Stroke(rect, r, 6, Ink.Line);
        canvas.Stroke(rect.Inset(5), r - 5, 5, Colour.Black.Fade(0.35f), Colour.White.Fade(0.35f));
    }
}

public sealed class ToggleKnob : Sprite
{
    public override Vector2 Size => new(80, 80);
    public override Sides Margin => new(4, 4, 4, 9);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var rect = new SKRect(0, 0, size.Width, size.Height);
        var r = size.Height / 2;
        canvas.Fill(new SKRect(0, 5, size.Width, size.Height + 5), r, Ink.Line);
        canvas.Fill(rect, r, Colour.White, Ramp.Cream.Bottom);
        canvas.Stroke(rect, r, 5, Ink.Line);
        canvas.Fill(new SKRect(size.Width * 0.2f, size.Height * 0.16f, size.Width * 0.8f, size.Height * 0.46f), 12, Colour.White.Fade(0.9f));
    }
}

/// <summary>A round picture's ring where no league has given it a frame.</summary>
public sealed class AvatarRing : Sprite
{
    public override Vector2 Size => new(100, 100);
    public override Sides Margin => new(6, 6, 6, 16);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var d = size.Width;
        Ring(0.395f, 0.05f, Ink.Line);
        Ring(0.43f, 0.04f, Ink.Cream100);
        Ring(0.46f, 0.025f, Ink.Line);

        void Ring(float radius, float width, Colour colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width * d };
            canvas.DrawCircle(d / 2, size.Height / 2, radius * d, paint);
        }
    }
}

/// <summary>The gold pennant that carries a player's rank.</summary>
public sealed class RankPlate : Sprite
{
    public override Vector2 Size => new(40, 30);
    public override Sides Margin => new(2);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var (w, h) = (size.Width, size.Height);
        using var path = Brush.Path(p =>
        {
            p.MoveTo(0, h * 0.1f);
            p.QuadTo(0, 0, w * 0.1f, 0);
            p.LineTo(w * 0.9f, 0);
            p.QuadTo(w, 0, w, h * 0.1f);
            p.LineTo(w, h * 0.66f);
            p.LineTo(w / 2, h);
            p.LineTo(0, h * 0.66f);
            p.Close();
        });
        canvas.Fill(path, new SKRect(0, 0, w, h), Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
        canvas.Stroke(path, Math.Max(2, w * 0.07f), Ink.Line);
    }
}
