using Components.TournamentLobby;

namespace Components.Events;

/// <summary>What the player has chosen: an event, or the tournaments.</summary>
/// <param name="Event">Null for the tournaments.</param>
public sealed record EventHubAction(EventTypeId? Event);

public sealed class EventHubActionSource : ScopedCompletionSource<EventHubAction>;

public sealed class EventsHubPresenter(
    EventHubView view, ActiveEvents events, IReadOnlyList<EventScreen> screens, IReactivePlayerGlobalData player, TournamentsOutlook outlook, EventHubActionSource actions)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.EventClicked += type => actions.TrySetResult(new EventHubAction(type));
        events.Events.Sync((_, one) => Add(one));
        disposables.Add(events.Events.Removed.Subscribe(removed => view.RemoveItemByType(removed.Item.Type)));
        disposables.Add(events.Events.Added.Subscribe(added => Add(added.Item)));
        if (view.Tournament is not { } tournament)
            return;
        tournament.Clicked += () => actions.TrySetResult(new EventHubAction(null));
        foreach (var number in new[] { outlook.Open, player.TimeToNextTournament, outlook.TimeToResult })
            disposables.Add(number.Subscribe(_ => tournament.Show(outlook.Open.Value, player.TimeToNextTournament.Value, outlook.TimeToResult.Value)));
    }

    private void Add(ActiveEvent added)
    {
        if (screens.FirstOrDefault(screen => screen.Type == added.Type) is { } screen)
            view.AddItem(added, screen.Ramp);
    }
}

/// <summary>The lock over the tournaments.</summary>
public sealed class EventHubUnlockablesPresenter(EventHubView view, IFeatureLockLevels features) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        if (view.Tournament is not { } tournament)
            return;
        var feature = features.GetFeature(FeatureType.Tournaments);
        disposables.Add(feature.Locks(tournament.Lock));
        disposables.Add(feature.UnlockObservable.Subscribe(unlock => tournament.ButtonEnabled = unlock.Unlocked));
    }
}
