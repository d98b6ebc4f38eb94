namespace GameUI;

/// <summary>What dice are worth, beside the desk of those who play alone.</summary>
internal static class CombinationsHelpBuilding
{
    private const float RowStep = 64;

    private static readonly (int[] Dice, int Times, int Score)[] _combinations =
    [
        ([1], 1, 100),
        ([5], 1, 50),
        ([1], 3, 1000),
        ([2], 3, 200),
        ([3], 3, 300),
        ([4], 3, 400),
        ([5], 3, 500),
        ([6], 3, 600),
        ([1, 2, 3, 4, 5, 6], 1, 1500),
        ([2, 2, 4, 4, 6, 6], 1, 750),
    ];

    /// <param name="node">172 x 706.</param>
    public static Node CombinationsHelp(this Node node)
    {
        node.Panel(MatchPlates.Column);
        var faces = BuiltInSkins.Dice(BuiltInSkins.Default).Faces.Sprites;
        foreach (var (i, (dice, times, score)) in _combinations.Index())
        {
            var row = node.Child($"Row{i}").Place(8, 36 + i * RowStep, 156, RowStep - 6);
            row.Panel(MatchPlates.Round);
            if (dice.Length == 1)
                row.Child("Die").Place(4, 7, 46, 46).Picture(faces[dice[0] - 1]);
            // All six in two rows.
            for (var die = 0; die < dice.Length && dice.Length > 1; die++)
                row.Child("Die").Place(3 + die % 3 * 24, 4 + die / 3 * 25, 27, 27).Picture(faces[dice[die] - 1]);
            if (times > 1)
                row.Child("Times").Place(48, 14, 32, 32).Label($"x{times}", MatchPlates.Times);
            row.Child("Score").Place(78, 10, 76, 38).Label($"{score}", MatchPlates.RoundText.Sized(29));
        }
        return node;
    }
}
