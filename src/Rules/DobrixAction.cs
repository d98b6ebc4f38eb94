namespace GameLogic;

/// <summary>One way to score part of a roll. Equality and order look at the points, not at the dice.</summary>
/// <param name="scoreToAdd">Points the set scores.</param>
/// <param name="diceToRoll">Dice left to roll afterwards; 6 when the set uses every die of the roll.</param>
/// <param name="combination">The values set aside.</param>
public readonly struct DobrixAction(int scoreToAdd, int diceToRoll, Roll combination)
    : IEquatable<DobrixAction>, IComparable<DobrixAction>
{
    public int ScoreToAdd { get; } = scoreToAdd;

    public int DiceToRoll { get; } = diceToRoll;

    public Roll Combination { get; } = combination;

    public static bool operator ==(DobrixAction left, DobrixAction right) => left.Equals(right);

    public static bool operator !=(DobrixAction left, DobrixAction right) => !left.Equals(right);

    public static bool operator <(DobrixAction left, DobrixAction right) => left.CompareTo(right) < 0;

    public static bool operator <=(DobrixAction left, DobrixAction right) => left.CompareTo(right) <= 0;

    public static bool operator >(DobrixAction left, DobrixAction right) => left.CompareTo(right) > 0;

    public static bool operator >=(DobrixAction left, DobrixAction right) => left.CompareTo(right) >= 0;

    /// <summary>This set after an older one: the points add up.</summary>
    public DobrixAction Combine(DobrixAction older) => new(ScoreToAdd + older.ScoreToAdd, DiceToRoll, Combination);

    public bool Equals(DobrixAction other) => ScoreToAdd == other.ScoreToAdd && DiceToRoll == other.DiceToRoll;

    public override bool Equals(object? obj) => obj is DobrixAction other && Equals(other);

    public override int GetHashCode() => ScoreToAdd.GetHashCode() ^ DiceToRoll.GetHashCode();

    public int CompareTo(DobrixAction other) => ScoreToAdd.CompareTo(other.ScoreToAdd);

    public override string ToString() =>
        $"Dice to roll: {DiceToRoll}, Score: {ScoreToAdd}, Combination: {Combination}";
}
