using SkiaSharp;

namespace Engine;

/// <summary>
/// One of those who paint a frame's pieces. Each has paints of its own, so that several may work side by side on
/// different parts of the window.
/// </summary>
/// <param name="free">Held while something draws itself: figures share what they are made of.</param>
internal sealed class Hand(Log log, object free) : IDisposable
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _pixels = new() { IsAntialias = false };
    private readonly SKPaint _plain = new() { IsAntialias = true };
    private readonly SKPaint _text = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    public void Paint(SKCanvas canvas, ItemList items, SKRectI part, SKColor ground)
    {
        // Soft edges reach into the next pixel.
        var near = SKRect.Inflate(part, 1, 1);
        var clip = 0;
        var saved = canvas.Save();
        canvas.ClipRect(part);
        canvas.Clear(ground);
        foreach (var at in items.Order)
        {
            if (!near.IntersectsWith(items.BoundsAt((int)at)))
                continue;
            ref var item = ref items[(int)at];
            if (item.Clip != clip)
            {
                canvas.RestoreToCount(saved);
                canvas.Save();
                clip = item.Clip;
                Clip(canvas, items, clip);
                // Last, or soft edges of the clip would look a little different where the part ends.
                canvas.ResetMatrix();
                canvas.ClipRect(part);
            }
            canvas.SetMatrix(ToSkia(item.Matrix));
            Paint(canvas, ref item);
        }
        canvas.RestoreToCount(saved);
    }

    public void Dispose()
    {
        _pixels.Dispose();
        _plain.Dispose();
        _text.Dispose();
    }

    private void Paint(SKCanvas canvas, ref Item item)
    {
        switch (item.Means)
        {
            case Means.Pixels:
                _pixels.Color = item.Colour;
                if (_pixels.ColorFilter != item.Filter)
                    _pixels.ColorFilter = item.Filter;
                canvas.DrawImage(item.Thing as SKImage ?? ((Page)item.Thing!).Image, item.From, item.To, Smooth, _pixels);
                break;
            case Means.Plain:
                _plain.Color = item.Colour;
                canvas.DrawRect(item.To, _plain);
                break;
            case Means.Text:
                _text.Color = item.Colour;
                _text.Style = item.Stroke > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
                _text.StrokeWidth = item.Stroke;
                if (_text.Shader != item.Shader)
                    _text.Shader = item.Shader;
                canvas.DrawText((SKTextBlob)item.Thing!, item.To.Left, item.To.Top, _text);
                break;
            case Means.Free:
                var before = canvas.Save();
                try
                {
                    lock (free)
                        ((IPaint)item.Thing!).Paint(canvas, item.Colour.A / 255f);
                }
                catch (Exception error)
                {
                    log.WarnOnce($"Can't draw a {item.Thing!.GetType().Name}", error);
                }
                // It may have opened layers of its own.
                canvas.RestoreToCount(before);
                break;
        }
    }

    private static void Clip(SKCanvas canvas, ItemList items, int index)
    {
        for (; index > 0; index = items.ClipAt(index).Parent)
        {
            var clip = items.ClipAt(index);
            if (clip.IsPlain)
            {
                canvas.ResetMatrix();
                canvas.ClipRect(clip.Bounds);
                return;
            }
            canvas.SetMatrix(ToSkia(clip.Matrix));
            if (clip.Radius > 0)
            {
                using var round = new SKRoundRect(clip.Local, clip.Radius);
                canvas.ClipRoundRect(round, antialias: true);
            }
            else
            {
                canvas.ClipRect(clip.Local, antialias: true);
            }
        }
    }

    private static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
