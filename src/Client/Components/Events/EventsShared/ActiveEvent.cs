using Protocol.Lobby;

namespace Components.Events;

/// <summary>One timed event that is on. It stays the same object for as long as the server names its kind, also from run to run.</summary>
public sealed class ActiveEvent(EventTypeId type, Clock clock)
{
    private readonly AutoStartingTimer _timer = new(clock);

    public EventTypeId Type => type;

    /// <summary>Chooses the look of the present run. It is set before <see cref="UniqueId"/> tells that there is a new one.</summary>
    public string AssetName { get; private set; } = "";

    public bool ShowForcibly { get; private set; }

    /// <summary>The player has opened it, or the hub, since it came.</summary>
    public bool Visited { get; set; }

    public Live<EventStatus> Status { get; } = new();

    /// <summary>The number of the present run.</summary>
    public Live<int> UniqueId { get; } = new();

    /// <summary>Seconds. Setting it starts the countdown anew.</summary>
    public int TimeRemaining
    {
        get => _timer.TimeLeft;
        set => _timer.TimeLeft = value;
    }

    public ILive<int> TimeRemainingReactive => _timer.TimeLeftReactive;

    public void Take(EventEntry entry)
    {
        TimeRemaining = entry.TimeLeft;
        Status.Value = entry.Status;
        AssetName = entry.AssetName;
        UniqueId.Value = entry.UniqueId;
        ShowForcibly = entry.ShowForcibly;
    }
}
