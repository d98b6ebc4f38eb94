namespace Server.Matches;

/// <summary>What one match brings to one player: what his account gains, and what the timed events count.</summary>
public sealed record MatchResult
{
    public required int AccountId { get; init; }

    public required MatchMode Mode { get; init; }

    public required int Bet { get; init; }

    public required bool IsWon { get; init; }

    public required int Score { get; init; }

    /// <summary>Chips to add; the stake was taken at the start and stands inside the prize.</summary>
    public int Chips { get; init; }

    /// <summary>The stake, where it goes back because the match counts for nothing.</summary>
    public Stake? StakeBack { get; init; }

    public int Experience { get; init; }

    /// <summary>Kind of the chest won, or null.</summary>
    public string? Chest { get; init; }

    /// <summary>Change of the ladder stars; never takes them below 0.</summary>
    public int Stars { get; init; }

    public int SeasonPoints { get; init; }

    /// <summary>The new <see cref="MatchAccount.OpponentMark"/>.</summary>
    public required int OpponentMark { get; init; }

    /// <summary>The account that he played against; null for none.</summary>
    public int? Opponent { get; init; }

    /// <summary>The player went away before the end.</summary>
    public bool HasLeft { get; init; }

    /// <summary>The player was away at the end, and doesn't know how it was.</summary>
    public bool IsUnseen { get; init; }

    /// <summary>Somebody left so soon that it was no match: the pot is all that it brings.</summary>
    public bool IsBarelyBegun { get; init; }

    /// <summary>Nobody went away before the end.</summary>
    public bool IsPlayedOut { get; init; }

    /// <summary>Turns played to their end, lost ones included.</summary>
    public int Turns { get; init; }

    /// <summary>The best single turn.</summary>
    public int BestTurn { get; init; }

    /// <summary>Points for the timed event that the match wore the skin of.</summary>
    public int EventPoints { get; init; }

    /// <summary>The tournament the score counts for; null for none, also when the player went away before the end or the places are final already.</summary>
    public string? TournamentId { get; init; }
}
