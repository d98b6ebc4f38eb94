namespace Assets.Sounds;

/// <summary>How loud the ear finds a sound: treble counts more, deep bass hardly, and a moment lasts a twentieth of a second.</summary>
public static class Loudness
{
    private const int Moment = Studio.Rate / 20;

    /// <summary>The loudest moment, in decibels; a sine at full scale on one side is -3.</summary>
    public static double Loudest(Take take)
    {
        var energy = Weighted(take);
        double sum = 0, most = 0;
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i] - (i >= Moment ? energy[i - Moment] : 0);
            most = Math.Max(most, sum);
        }

        return Decibels(most / Moment);
    }

    /// <summary>The mean over the whole length, in the same decibels.</summary>
    public static double Mean(Take take)
    {
        double sum = 0;
        foreach (var value in Weighted(take))
            sum += value;
        return Decibels(sum / take.Left.Length);
    }

    private static double Decibels(double energy) => -0.691 + 10 * Math.Log10(Math.Max(energy, 1e-12));

    private static float[] Weighted(Take take)
    {
        var energy = new float[take.Left.Length];
        Add(take.Left, energy);
        Add(take.Right, energy);
        return energy;
    }

    /// <summary>The weighting of ITU-R BS.1770 with its coefficients for 48 kHz: a shelf for the head, a high-pass for the ear.</summary>
    private static void Add(float[] side, float[] energy)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
        for (var i = 0; i < side.Length; i++)
        {
            double x = side[i];
            var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - 0.73248077421585 * y2;
            var z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            energy[i] += (float)(z * z);
        }
    }
}
