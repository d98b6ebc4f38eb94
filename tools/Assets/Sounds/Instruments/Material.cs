/*
 * Holds the numbers from which Struck builds a blow: the modes, the length and roughness of the
 * touch, the spread between hits and, where given, the modes of the surface below. Creak plays
 * Wood, and the instrument Vibraphone plays the preset of its own name. The presets are built once
 * and shared, arrays included, so whoever reads them must leave them unchanged.
 */
namespace Assets.Sounds.Instruments;

/// <summary>How a thing sounds when something hits it.</summary>
public sealed record Material
{
    /// <summary>Hertz, where the recipe names no pitch.</summary>
    public required double Pitch { get; init; }

    /// <summary>
    /// Needs at least one mode, because Struck takes the maximum of their rings and that throws on
    /// an empty array.
    /// </summary>
    public required Mode[] Modes { get; init; }

    /// <summary>Seconds for which the striker touches: the longer, the softer.</summary>
    public required double Touch { get; init; }

    /// <summary>How much the blow is a scrape of noise, from 0 to 1.</summary>
    public double Rough { get; init; }

    /// <summary>How much two blows differ: tuned bars hardly, dice a good deal.</summary>
    public double Chance { get; init; }

    /// <summary>High notes ring shorter: 1 halves the ring with every octave above <see cref="Pitch"/>.</summary>
    public double Shortening { get; init; }

    /// <summary>What the thing lies on, with ratios in hertz.</summary>
    public Mode[] Ground { get; init; } = [];

    /// <summary>
    /// Seconds of touch for the separate blow that Struck gives to Ground; it has no effect while
    /// Ground is empty.
    /// </summary>
    public double GroundTouch { get; init; } = 0.0012;

    /// <summary>
    /// Must stand above Ivory and Clay: static initializers run from top to bottom, so further down
    /// it would still be null when they take it as their Ground. Its ratios are hertz, so the table
    /// answers from 205 to 1400 Hz whatever lies on it.
    /// </summary>
    private static readonly Mode[] FeltOverWood = [new(205, 0.06, -9), new(330, 0.05, -3), new(540, 0.035, -1), new(880, 0.025, -2), new(1400, 0.015, -5)];

    public static Material Wood { get; } = new()
    {
        Pitch = 1000, Touch = 0.0005, Rough = 0.2, Chance = 0.4,
        Modes = [new(1, 0.05, 0), new(1.62, 0.035, -5), new(2.83, 0.022, -9), new(4.2, 0.014, -14)],
    };

    public static Material Thud { get; } = new()
    {
        Pitch = 92, Touch = 0.004, Rough = 0.5, Chance = 0.4,
        Modes =
        [
            new(1, 0.3, 0), new(1.57, 0.22, -2), new(2.3, 0.16, -4), new(3.6, 0.11, -6), new(5.4, 0.08, -8), new(8.7, 0.05, -10), new(14, 0.03, -13),
        ],
    };

    public static Material Ivory { get; } = new()
    {
        Pitch = 2300, Touch = 0.00018, Rough = 0.15, Chance = 1,
        Modes = [new(1, 0.022, 0), new(1.38, 0.016, -3), new(1.97, 0.011, -7), new(2.6, 0.008, -12)],
        Ground = FeltOverWood,
    };

    public static Material Clay { get; } = new()
    {
        Pitch = 1750, Touch = 0.0003, Rough = 0.25, Chance = 0.7,
        Modes = [new(1, 0.03, 0), new(1.47, 0.022, -3), new(2.21, 0.015, -7), new(3.1, 0.01, -12)],
        Ground = FeltOverWood,
    };

    public static Material Glaze { get; } = new()
    {
        Pitch = 2350, Touch = 0.00025, Chance = 0.3,
        Modes = [new(1, 0.05, 0), new(1.71, 0.032, -8), new(2.6, 0.02, -14)],
    };

