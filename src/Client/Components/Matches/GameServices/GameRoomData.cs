namespace Components.GameServices;

public enum GameMode
{
    /// <summary>Alone against a goal.</summary>
    Risk = 0,
    Duel = 1,
    Tournament = 2,
}

/// <summary>What is played in the room, and for what.</summary>
public interface IGameRoomData
{
    /// <summary>The next turn belongs to somebody else than the last one.</summary>
    bool ShouldChangeActivePlayer { get; set; }

    /// <summary>A new round begins with the next turn.</summary>
    bool ShouldStartNewRound { get; set; }

    int ExpectedRoundsCount { get; set; }
    GameMode GameMode { get; set; }
    int Prize { get; set; }
    int Bet { get; set; }

    /// <summary>The score that wins a risk match.</summary>
    int Goal { get; set; }
    bool PowerDiceEnabled { get; set; }

    /// <summary>Seconds for one action; 0 for no limit.</summary>
    int ActionTimeout { get; set; }
    RewardType BetCurrency { get; set; }
    float RiskMultiplier { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IGameRoomDataReactive
{
    ILive<int> Prize { get; }
    ILive<int> Goal { get; }
    ILive<int> Bet { get; }
    ILive<RewardType> BetCurrency { get; }
    ILive<GameMode> GameMode { get; }
    ILive<bool> PowerDiceEnabled { get; }
}

/// <summary>The room of the present match, or of the last one.</summary>
public sealed class GameRoomData : IGameRoomData, IGameRoomDataReactive
{
    private readonly Live<int> _prize = new();
    private readonly Live<int> _goal = new();
    private readonly Live<int> _bet = new();
    private readonly Live<RewardType> _betCurrency = new();
    private readonly Live<GameMode> _gameMode = new();
    private readonly Live<bool> _powerDiceEnabled = new();

    public bool ShouldChangeActivePlayer { get; set; }
    public bool ShouldStartNewRound { get; set; }
    public int ExpectedRoundsCount { get; set; }
    public GameMode GameMode { get => _gameMode.Value; set => _gameMode.Value = value; }
    public int Prize { get => _prize.Value; set => _prize.Value = value; }
    public int Bet { get => _bet.Value; set => _bet.Value = value; }
    public int Goal { get => _goal.Value; set => _goal.Value = value; }
    public bool PowerDiceEnabled { get => _powerDiceEnabled.Value; set => _powerDiceEnabled.Value = value; }
    public int ActionTimeout { get; set; }
    public RewardType BetCurrency { get => _betCurrency.Value; set => _betCurrency.Value = value; }
    public float RiskMultiplier { get; set; }

    ILive<int> IGameRoomDataReactive.Prize => _prize;
    ILive<int> IGameRoomDataReactive.Goal => _goal;
    ILive<int> IGameRoomDataReactive.Bet => _bet;
    ILive<RewardType> IGameRoomDataReactive.BetCurrency => _betCurrency;
    ILive<GameMode> IGameRoomDataReactive.GameMode => _gameMode;
    ILive<bool> IGameRoomDataReactive.PowerDiceEnabled => _powerDiceEnabled;
}

public sealed class ClientRoomInfo
{
    /// <summary>The client is in a room for two friends.</summary>
    public bool IsRoomForFriend { get; set; }
}
