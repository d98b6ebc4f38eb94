namespace GameLogic;

/// <summary>What dice are worth.</summary>
public static class Scoring
{
    public const int Straight = 1500;
    public const int ThreePairs = 750;
    public const int SingleOne = 100;
    public const int SingleFive = 50;

    /// <summary>Points from which a turn may be banked.</summary>
    public const int BankFrom = 300;

    /// <summary>What the first series of lost rounds costs; each further one costs that much more.</summary>
    public const int Penalty = 500;

    /// <summary>The score of all these dice together; 0 when any of them does not score.</summary>
    public static int Of(IReadOnlyList<int> dice)
    {
        Span<int> counts = stackalloc int[10];
        Count(dice, counts);
        if (OfAllSix(counts) is var whole and > 0)
            return whole;

        var score = 0;
        for (var value = 0; value < counts.Length; value++)
        {
            var count = counts[value];
            if (count >= 3)
                score += OfAKind(value, count);
            else if (value == 1)
                score += count * SingleOne;
            else if (value == 5)
                score += count * SingleFive;
            else if (count > 0)
                return 0;
        }

        return score;
    }

    /// <summary>Three or more dice of one value.</summary>
    public static int OfAKind(int value, int count) => (value == 1 ? 1000 : value * 100) * (count - 2);

    /// <summary>True when no set of these dice is worth anything: the roll is lost.</summary>
    public static bool IsDobrix(IReadOnlyList<int> dice)
    {
        Span<int> counts = stackalloc int[10];
        Count(dice, counts);
        return counts[1] == 0 && counts[5] == 0 && !counts.ContainsAnyInRange(3, 6) && OfAllSix(counts) == 0;
    }

    /// <summary>The score of a straight or of three pairs, which only the whole roll can be; 0 for other dice.</summary>
    public static int OfAllSix(IReadOnlyList<int> dice)
    {
        Span<int> counts = stackalloc int[10];
        Count(dice, counts);
        return OfAllSix(counts);
    }

    private static void Count(IReadOnlyList<int> dice, Span<int> counts)
    {
        for (var i = 0; i < dice.Count; i++)
            counts[dice[i]]++;
    }

    private static int OfAllSix(ReadOnlySpan<int> counts)
    {
        if (counts.Count(1) == 6)
            return Straight;
        return counts.Count(2) == 3 && counts.Count(0) == counts.Length - 3 ? ThreePairs : 0;
    }
}
