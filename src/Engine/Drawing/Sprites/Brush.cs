using SkiaSharp;

namespace Engine;

/// <summary>What a part of a <see cref="Shape"/> is painted with: a colour, or colours that lead into each other.</summary>
public sealed class Brush
{
    private readonly Kind _kind;
    private readonly SKColor[] _colours;
    private readonly float[]? _places;

    private enum Kind { Colour, Down, Right, Glow }

    private Brush(Kind kind, SKColor[] colours, float[]? places = null) => (_kind, _colours, _places) = (kind, colours, places);

    public static implicit operator Brush(Colour colour) => new(Kind.Colour, [colour]);

    /// <summary>From the top to the bottom, evenly.</summary>
    public static Brush Down(params Colour[] colours) => new(Kind.Down, [.. colours.Select(c => (SKColor)c)]);

    /// <summary>From the top to the bottom, each colour at its share of the way.</summary>
    public static Brush Down(params (float At, Colour Colour)[] colours) =>
        new(Kind.Down, [.. colours.Select(c => (SKColor)c.Colour)], [.. colours.Select(c => c.At)]);

    public static Brush Right(params Colour[] colours) => new(Kind.Right, [.. colours.Select(c => (SKColor)c)]);

    /// <summary>From the middle to the nearer edge.</summary>
    public static Brush Glow(params Colour[] colours) => new(Kind.Glow, [.. colours.Select(c => (SKColor)c)]);

    /// <summary>The same all along its width, so that it may be stretched.</summary>
    internal bool IsEven => _kind is Kind.Colour or Kind.Down;

    internal void Dip(SKPaint paint, SKRect place)
    {
        if (_kind == Kind.Colour)
        {
            paint.Color = _colours[0];
            return;
        }
        paint.Color = SKColors.Black;
        paint.Shader = _kind switch
        {
            Kind.Down => SKShader.CreateLinearGradient(new SKPoint(0, place.Top), new SKPoint(0, place.Bottom), _colours, _places, SKShaderTileMode.Clamp),
            Kind.Right => SKShader.CreateLinearGradient(new SKPoint(place.Left, 0), new SKPoint(place.Right, 0), _colours, _places, SKShaderTileMode.Clamp),
            _ => SKShader.CreateRadialGradient(new SKPoint(place.MidX, place.MidY), Math.Min(place.Width, place.Height) / 2, _colours, _places, SKShaderTileMode.Clamp),
        };
    }
}
