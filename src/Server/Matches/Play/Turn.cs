namespace Server.Matches.Play;

/// <summary>One player's turn at one moment. Accepted requests put a new one in its place.</summary>
internal sealed record Turn
{
    public const int AllDice = 6;

    public TurnState State { get; init; } = TurnState.StartRound;

    /// <summary>The dice on the table, in the order in which they fell.</summary>
    public IReadOnlyList<int> Roll { get; init; } = [];

    /// <summary>One bit for each die of the roll that was set aside since the last booked row.</summary>
    public int SetAside { get; init; }

    /// <summary>The rows booked since all dice were last rolled, each in ascending order.</summary>
    public IReadOnlyList<IReadOnlyList<int>> Rows { get; init; } = [];

    /// <summary>Points of all rows booked in this turn.</summary>
    public int Points { get; init; }

    /// <summary>How many dice the next roll has.</summary>
    public int DiceToRoll { get; init; } = AllDice;

    public RoundMarks Marks { get; init; }

    public bool IsSetAside(int index) => (SetAside & 1 << index) != 0;

    /// <summary>The places of these dice in the roll, as bits, those set aside already first; null when some are missing.</summary>
    public int? Find(IReadOnlyList<int> row)
    {
        var found = 0;
        foreach (var value in row)
        {
            var place = Place(value, found, SetAside);
            if (place < 0)
                place = Place(value, found, ~SetAside);
            if (place < 0)
                return null;
            found |= 1 << place;
        }

        return found;
    }

    private int Place(int value, int taken, int among)
    {
        for (var i = 0; i < Roll.Count; i++)
            if (Roll[i] == value && (among & ~taken & 1 << i) != 0)
                return i;
        return -1;
    }
}
