namespace Components.GameOver;

/// <summary>One line of a tournament's standings.</summary>
/// <param name="Avatar">Its address.</param>
/// <param name="Rank">Within the league; -1 in the top one.</param>
public sealed record RankItem(string Avatar, int HighScore, int CurrentPosition, bool IsLocalPlayer, int LeagueId, int Rank);

/// <summary>How a tournament match ended.</summary>
public interface ITournamentResults
{
    int Score { get; set; }

    /// <summary>It is the player's best in this tournament. Null before the first match.</summary>
    bool? NewHighScoreReached { get; set; }
    int CurrentPosition { get; set; }
    LiveList<RankItem> Rankings { get; }

    /// <summary>What another match costs.</summary>
    int Bet { get; set; }
    RewardType Currency { get; set; }

    /// <inheritdoc cref="IGameResults.IsAnimating"/>
    bool IsAnimating { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IReactiveTournamentResults
{
    ILive<int> Score { get; }
    ILive<bool?> NewHighScoreReached { get; }
    ILive<int> CurrentPosition { get; }
    LiveList<RankItem> Rankings { get; }
    ILive<int> Bet { get; }
    ILive<RewardType> Currency { get; }
    ILive<bool> IsAnimating { get; }
}

public sealed class TournamentResults : ITournamentResults, IReactiveTournamentResults
{
    private readonly Live<int> _score = new();
    private readonly Live<bool?> _newHighScoreReached = new();
    private readonly Live<int> _currentPosition = new();
    private readonly Live<int> _bet = new();
    private readonly Live<RewardType> _currency = new();
    private readonly Live<bool> _isAnimating = new();

    public int Score { get => _score.Value; set => _score.Value = value; }
    public bool? NewHighScoreReached { get => _newHighScoreReached.Value; set => _newHighScoreReached.Value = value; }
    public int CurrentPosition { get => _currentPosition.Value; set => _currentPosition.Value = value; }
    public LiveList<RankItem> Rankings { get; } = new();
    public int Bet { get => _bet.Value; set => _bet.Value = value; }
    public RewardType Currency { get => _currency.Value; set => _currency.Value = value; }
    public bool IsAnimating { get => _isAnimating.Value; set => _isAnimating.Value = value; }

    ILive<int> IReactiveTournamentResults.Score => _score;
    ILive<bool?> IReactiveTournamentResults.NewHighScoreReached => _newHighScoreReached;
    ILive<int> IReactiveTournamentResults.CurrentPosition => _currentPosition;
    ILive<int> IReactiveTournamentResults.Bet => _bet;
    ILive<RewardType> IReactiveTournamentResults.Currency => _currency;
    ILive<bool> IReactiveTournamentResults.IsAnimating => _isAnimating;
}
