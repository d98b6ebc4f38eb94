namespace Assets.Sounds.Instruments;

/// <summary>One swing that dies away by itself and may be pushed again.</summary>
public struct Resonator
{
    private readonly double _one, _two, _push;
    private double _last, _before;

    /// <param name="ring">Seconds until it is 60 decibels softer.</param>
    /// <param name="gain">How far it already swings.</param>
    /// <param name="phase">Where in its swing it is then.</param>
    public Resonator(double frequency, double ring, double gain = 0, double phase = 0)
    {
        var turn = 2 * Math.PI * frequency / Studio.Rate;
        var keep = Math.Pow(10, -3 / (ring * Studio.Rate));
        (_one, _two, _push) = (2 * keep * Math.Cos(turn), -keep * keep, Math.Sin(turn));
        (_last, _before) = (gain * Math.Sin(phase), gain * Math.Sin(phase - turn) / keep);
    }

    public double Next(double push = 0)
    {
        var next = _one * _last + _two * _before + _push * push;
        (_before, _last) = (_last, next);
        return next;
    }
}
