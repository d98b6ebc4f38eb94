namespace Assets.Sounds.Instruments;

/// <summary>One of the ways in which a struck thing swings.</summary>
/// <param name="Ratio">Its pitch, as a multiple of the thing's own.</param>
/// <param name="Ring">Seconds until it is 60 decibels softer.</param>
/// <param name="Gain">Decibels.</param>
public readonly record struct Mode(double Ratio, double Ring, double Gain);
