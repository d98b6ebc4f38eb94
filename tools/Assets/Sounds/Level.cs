/*
 * Converts between decibels and amplitude factors; 6 decibels are about double.
 */
namespace Assets.Sounds;

/// <summary>Decibels and factors.</summary>
public static class Level
{
    public static double Factor(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>
    /// The floor turns silence into -180 instead of minus infinity.
    /// </summary>
    public static double Decibels(double factor) => 20 * Math.Log10(Math.Max(factor, 1e-9));
}
