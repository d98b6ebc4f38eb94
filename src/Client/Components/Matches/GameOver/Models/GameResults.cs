namespace Components.GameOver;

/// <summary>How a duel or a risk match ended for the local player.</summary>
public interface IGameResults
{
    int MyScore { get; set; }

    /// <summary>In a risk match nobody's.</summary>
    int OpponentScore { get; set; }

    /// <summary>Null before the first match.</summary>
    bool? DidWin { get; set; }

    /// <summary>He went away before the end.</summary>
    bool HasOpponentLeft { get; set; }

    /// <summary>The score that wins a risk match.</summary>
    int Goal { get; set; }
    LiveList<Reward> Rewards { get; }

    /// <summary>False while the results are being written; true starts the show.</summary>
    bool IsAnimating { get; set; }
    bool IsGameVsFriend { get; set; }

    /// <summary>The player has asked for another match at this table.</summary>
    bool DidCallForRematch { get; set; }
}

public sealed class GameResults : IGameResults
{
    public Live<int> MyScoreReactive { get; } = new();
    public Live<int> OpponentScoreReactive { get; } = new();
    public Live<bool?> DidWinReactive { get; } = new();
    public Live<bool> HasOpponentLeftReactive { get; } = new();
    public Live<int> GoalReactive { get; } = new();
    public LiveList<Reward> RewardsReactive { get; } = new();
    public Live<bool> IsAnimatingReactive { get; } = new();
    public Live<bool> IsGameVsFriendReactive { get; } = new();
    public Live<bool> DidCallForRematchReactive { get; } = new();

    public int MyScore { get => MyScoreReactive.Value; set => MyScoreReactive.Value = value; }
    public int OpponentScore { get => OpponentScoreReactive.Value; set => OpponentScoreReactive.Value = value; }
    public bool? DidWin { get => DidWinReactive.Value; set => DidWinReactive.Value = value; }
    public bool HasOpponentLeft { get => HasOpponentLeftReactive.Value; set => HasOpponentLeftReactive.Value = value; }
    public int Goal { get => GoalReactive.Value; set => GoalReactive.Value = value; }
    public LiveList<Reward> Rewards => RewardsReactive;
    public bool IsAnimating { get => IsAnimatingReactive.Value; set => IsAnimatingReactive.Value = value; }
    public bool IsGameVsFriend { get => IsGameVsFriendReactive.Value; set => IsGameVsFriendReactive.Value = value; }
    public bool DidCallForRematch { get => DidCallForRematchReactive.Value; set => DidCallForRematchReactive.Value = value; }
}
