namespace GameLogic.Commands;

/// <summary>How a match stands, as the server sends it to whoever may have missed something.</summary>
internal sealed record MatchSnapshot
{
    private const int RowsOnDesk = 6;

    /// <summary>The actor number of the player whose turn it is.</summary>
    public required int Active { get; init; }

    /// <summary>The receiver's last game request that the server has dealt with, be it by a refusal.</summary>
    public required int LastRequestId { get; init; }
    public required int TurnTimer { get; init; }

    /// <summary>For each player, the points of his rounds with the one being played.</summary>
    public required int[][] Scores { get; init; }

    /// <summary>As <see cref="RoundModifiers"/>.</summary>
    public required short[][] Modifiers { get; init; }
    public required byte[] Roll { get; init; }

    /// <summary>Places in the roll of the dice set aside.</summary>
    public required byte[] SetAside { get; init; }
    public required byte[][] Rows { get; init; }
    public required GameModelState State { get; init; }

    /// <exception cref="ProtocolException">Something is missing, or contradicts the rest.</exception>
    public static MatchSnapshot Read(Table content)
    {
        var snapshot = new MatchSnapshot
        {
            Active = content.Get<int>(0),
            LastRequestId = content.Get<int>(1),
            TurnTimer = content.Get<int>(2),
            Scores = content.ContainsKey(3) ? content.Get<int[][]>(3) : [],
            Modifiers = content.ContainsKey(4) ? content.Get<short[][]>(4) : [],
            Roll = content.Get<byte[]>(5),
            SetAside = content.Get<byte[]>(6),
            Rows = content.Get<byte[][]>(7),
            State = (GameModelState)content.Get<byte>(9),
        };
        return snapshot.IsSound ? snapshot : throw new ProtocolException($"The state of the match contradicts itself: {content}");
    }

    private bool IsSound =>
        Modifiers.Length >= Scores.Length
        && Scores.Zip(Modifiers).All(player => player.Second.Length >= player.First.Length)
        && SetAside.All(index => index < Roll.Length)
        && Rows.Length <= RowsOnDesk;
}
