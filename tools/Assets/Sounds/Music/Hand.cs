namespace Assets.Sounds.Music;

/// <summary>A player's hand on the keys: it takes the next chord where it lies, moving each finger as little as it can.</summary>
/// <param name="home">The key around which it stays.</param>
public sealed class Hand(int voices, double home)
{
    private Chord? _chord;
    private int[] _keys = [];

    /// <summary>The chord's keys from low to high.</summary>
    public int[] Take(Chord chord)
    {
        if (chord != _chord)
            (_chord, _keys) = (chord, Grips(chord.Notes(voices)).MinBy(Effort)!);
        return _keys;
    }

    private IEnumerable<int[]> Grips(int[] notes)
    {
        foreach (var lowest in notes)
            for (var key = lowest + 36; key < 96; key += 12)
                yield return [.. notes.Select(note => key + (note - lowest + 12) % 12).Order()];
    }

    private double Effort(int[] grip)
    {
        var far = Math.Abs(grip.Average() - home);
        var moves = _keys.Length == grip.Length ? grip.Zip(_keys, (to, from) => Math.Abs(to - from)).Sum() : 0;
        var rubs = grip.Zip(grip.Skip(1), (low, high) => high - low == 1 ? 4 : 0).Sum();
        return moves + 0.5 * far + (far > 5 ? 10 * far : 0) + rubs;
    }
}