    /// <summary>
    /// The modes at 1 and 1.0035 lie 3.5 Hz apart at 1000 Hz and beat slowly against each other,
    /// before Struck adds its random detuning. Shortening 0.5 halves the ring two octaves up.
    /// </summary>
    public static Material Glass { get; } = new()
    {
        Pitch = 1000, Touch = 0.0004, Chance = 0.15, Shortening = 0.5,
        Modes = [new(1, 0.75, 0), new(1.0035, 0.65, -7), new(2.32, 0.35, -13), new(4.25, 0.17, -22), new(6.63, 0.08, -30)],
    };

    /// <summary>
    /// The mode at half the pitch, 295 Hz here, rings longest although it isn't the loudest, so the
    /// length of the sound follows from it and not from the mode at ratio 1.
    /// </summary>
    public static Material Bell { get; } = new()
    {
        Pitch = 590, Touch = 0.0006, Chance = 0.1, Shortening = 0.4,
        Modes =
        [
            new(0.5, 1.8, -8), new(1, 1.3, 0), new(1.002, 1.2, -8), new(1.2, 0.8, -11), new(1.5, 0.6, -16), new(2, 0.7, -5),
            new(2.66, 0.35, -16), new(3.01, 0.25, -14), new(4.1, 0.15, -20),
        ],
    };

    public static Material Iron { get; } = new()
    {
        Pitch = 1300, Touch = 0.0004, Rough = 0.2, Chance = 0.6,
        Modes = [new(1, 0.07, 0), new(1.71, 0.06, -2), new(2.63, 0.04, -6), new(3.5, 0.025, -11)],
    };

    public static Material Coin { get; } = new()
    {
        Pitch = 2900, Touch = 0.0002, Chance = 0.6,
        Modes = [new(1, 0.2, 0), new(1.009, 0.18, -5), new(1.52, 0.13, -5), new(2.03, 0.08, -10), new(2.5, 0.05, -15)],
    };

    public static Material Leather { get; } = new()
    {
        Pitch = 240, Touch = 0.002, Rough = 0.5, Chance = 0.8,
        Modes = [new(1, 0.06, 0), new(1.7, 0.05, -2), new(2.9, 0.035, -5), new(4.7, 0.02, -9), new(7.6, 0.012, -14)],
    };

    /// <summary>
    /// Rough at 1 leaves nothing of the smooth bump but its outline over noise. The touch is nearly
    /// as long as the shortest mode rings, so the noise itself is heard more than any pitch.
    /// </summary>
    public static Material Paper { get; } = new()
    {
        Pitch = 1100, Touch = 0.0035, Rough = 1, Chance = 1,
        Modes = [new(1, 0.012, 0), new(1.7, 0.01, 0), new(2.6, 0.008, -2), new(3.9, 0.006, -5), new(5.2, 0.004, -9)],
    };

    public static Material Snap { get; } = new()
    {
        Pitch = 1500, Touch = 0.0016, Rough = 0.8, Chance = 0.4,
        Modes = [new(0.28, 0.03, -8), new(0.72, 0.02, -5), new(1, 0.022, 0), new(1.3, 0.02, 0), new(1.7, 0.016, -1), new(2.3, 0.012, -4), new(3.1, 0.008, -8)],
    };

    public static Material Spark { get; } = new()
    {
        Pitch = 2100, Touch = 0.0004, Rough = 0.8, Chance = 1,
        Modes = [new(1, 0.01, 0), new(1.6, 0.007, -2), new(2.3, 0.005, -6)],
    };

    /// <summary>
    /// An octave up, at 588 Hz, Shortening cuts the ring of the main mode from 1.5 s to about 0.96
    /// s. The ground modes keep their hertz and their ring on every bar.
    /// </summary>
    public static Material Marimba { get; } = new()
    {
        Pitch = 294, Touch = 0.00045, Chance = 0.1, Shortening = 0.65,
        Modes = [new(1, 1.5, 0), new(3.93, 0.2, -12), new(9.2, 0.05, -18)],
        Ground = [new(330, 0.03, -16), new(720, 0.02, -16), new(1250, 0.012, -18)],
    };

    public static Material Vibraphone { get; } = new()
    {
        Pitch = 294, Touch = 0.0006, Chance = 0.1, Shortening = 0.4,
        Modes = [new(1, 6, 0), new(4, 1.4, -17), new(9.9, 0.2, -26)],
    };
}
