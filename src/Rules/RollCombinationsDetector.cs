using GameLogic;

namespace Game.GameLogic.Game;

/// <summary>Names the strongest pattern in some dice. The name is for show; it does not score.</summary>
public static class RollCombinationsDetector
{
    /// <param name="digits">One digit for each die; other characters do not count.</param>
    public static Combination DetectCombo(string digits) => DetectCombo(digits.Select(digit => digit - '0'));

    public static Combination DetectCombo(Roll roll) => DetectCombo((IEnumerable<int>)roll);

    public static Combination DetectCombo(IEnumerable<IDie> dice) => DetectCombo(dice.Select(die => die.Value));

    public static Combination GetComboByCount(int one, int two, int three, int four, int five, int six)
    {
        ReadOnlySpan<int> counts = [one, two, three, four, five, six];
        if (counts.Count(1) == 6)
            return Combination.Straight;
        if (counts.Count(2) == 3)
            return Combination.ThreePairs;
        return Math.Max(Math.Max(Math.Max(one, two), Math.Max(three, four)), Math.Max(five, six)) switch
        {
            3 => Combination.ThreeOfAKind,
            4 => Combination.FourOfAKind,
            5 => Combination.FiveOfAKind,
            6 => Combination.SixOfAKind,
            _ => Combination.None,
        };
    }

    private static Combination DetectCombo(IEnumerable<int> values)
    {
        Span<int> counts = stackalloc int[7];
        foreach (var value in values)
            if (value is >= 1 and <= 6)
                counts[value]++;
        return GetComboByCount(counts[1], counts[2], counts[3], counts[4], counts[5], counts[6]);
    }
}
