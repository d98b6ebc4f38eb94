namespace Components.Chest;

public enum ChestSlotState
{
    Empty = 0,

    /// <summary>A chest that doesn't open yet.</summary>
    TapToUnlock = 1,
    Waiting = 2,
    ReadyToOpen = 3,
}

/// <summary>One of the lobby's places for chests. Its time counts down by itself; what it is then, the server says.</summary>
public sealed class ChestSlotModel(Clock clock)
{
    private readonly AutoStartingTimer _timer = new(clock) { TimeLeft = -1 };

    /// <summary>The server's number of the chest; -1 before there was one.</summary>
    public int Id { get; set; } = -1;

    /// <summary>The chest's kind, in small letters.</summary>
    public Live<string> Name { get; } = new("");
    public Live<ChestSlotState> State { get; } = new();

    /// <summary>Seconds; negative while it doesn't open yet.</summary>
    public int TimeToUnlock { get => _timer.TimeLeft; set => _timer.TimeLeft = value; }
    public ILive<int> TimeToUnlockReactive => _timer.TimeLeftReactive;
    public ILive<bool> IsTimerRunning => _timer.IsRunning;

    /// <summary>Seconds that it will take once its clock runs; 0 while nobody knows.</summary>
    public Live<int> TimeItTakes { get; } = new();

    /// <summary>Gold.</summary>
    public Live<int> CostForUnlock { get; } = new(-1);

    /// <summary>The server was asked something about it.</summary>
    public Live<bool> IsRequesting { get; } = new();

    /// <summary>Takes over what the server says of the chest that lies here.</summary>
    public void Follow(int timeToUnlock, int cost)
    {
        TimeToUnlock = timeToUnlock;
        CostForUnlock.Value = cost;
        State.Value = timeToUnlock switch
        {
            < 0 => ChestSlotState.TapToUnlock,
            0 => ChestSlotState.ReadyToOpen,
            _ => ChestSlotState.Waiting,
        };
        IsRequesting.Value = false;
    }
}
