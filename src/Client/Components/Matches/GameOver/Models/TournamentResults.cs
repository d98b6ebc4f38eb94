namespace Components.GameOver;

/// <summary>One line of a tournament's standings.</summary>
/// <param name="Avatar">Its address.</param>
/// <param name="Rank">Within the league; -1 in the top one.</param>
public sealed record RankItem(string Name, string Avatar, int HighScore, int CurrentPosition, bool IsLocalPlayer, int LeagueId, int Rank);

/// <summary>How a tournament match ended.</summary>
public sealed class TournamentResults
{
    /// <summary>The places were final before the match was over: nothing counts, and the stake is back.</summary>
    public bool IsTooLate { get; set; }
    public Live<int> Score { get; } = new();

    /// <summary>It is the player's best in this tournament. Null before the first match.</summary>
    public Live<bool?> NewHighScoreReached { get; } = new();
    public Live<int> CurrentPosition { get; } = new();
    public LiveList<RankItem> Rankings { get; } = new();

    /// <summary>What another match costs.</summary>
    public Live<int> Bet { get; } = new();
    public Live<RewardType> Currency { get; } = new();

    /// <inheritdoc cref="IGameResults.IsAnimating"/>
    public Live<bool> IsAnimating { get; } = new();
}
