using Assets.Sounds;

namespace Assets.Tests.Sounds;

public class LoudnessTests
{
    /// <summary>The standard's own check of a meter, and what it says about bass.</summary>
    [Theory]
    [InlineData(997, -3.01)]
    [InlineData(40, -9.31)]
    public void A_full_sine_on_one_side_reads_as_the_standard_says(double frequency, double expected)
    {
        var sine = Enumerable.Range(0, 48000).Select(i => (float)Math.Sin(2 * Math.PI * frequency * i / 48000)).ToArray();
        var take = new Take(sine, new float[sine.Length]);

        Assert.Equal(expected, Loudness.Mean(take), 0.1);
        Assert.Equal(expected, Loudness.Loudest(take), 0.3);
    }
}
