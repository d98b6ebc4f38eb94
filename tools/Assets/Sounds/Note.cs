namespace Assets.Sounds;

/// <summary>One thing that an instrument is asked to play.</summary>
/// <param name="Time">Seconds from the start of the sound.</param>
/// <param name="Pitch">Hertz; 0 leaves it to the instrument.</param>
/// <param name="Length">Seconds until it is let go; 0 lets it ring out.</param>
/// <param name="Gain">A factor; it also says how hard the instrument is played.</param>
/// <param name="Pan">-1 left to 1 right.</param>
/// <param name="Seed">Makes no two strokes quite alike.</param>
public readonly record struct Note(double Time, double Pitch, double Length, double Gain, double Pan, uint Seed);
