using SkiaSharp;

namespace Kit;

/// <content>What a <see cref="Shape"/> can't say is drawn by hand. No field stands here: the order in which those of the other part are set counts.</content>
public static partial class Plates
{
    /// <summary>Light on the upper part of a face: its lower edge hangs down in the middle.</summary>
    private static void DrawGloss(SKCanvas canvas, SKSize size, float? radius, float down)
    {
        var round = Math.Min(radius ?? Math.Min(46, 0.34f * size.Height), size.Height / 2);
        var (left, right, top, low) = (10f, size.Width - 10, down + 9, down + 0.44f * size.Height);
        var corner = Math.Min(0.72f * round, (right - left) / 2);
        canvas.Fill(Pen.Path(p =>
        {
            p.MoveTo(left, low);
            p.QuadTo(left, top, left + corner, top);
            p.LineTo(right - corner, top);
            p.QuadTo(right, top, right, low);
            p.QuadTo(size.Width / 2, low + 0.1f * size.Height, left, low);
            p.Close();
        }), top, low, Colour.White.Fade(0.42f), Colour.White.Fade(0.1f));
    }

    private static void DrawRibbon(SKCanvas canvas, SKSize size, Ramp ramp)
    {
        var (w, h) = (size.Width, size.Height);
        var arch = Math.Min(24, h * 0.3f);
        foreach (var side in new[] { -1, 1 })
        {
            var x = side < 0 ? 0 : w;
            var (top, low) = (h * 0.34f, h + arch * 0.8f);
            using var tail = Pen.Path(p =>
            {
                p.MoveTo(x - side * 34, top);
                p.LineTo(x + side * 46, top);
                p.LineTo(x + side * 14, (top + low) / 2);
                p.LineTo(x + side * 46, low);
                p.LineTo(x - side * 34, low);
                p.Close();
            });
            canvas.Fill(tail, top, low, ramp.Bottom, ramp.Lip);
            canvas.Line(tail, 7, Ink.Line);
            using var fold = Pen.Path(p =>
            {
                p.MoveTo(x, h - 1);
                p.LineTo(x - side * 34, h - 1);
                p.LineTo(x - side * 34, low);
                p.Close();
            });
            canvas.Fill(fold, top, low, ramp.Lip);
            canvas.Line(fold, 5, Ink.Line);
        }
        using var strip = Pen.Path(p =>
        {
            p.MoveTo(0, 0);
            p.QuadTo(w / 2, -arch, w, 0);
            p.LineTo(w, h);
            p.QuadTo(w / 2, h - arch, 0, h);
            p.Close();
        });
        DrawShadow(canvas, strip, down: 12, blur: 7, Ink.Night900.Fade(0.45f));
        canvas.Fill(strip, -arch / 2, h, ramp.Edge, ramp.Top, ramp.Bottom);
        canvas.Line(strip, 7, Ink.Line);
        canvas.Line(Arc(11), 4, Colour.White.Fade(0.5f));
        canvas.Line(Arc(h - 12), 3, ramp.Lip.Fade(0.5f));

        SKPath Arc(float y) => Pen.Path(p =>
        {
            p.MoveTo(14, y);
            p.QuadTo(w / 2, y - arch, w - 14, y);
        });
    }

    /// <summary>Bubble and beak are one line, so that nothing shows where they meet.</summary>
    private static void DrawBubble(SKCanvas canvas, SKSize size, float beak)
    {
        const float round = 26;
        var (w, h) = (size.Width, size.Height);
        var x = Math.Clamp(w * beak, 52, Math.Max(52, w - 52));
        using var bubble = Pen.Path(p =>
        {
            p.MoveTo(round, 0);
            p.LineTo(w - round, 0);
            p.ArcTo(new SKPoint(w, 0), new SKPoint(w, round), round);
            p.LineTo(w, h - round);
            p.ArcTo(new SKPoint(w, h), new SKPoint(w - round, h), round);
            p.LineTo(x + 26, h);
            p.QuadTo(x + 14, h + 4, x + 4, h + 24);
            p.QuadTo(x, h + 31, x - 4, h + 24);
            p.QuadTo(x - 14, h + 4, x - 26, h);
            p.LineTo(round, h);
            p.ArcTo(new SKPoint(0, h), new SKPoint(0, h - round), round);
            p.LineTo(0, round);
            p.ArcTo(new SKPoint(0, 0), new SKPoint(round, 0), round);
            p.Close();
        });
        DrawShadow(canvas, bubble, down: 10, blur: 9, Ink.Night900.Fade(0.4f));
        canvas.Fill(bubble, 0, h, Colour.White, Colour.Of("#FDEBCB"));
        canvas.Line(bubble, 6, Ink.Line);
    }

    private static void DrawShadow(SKCanvas canvas, SKPath path, float down, float blur, Colour colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    private static void DrawRays(SKCanvas canvas, SKSize size)
    {
        var (middle, reach) = (new SKPoint(size.Width / 2, size.Height / 2), Math.Min(size.Width, size.Height) / 2);
        SKColor light = Colour.Of("#FFCB5A").Fade(0.34f);
        using var shader = SKShader.CreateRadialGradient(middle, reach, [light, light, light.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        using var rays = Pen.Rays(middle, reach, 14, 90, i => i % 2 == 0 ? 6 : 4);
        canvas.DrawPath(rays, paint);
    }

    private static void DrawSpark(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / 100, size.Height / 100);
        using var star = SKPath.ParseSvgPathData("M50 0 Q55 45 100 50 Q55 55 50 100 Q45 55 0 50 Q45 45 50 0 Z");
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.White };
        canvas.DrawPath(star, paint);
    }

    private static void DrawBeads(SKCanvas canvas, SKSize size)
    {
        const int count = 8;
        var d = Math.Min(size.Width, size.Height);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2 * MathF.PI / count);
            var share = (i + 1f) / count;
            var (x, y, radius) = (size.Width / 2 + 0.36f * d * sin, size.Height / 2 - 0.36f * d * cos, d * (0.045f + 0.05f * share));
            using var paint = new SKPaint { IsAntialias = true, Color = Ink.Line.Fade(share) };
            canvas.DrawCircle(x, y, radius + 0.015f * d, paint);
            paint.Color = Ink.Brass.Fade(share);
            canvas.DrawCircle(x, y, radius, paint);
        }
    }

    private static void DrawRing(SKCanvas canvas, SKSize size)
    {
        var d = size.Width;
        foreach (var (radius, width, colour) in new[] { (0.395f, 0.05f, Ink.Line), (0.43f, 0.04f, Ink.Cream100), (0.46f, 0.025f, Ink.Line) })
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour, IsStroke = true, StrokeWidth = width * d };
            canvas.DrawCircle(d / 2, size.Height / 2, radius * d, paint);
        }
    }

    private static void DrawPennant(SKCanvas canvas, SKSize size)
    {
        var (w, h) = (size.Width, size.Height);
        using var plate = Pen.Path(p =>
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
        canvas.Fill(plate, 0, h, Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
        canvas.Line(plate, Math.Max(2, w * 0.07f), Ink.Line);
    }
}
