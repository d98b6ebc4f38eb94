namespace Play.Sweeps;

/// <summary>What becomes of a line: it is silent, and then it speaks again, or breaks and can't be opened for another while.</summary>
/// <param name="Gone">In seconds, like the first; null if it doesn't break.</param>
internal sealed record Trouble(double Silent, double? Gone)
{
    public static Trouble Any(Case one) => new(one.Any([0, 3, 8, 12, 14, 20, 45]), one.Any<double?>([null, 0, 1, 5, 9, 11, 40]));

    /// <summary>Begins in so many seconds.</summary>
    /// <returns>When it is over.</returns>
    public double Strikes(TestPlayer player, double seconds)
    {
        var (world, line, end) = (player.World, player.Line, seconds + Silent + (Gone ?? 0));
        world.Later(seconds, () => line.IsSilent = Silent > 0);
        world.Later(seconds + Silent, () => Ends(line));
        world.Later(end, () => line.IsDown = false);
        return world.Now + end;
    }

    public override string ToString() => $"silent {Silent}{(Gone == null ? "" : $", gone {Gone}")}";

    private void Ends(OwnLine line)
    {
        if (Gone != null)
        {
            line.IsDown = Gone > 0;
            line.Breaks();
        }
        line.IsSilent = false;
    }
}
