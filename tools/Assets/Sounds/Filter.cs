namespace Assets.Sounds;

/// <summary>A state-variable filter that may be retuned while it runs.</summary>
public struct Filter
{
    private float _g, _k, _scale, _first, _second;

    /// <param name="quality">0.7 is flat, more rings at the cut-off frequency.</param>
    public Filter(double frequency, double quality = 0.707) => Tune(frequency, quality);

    public void Tune(double frequency, double quality = 0.707)
    {
        _g = (float)Math.Tan(Math.PI * Math.Min(frequency, Studio.Rate * 0.45) / Studio.Rate);
        _k = (float)(1 / quality);
        _scale = 1 / (1 + _g * (_g + _k));
    }

    public float Low(float input)
    {
        Step(input, out var low);
        return low;
    }

    /// <summary>The band around the frequency, as loud as the input there.</summary>
    public float Band(float input) => Step(input, out _) * _k;

    public float High(float input)
    {
        var band = Step(input, out var low);
        return input - _k * band - low;
    }

    private float Step(float input, out float low)
    {
        var rest = input - _second;
        var band = (_first + _g * rest) * _scale;
        low = _second + _g * band;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        return band;
    }
}
