using SkiaSharp;

namespace Engine;

/// <summary>Takes the colour out of the image, makes it darker, or leads it to one colour.</summary>
public sealed class Tone : Effect
{
    // The same tone is one filter, wherever it is used, so that pictures seen through it can be kept.
    [ThreadStatic] private static Dictionary<(float, float, Colour, float), SKColorFilter>? _filters;

    /// <summary>0 is full colour, 1 is grey.</summary>
    public float Grey { get; set => Set(ref field, value); }

    /// <summary>0 leaves the image as it is, 1 fills it with <see cref="MixWith"/>.</summary>
    public float Mix { get; set => Set(ref field, value); }

    public Colour MixWith { get; set => Set(ref field, value); } = Colour.White;

    /// <summary>Below 1 the image is darker.</summary>
    public float Brightness { get; set => Set(ref field, value); } = 1;

    internal override bool IsVisible => Grey != 0 || Mix != 0 || Brightness != 1;

    internal SKColorFilter Filter
    {
        get
        {
            _filters ??= [];
            var look = (Grey, Mix, MixWith, Brightness);
            if (_filters.TryGetValue(look, out var filter))
                return filter;
            // A tone on its way makes a new one each frame.
            if (_filters.Count > 256)
                _filters.Clear();
            return _filters[look] = Make();
        }
    }

    internal override SKShader Over(SKShader picture, SKRect place) => SKShader.CreateColorFilter(picture, Filter);

    private SKColorFilter Make()
    {
        var (keep, light) = (1 - Mix, Brightness * (1 - Mix));
        var (r, g, b) = (0.2126f * Grey * light, 0.7152f * Grey * light, 0.0722f * Grey * light);
        var own = (1 - Grey) * light;
        return SKColorFilter.CreateColorMatrix(
        [
            r + own, g, b, 0, MixWith.R / 255f * (1 - keep),
            r, g + own, b, 0, MixWith.G / 255f * (1 - keep),
            r, g, b + own, 0, MixWith.B / 255f * (1 - keep),
            0, 0, 0, 1, 0,
        ]);
    }
}
