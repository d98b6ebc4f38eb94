namespace GameLogic;

/// <summary>
/// Finds equal rolls quickly: a roll's own hash has only eight values, which makes a table of hundreds of rolls slow.
/// </summary>
internal sealed class RollValueComparer : IEqualityComparer<Roll>
{
    public static readonly RollValueComparer Instance = new();

    public bool Equals(Roll? x, Roll? y) => ReferenceEquals(x, y) || (x is not null && x.Equals(y));

    public int GetHashCode(Roll roll)
    {
        var counts = 0;
        for (var i = 0; i < roll.Count; i++)
            counts += 1 << (roll[i] * 3 & 31);
        return counts;
    }
}
