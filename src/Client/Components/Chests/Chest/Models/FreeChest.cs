namespace Components.Chest;

public enum FreeChestState { Unavailable = 0, Resetting = 1, Ready = 2 }

public static class ChestNameCodes
{
    public const string FREE = "free";
}

/// <summary>The chest that fills by itself.</summary>
public sealed class FreeChest(Clock clock)
{
    private readonly AutoStartingTimer _timer = new(clock) { TimeLeft = -1 };

    public string Name => ChestNameCodes.FREE;
    public Live<FreeChestState> State { get; } = new();

    /// <summary>Seconds.</summary>
    public int TimeToUnlock { get => _timer.TimeLeft; set => _timer.TimeLeft = value; }
    public ILive<int> TimeToUnlockReactive => _timer.TimeLeftReactive;
    public ILive<bool> IsTimerRunning => _timer.IsRunning;

    /// <summary>The server was asked to open it.</summary>
    public Live<bool> IsRequesting { get; } = new();

    /// <summary>What will be in it at the player's VIP level.</summary>
    public Live<int> VIPPoints { get; } = new();
    public Live<int> Gold { get; } = new();
    public Live<int> PowerDice { get; } = new();

    public void Expect(RewardType type, int value)
    {
        var amount = type switch
        {
            RewardType.PowerDice => PowerDice,
            RewardType.Gold => Gold,
            RewardType.VipPoints => VIPPoints,
            _ => null,
        };
        amount?.Value = value;
    }
}
