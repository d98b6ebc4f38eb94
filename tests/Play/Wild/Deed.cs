namespace Play.Wild;

internal enum DeedKind
{
    Taps, TapsTwo, TapsAnywhere, Presses, Drags, Turns, Resizes, Minimises, Restores, Waits, WaitsLong, PlaysOn,
    Breaks, GoesDown, FallsSilent, RestartsServer, ComesBackOnline, Reopens, WalksOut, Challenges, Rides, GoesHome,
}

/// <summary>One thing that a wild player does. What it hits depends on what he sees then, so that any of them can be left out.</summary>
/// <param name="Who">Which of the players.</param>
/// <param name="Chance">Decides the rest.</param>
internal readonly record struct Deed(DeedKind Kind, int Who, int Chance)
{
    private static readonly (DeedKind Kind, int Weight)[] _weights =
    [
        (DeedKind.Taps, 600), (DeedKind.TapsTwo, 60), (DeedKind.TapsAnywhere, 30), (DeedKind.Presses, 100), (DeedKind.Drags, 40),
        (DeedKind.Turns, 10), (DeedKind.Resizes, 10), (DeedKind.Minimises, 8), (DeedKind.Restores, 30), (DeedKind.Waits, 150),
        (DeedKind.WaitsLong, 12), (DeedKind.PlaysOn, 30), (DeedKind.Breaks, 8), (DeedKind.GoesDown, 4), (DeedKind.FallsSilent, 4),
        (DeedKind.RestartsServer, 4), (DeedKind.ComesBackOnline, 30), (DeedKind.Reopens, 2),
        (DeedKind.WalksOut, 12), (DeedKind.Challenges, 20), (DeedKind.Rides, 4),
    ];

    /// <summary>After so many deeds everybody goes home.</summary>
    private const int Burst = 100;

    private static readonly int _all = _weights.Sum(w => w.Weight);

    public static Deed[] Some(int seed, int count, int players)
    {
        var random = new Random(seed);
        return [.. Enumerable.Range(1, count).Select(i => i % Burst == 0
            ? new Deed(DeedKind.GoesHome, 0, 0)
            : new Deed(Kinds(random.Next(_all)), random.Next(players), random.Next()))];
    }

    private static DeedKind Kinds(int at)
    {
        foreach (var (kind, weight) in _weights)
            if ((at -= weight) < 0)
                return kind;
        throw new ArgumentOutOfRangeException(nameof(at));
    }
}
