using SkiaSharp;

namespace Engine.Tests;

public sealed class VectorPictureTests
{
    /// <summary>Each of these takes gigabytes to draw, with a few thousand lines or pixels more.</summary>
    [Fact]
    public void A_picture_that_could_fill_the_memory_is_none()
    {
        using var pixels = SKImage.Create(new SKImageInfo(9, 9));
        using var shader = new SKPaint { Shader = pixels.ToShader() };
        using var line = SKPath.ParseSvgPathData("M0 0L100 100");
        using var chain = new SKPaint { Style = SKPaintStyle.Stroke, PathEffect = SKPathEffect.Create1DPath(line, 1, 0, SKPath1DPathEffectStyle.Translate) };

        Assert.NotNull(Drawn(100, 100, canvas => canvas.DrawPath(line, new SKPaint())));
        Assert.Null(Drawn(100, 100, canvas => canvas.DrawImage(pixels, 0, 0, SKSamplingOptions.Default)));
        Assert.Null(Drawn(100, 100, canvas => canvas.DrawPaint(shader)));
        Assert.Null(Drawn(100, 100, canvas => canvas.DrawPath(line, chain)));
        Assert.Null(Drawn(1, 1000, canvas => canvas.DrawPath(line, new SKPaint())));
        Assert.NotNull(Drawn(100, 100, canvas => Layers(canvas, 5)));
        Assert.Null(Drawn(100, 100, canvas => Layers(canvas, 50)));
    }

    private static void Layers(SKCanvas canvas, int depth)
    {
        using var paint = new SKPaint();
        for (var i = 0; i < depth; i++)
        {
            canvas.SaveLayer();
            canvas.DrawRect(0, 0, 100, 100, paint);
        }
        canvas.RestoreToCount(1);
    }

    private static VectorPicture? Drawn(float width, float height, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(new SKRect(0, 0, width, height)));
        using var picture = recorder.EndRecording();
        using var file = picture.Serialize();
        return VectorPicture.Read("picture", file.AsSpan());
    }
}
