namespace Components.Events;

/// <summary>The head of an event's screen: its name, the time left, and a button at each side.</summary>
public sealed class EventHead
{
    public const float ButtonSize = 104;

    /// <param name="closes">The way out is a cross at the right, and the explanation stands at the left.</param>
    public EventHead(Node page, Ramp ramp, string title, bool closes = false)
    {
        Back = Side(page, "Back", isLeft: !closes).RoundButton(closes ? Ramp.Coral : Ramp.Purple, closes ? Art.Icons.Close : Art.Icons.Back).Sounding();
        Info = Side(page, "Info", isLeft: closes).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding();
        page.Child("Title").Place(160, 22, 760, 90).Term(title, ramp.Text(74));
        var pill = page.Child("TimeLeft").Place(420, 116, 240, 52);
        Timer = pill.Add(new TimerView(pill.TimerPill(34)));
    }

    public PushButton Back { get; }
    public PushButton Info { get; }
    public TimerView Timer { get; }

    private static Node Side(Node page, string name, bool isLeft) => page.Child(name).Place(isLeft ? 32 : 944, 32, ButtonSize, ButtonSize);
}

public static class EventTimers
{
    /// <summary>Shows how long an event goes on, until the result is disposed.</summary>
    public static IDisposable Follow(this TimerView timer, ActiveEvents events, EventTypeId type) =>
        events.Find(type)?.TimeRemainingReactive.Subscribe(seconds => timer.Value = TimeSpan.FromSeconds(seconds)) ?? Disposable.Empty;
}
