namespace Assets.Sounds.Instruments;

/// <summary>One turn of a steady tone, built from its overtones so that none is too high.</summary>
public sealed class Wave
{
    private const int Length = 2048;
    private const double Highest = 9000;

    private readonly float[] _turn = new float[Length + 1];

    /// <param name="overtone">Strength of the overtone with a number (1 is the tone itself) and a frequency.</param>
    public Wave(double pitch, Func<int, double, double> overtone)
    {
        for (var number = 1; number * pitch < Highest; number++)
        {
            var strength = overtone(number, number * pitch);
            for (var i = 0; i < Length; i++)
                _turn[i] += (float)(strength * Math.Sin(2 * Math.PI * ((long)i * number % Length) / Length));
        }

        _turn[Length] = _turn[0];
    }

    /// <param name="turns">Position in turns; whole ones don't matter.</param>
    public float At(double turns)
    {
        var place = (turns - Math.Floor(turns)) * Length;
        var i = (int)place;
        return _turn[i] + (float)(place - i) * (_turn[i + 1] - _turn[i]);
    }
}
