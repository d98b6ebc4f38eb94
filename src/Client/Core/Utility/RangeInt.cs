namespace Utils;

/// <summary>Whole numbers in a row, such as the rows of a list that are on screen.</summary>
public readonly record struct RangeInt(int Start, int Length)
{
    /// <summary>The first number after it.</summary>
    public int End => Start + Length;

    public bool Contains(int number) => number >= Start && number < End;

    /// <summary>What the other leaves of it, where it covers one of its ends. Lying inside, it leaves the part before it.</summary>
    public RangeInt Subtract(RangeInt values) =>
        Contains(values.Start) ? new RangeInt(Start, values.Start - Start)
        : Contains(values.End - 1) ? new RangeInt(values.End, End - values.End)
        : this;

    public override string ToString() => $"[{Start}, {End - 1}]";
}
