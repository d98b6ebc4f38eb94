using SkiaSharp;

namespace Kit.Faces;

/// <summary>A glazed button on a thick lip. The node's rectangle is the face; lip, outline and shadow lie around it.</summary>
public sealed class ButtonFace(Ramp ramp, float lip, float? radius = null, bool pressed = false, bool gloss = true) : Sprite
{
    private const float Outline = 7;

    public override Vector2 Size => new(300, 110);
    public override Sides Margin => new(14, 14, 10, 52);

    /// <summary>How thick a button of this height is.</summary>
    public static float LipOf(float height) => height switch { < 62 => 5, < 74 => 7, < 94 => 8, < 136 => 12, _ => 14 };

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var r = radius ?? Math.Min(0.34f * size.Height, 46);
        var sunk = pressed ? lip - 4 : 0;
        var face = new SKRect(0, sunk, size.Width, size.Height + sunk);
        canvas.Shadow(new SKRect(0, 0, size.Width, size.Height), r, 22, 9);
        var body = new SKRect(0, sunk, size.Width, size.Height + lip);
        canvas.Fill(body, r + 2, Ink.Line);
        canvas.Stroke(body, r + 2, Outline, Ink.Line);
        canvas.Fill(new SKRect(0, lip, size.Width, size.Height + lip), r, ramp.Lip);
        canvas.Fill(face, r, ramp.Top, ramp.Bottom);
        canvas.Stroke(face.Inset(3), r - 3, 6, ramp.Edge, ramp.Edge.Fade(0.25f), ramp.Edge.Fade(0));
        if (gloss)
            Gloss(canvas, face, r);
    }

    private static void Gloss(SKCanvas canvas, SKRect face, float r)
    {
        var (left, right, top) = (face.Left + 10, face.Right - 10, face.Top + 9);
        var low = face.Top + 0.44f * face.Height;
        var corner = Math.Min(0.72f * r, (right - left) / 2);
        using var path = Brush.Path(p =>
        {
            p.MoveTo(left, low);
            p.QuadTo(left, top, left + corner, top);
            p.LineTo(right - corner, top);
            p.QuadTo(right, top, right, low);
            p.QuadTo(face.MidX, low + 0.1f * face.Height, left, low);
            p.Close();
        });
        canvas.Fill(path, new SKRect(left, top, right, low), Colour.White.Fade(0.42f), Colour.White.Fade(0.1f));
    }
}
