using System.Collections.ObjectModel;
using System.Globalization;

namespace GameLogic;

/// <summary>The values of some dice, in order. Two rolls are equal when they hold the same values in any order.</summary>
public sealed class Roll : Collection<int>, IEquatable<Roll>
{
    public Roll()
    {
    }

    public Roll(IEnumerable<int> values)
        : base([.. values])
    {
    }

    public Roll(IEnumerable<IDie> dice)
        : this(dice.Select(die => die.Value))
    {
    }

    /// <param name="digits">One digit for each die, for example "3155".</param>
    /// <exception cref="FormatException">The text holds something other than digits.</exception>
    public Roll(string digits)
        : this(digits.Select(Digit))
    {
    }

    /// <summary>The places, once each, of all dice whose value occurs in this roll, grouped by this roll's order.</summary>
    public List<int> GetIndicesOf(IReadOnlyList<IDie> dice)
    {
        var indices = new List<int>(dice.Count);
        foreach (var value in this)
            for (var i = 0; i < dice.Count; i++)
                if (dice[i].Value == value && !indices.Contains(i))
                    indices.Add(i);
        return indices;
    }

    public bool Equals(Roll? other)
    {
        if (other is null || Count != other.Count)
            return false;
        for (var i = 0; i < Count; i++)
            if (CountOf(this[i]) != other.CountOf(this[i]))
                return false;
        return true;
    }

    public override bool Equals(object? obj) => Equals(obj as Roll);

    public override int GetHashCode() => Count == 0 ? 31 : this.Aggregate((all, value) => all ^ value);

    public override string ToString() => $"{{ {string.Join('-', this.Order())} }}";

    private int CountOf(int value)
    {
        var count = 0;
        for (var i = 0; i < Count; i++)
            if (this[i] == value)
                count++;
        return count;
    }

    private static int Digit(char digit) =>
        char.IsAsciiDigit(digit)
            ? digit - '0'
            : throw new FormatException(string.Create(CultureInfo.InvariantCulture, $"'{digit}' is not the value of a die."));
}
