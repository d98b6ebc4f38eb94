using Protocol.Lobby;

namespace Components.Events;

/// <summary>The events as banners below each other, one for each kind, the way to the tournaments first.</summary>
public sealed class EventHubView(Node list)
{
    private readonly Dictionary<EventTypeId, EventHubItemView> _items = [];

    /// <summary>Null while the game has none.</summary>
    public required TournamentHubItemView? Tournament { get; init; }

    public event Action<EventTypeId>? EventClicked;

    public void AddItem(ActiveEvent shown, Ramp ramp)
    {
        if (_items.ContainsKey(shown.Type))
            return;
        var item = _items[shown.Type] = list.Child($"{shown.Type}").Centre(EventHubItemView.Width, EventHubItemView.Height).Add(new EventHubItemView(ramp));
        item.Picture.OnStatusChanged += status =>
        {
            if (status == SpriteLoadingStatus.FinishedSuccess)
                item.Appear(true);
        };
        Fill(item, shown);
        shown.UniqueId.Changes.Skip(1).Subscribe(_ => Fill(item, shown)).RegisterTo(item.Life);
        shown.TimeRemainingReactive.Subscribe(seconds => item.TimeLeft = seconds).RegisterTo(item.Life);
        shown.Status.Subscribe(status => Show(item, shown, status)).RegisterTo(item.Life);
        foreach (var button in new[] { item.Button, item.Enter.Button, item.Reward.Button })
            button.Clicked += () => EventClicked?.Invoke(shown.Type);
    }

    public void RemoveItemByType(EventTypeId type)
    {
        if (_items.Remove(type, out var item))
            item.Node.Destroy();
    }

    /// <summary>Each run may look different.</summary>
    private static void Fill(EventHubItemView item, ActiveEvent shown)
    {
        item.Appear(false);
        item.Picture.Release();
        item.Title.Term(EventsNamingProvider.GetName(shown.Type, shown.AssetName));
        Show(item, shown, shown.Status.Value);
        item.Picture.AssetName = EventsNamingProvider.GetHubAddress(shown.Type, shown.AssetName);
    }

    private static void Show(EventHubItemView item, ActiveEvent shown, EventStatus status)
    {
        item.IsFuture = status == EventStatus.Future;
        item.Enter.Node.Active = status == EventStatus.Current;
        item.Reward.Node.Active = status == EventStatus.GetReward;
        item.Badge.Text = status == EventStatus.GetReward ? "!" : "";
        item.Description.Term(status switch
        {
            EventStatus.Future => Captions.Events.TimeToBeginning,
            EventStatus.GetReward => Captions.Events.RewardWaiting,
            _ => EventsNamingProvider.GetName(shown.Type, shown.AssetName) + "_sub",
        });
    }
}

/// <summary>The banner that leads to the tournaments.</summary>
/// <param name="next">Beside the way in, when the next one begins.</param>
public sealed class TournamentHubItemView(EventHubItemView item, Label next, ILockViewComponent featureLock)
{
    public ILockViewComponent Lock => featureLock;

    public event Action Clicked
    {
        add
        {
            item.Button.Clicked += value;
            item.Enter.Clicked += value;
        }
        remove
        {
            item.Button.Clicked -= value;
            item.Enter.Clicked -= value;
        }
    }

    /// <summary>Who waits for his place in one that is over reads when it comes; else what is open, and when there is more.</summary>
    /// <param name="open">How many can be entered; 0 while that isn't known.</param>
    public void Show(int open, int secondsToNext, int secondsToResult)
    {
        item.TimeLeft = secondsToResult;
        item.Description.Shown = secondsToResult > 0 || open > 0;
        if (secondsToResult > 0)
            item.Description.Term(Captions.Tournaments.ResultIn);
        else
            item.Description.Term(Captions.Events.OpenTournaments, open);
        next.Shown = secondsToResult <= 0 && secondsToNext > 0;
        next.Plain = $"{GameLoop.Current.Terms.Text(Captions.Events.NextTournament)} {TimeSpan.FromSeconds(secondsToNext).TimerTextFormatter()}";
    }

    /// <summary>Behind the lock there is no word either: it has its own.</summary>
    public bool ButtonEnabled
    {
        set => item.Enter.Node.Active = item.Description.Node.Active = next.Node.Active = item.Button.Interactable = value;
    }

    public bool Active { set => item.Appear(value); }
}
