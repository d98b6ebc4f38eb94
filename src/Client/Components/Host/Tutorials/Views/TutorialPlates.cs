using SkiaSharp;

namespace Components.Tutorials;

public static class TutorialPlates
{
    /// <summary>Spreads from where the hand has pressed.</summary>
    public static readonly Sprite Wave = new Shape(9999).Line(Ink.Cream100.Fade(0.9f), 9, -9);

    /// <summary>Points up.</summary>
    public static readonly Sprite Arrow = new Shape().Draw((canvas, size) =>
    {
        var (w, h) = (size.Width, size.Height);
        using var arrow = Pen.Path(p =>
        {
            p.MoveTo(w / 2, 0);
            p.LineTo(w, h * 0.46f);
            p.LineTo(w * 0.7f, h * 0.46f);
            p.LineTo(w * 0.7f, h);
            p.LineTo(w * 0.3f, h);
            p.LineTo(w * 0.3f, h * 0.46f);
            p.LineTo(0, h * 0.46f);
            p.Close();
        });
        canvas.Fill(arrow, 0, h, Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
        canvas.Line(arrow, 7, Ink.Line);
    }, 5);
}
