using SkiaSharp;

namespace Kit.Faces;

/// <summary>A title strip, arched, with folded tails.</summary>
public sealed class RibbonFace(Ramp ramp) : Sprite
{
    private const float Tail = 46;

    public override Vector2 Size => new(600, 100);
    public override Sides Margin => new((int)Tail + 8, (int)Tail + 8, 34, 60);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var (w, h) = (size.Width, size.Height);
        var arch = Math.Min(24, h * 0.3f);
        DrawTail(canvas, 0, -1, h, arch);
        DrawTail(canvas, w, 1, h, arch);
        canvas.Shadow(new SKRect(0, 0, w, h), 26, 2, 9, 0.4f);
        using var strip = Brush.Path(p =>
        {
            p.MoveTo(0, 0);
            p.QuadTo(w / 2, -arch, w, 0);
            p.LineTo(w, h);
            p.QuadTo(w / 2, h - arch, 0, h);
            p.Close();
        });
        canvas.Fill(strip, new SKRect(0, -arch / 2, w, h), ramp.Edge, ramp.Top, ramp.Bottom);
        canvas.Stroke(strip, 7, Ink.Line);
        canvas.Stroke(Arc(14, w - 14, 11, arch), 4, Colour.White.Fade(0.5f));
        canvas.Stroke(Arc(14, w - 14, h - 12, arch), 3, ramp.Lip.Fade(0.5f));
    }

    private static SKPath Arc(float from, float to, float y, float arch)
    {
        var path = Brush.Path(p =>
        {
            p.MoveTo(from, y);
            p.QuadTo((from + to) / 2, y - arch, to, y);
        });
        return path;
    }

    private void DrawTail(SKCanvas canvas, float x, int side, float h, float arch)
    {
        var (top, low) = (h * 0.34f, h + arch * 0.8f);
        using var tail = Brush.Path(p =>
        {
            p.MoveTo(x - side * 34, top);
            p.LineTo(x + side * Tail, top);
            p.LineTo(x + side * (Tail - 32), (top + low) / 2);
            p.LineTo(x + side * Tail, low);
            p.LineTo(x - side * 34, low);
            p.Close();
        });
        canvas.Fill(tail, new SKRect(0, top, 1, low), ramp.Bottom, ramp.Lip);
        canvas.Stroke(tail, 7, Ink.Line);
        using var fold = Brush.Path(p =>
        {
            p.MoveTo(x, h - 1);
            p.LineTo(x - side * 34, h - 1);
            p.LineTo(x - side * 34, low);
            p.Close();
        });
        canvas.Fill(fold, new SKRect(0, top, 1, low), ramp.Lip, ramp.Lip);
        canvas.Stroke(fold, 5, Ink.Line);
    }
}
