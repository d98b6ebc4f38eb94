using SkiaSharp;

namespace Engine;

/// <summary>A slanting band of light that runs over the image on the same node.</summary>
public sealed class Shine : Visual, IPaint
{
    private const float Wide = 90;
    private const float Slant = 0.364f;

    /// <summary>Soft at both sides, brightest in the middle.</summary>
    private static readonly (float At, float Light)[] _band = [(0, 0), (0.075f, 0.07f), (0.15f, 0.225f), (0.225f, 0.38f), (0.3f, 0.45f), (0.7f, 0.45f), (0.775f, 0.38f), (0.85f, 0.225f), (0.925f, 0.07f), (1, 0)];

    private static readonly SKColor[] _colours = [.. _band.Select(b => (SKColor)Colour.White.Fade(b.Light))];
    private static readonly float[] _places = [.. _band.Select(b => b.At)];

    private readonly SKPaint _paint = new();
    private Raster? _raster;
    private SKRect _place, _lit;
    private Tween? _run;
    private bool _rests;

    /// <summary>Place of the band from 0 to 1; at both ends it can't be seen.</summary>
    public float Factor { get; set => Set(ref field, _rests ? 0 : value); }

    /// <summary>Length of one run.</summary>
    public double Seconds { get; set; } = 0.7;

    /// <summary>Time between two runs; without one it runs once. Where nobody is, it doesn't run.</summary>
    public double? Pause { get; set; }

    /// <param name="restart">From the beginning, also when it is on its way.</param>
    public void Play(bool restart = true)
    {
        if (_run is { IsOver: false })
        {
            if (!restart)
                return;
            _run.Stop();
        }
        _rests = false;
        Factor = 0;
        var run = this.ShineTo(1, Seconds).Ease(Ease.Linear);
        _run = Pause is { } pause ? new Timeline().Then(run).Wait(pause).On(Node).Loop(Tween.Endless).Looped(() => _rests = GameLoop.Current.Input.IsLeftAlone) : run;
    }

    /// <param name="reset">The band disappears; otherwise it stands.</param>
    public void Stop(bool reset = true)
    {
        _run?.Stop();
        _run = null;
        _rests = false;
        if (reset)
            Factor = 0;
    }

    protected override void Destroyed() => _paint.Dispose();

    protected internal override void Draw(Painter painter)
    {
        if (Factor is <= 0 or >= 1 || Node.Get<Image>() is not { IsOn: true, Shown: true, Sprite: { } sprite } image)
            return;
        _place = image.Place(painter.Size, sprite);
        // Shadows around the picture stay dark.
        _lit = new SKRect(_place.Left + Band - _place.Height * Slant, _place.Top, _place.Left + Band + Wide, _place.Bottom);
        if (!_lit.IntersectsWith(_place))
            return;
        _lit.Intersect(_place);
        _raster = painter.Pixels(sprite, _place);
        painter.Free(this, _lit, HashCode.Combine(_raster, _place, Factor, image.Alpha));
    }

    void IPaint.Paint(SKCanvas canvas, float alpha)
    {
        // Across the band, whose edge is as long as the way on which its light changes.
        var across = new Vector2(1, Slant) / (1 + Slant * Slant);
        var (from, to) = (across * Band, across * (Band + Wide));
        using var band = SKShader.CreateLinearGradient(new SKPoint(_place.Left + from.X, _place.Top + from.Y), new SKPoint(_place.Left + to.X, _place.Top + to.Y), _colours, _places, SKShaderTileMode.Clamp);
        using var picture = _raster!.Shader(_place);
        using var light = SKShader.CreateBlend(SKBlendMode.SrcIn, picture, band);
        _paint.Shader = light;
        _paint.Color = SKColors.White.WithAlpha((byte)(alpha * Node.Need<Image>().Alpha * 255));
        canvas.DrawRect(_lit, _paint);
        _paint.Shader = null;
    }

    /// <summary>Where the band begins, at the upper edge of the picture.</summary>
    private float Band => Factor * (_place.Width + _place.Height * Slant + Wide) - Wide;
}
