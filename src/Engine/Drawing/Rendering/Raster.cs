using SkiaSharp;

namespace Engine;

/// <summary>A sprite in pixels, on its page, with its margins and one clear pixel all round, which gives soft edges when it is turned.</summary>
internal sealed class Raster
{
    private static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    public required Sprite Sprite { get; init; }
    public required Page Page { get; init; }
    public required SKRectI Area { get; init; }

    /// <summary>For which size in canvas units it was drawn.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Through what it was drawn.</summary>
    public SKColorFilter? Filter { get; init; }

    /// <summary>Pixels of the rectangle itself, without margins.</summary>
    public required SKSizeI Inner { get; init; }

    /// <summary>Pixels beyond the rectangle.</summary>
    public required SKRectI Margin { get; init; }

    /// <summary>The same picture, drawn ahead; whoever asks for it first draws it. Null in it is one that lies on its page already.</summary>
    public Lazy<SKImage?>? Prepared { get; init; }

    /// <summary>The drawn frame in which it was needed last.</summary>
    public long UsedIn { get; set; }

    public float Scale => Inner.Height / Size.Y;

    /// <summary>The whole picture's place when the rectangle itself lies here.</summary>
    public SKRect Around(SKRect place)
    {
        var (x, y) = (place.Width / Inner.Width, place.Height / Inner.Height);
        return new SKRect(place.Left - Margin.Left * x, place.Top - Margin.Top * y, place.Right + Margin.Right * x, place.Bottom + Margin.Bottom * y);
    }

    /// <summary>The whole picture as a shader, when the rectangle itself lies here.</summary>
    public SKShader Shader(SKRect place)
    {
        var whole = Around(place);
        var matrix = SKMatrix.CreateScale(whole.Width / Area.Width, whole.Height / Area.Height)
            .PreConcat(SKMatrix.CreateTranslation(-Area.Left, -Area.Top))
            .PostConcat(SKMatrix.CreateTranslation(whole.Left, whole.Top));
        return Page.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), matrix);
    }

    /// <summary>Draws the sprite on a surface of the area's size. May run on any thread.</summary>
    public void Draw(SKCanvas canvas)
    {
        if (Prepared != null)
        {
            using var image = Prepared.Value;
            if (image != null)
                canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, Copy);
            return;
        }
        // Memory that is read before it is first written is handed out twice by the system, which takes longer than the drawing.
        canvas.Clear();
        canvas.Translate(Margin.Left, Margin.Top);
        canvas.Scale(Inner.Width / Size.X, Inner.Height / Size.Y);
        using var paint = Filter == null ? null : new SKPaint { ColorFilter = Filter };
        if (paint != null)
            canvas.SaveLayer(paint);
        Sprite.DrawOn(canvas, new SKSize(Size.X, Size.Y));
        if (paint != null)
            canvas.Restore();
    }
}
