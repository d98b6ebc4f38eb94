using Components.Banners;

namespace Components.Events;

/// <summary>Gives each event that is on a banner in the lobby; another run may have another one.</summary>
public sealed class EventBanners(ActiveEvents events, LobbyBanners banners, ShowEventSequenceChain showEvent, ShowEventFromLobbyCommand open) : DisposablePresenter, IInitialize
{
    private readonly Dictionary<ActiveEvent, SmallBanner> _shown = [];

    public void Initialize()
    {
        events.Events.Sync((_, one) => Follow(one));
        disposables.Add(events.Events.Added.Subscribe(added => Follow(added.Item)));
        disposables.Add(events.Events.Removed.Subscribe(removed => Hide(removed.Item)));
    }

    private void Follow(ActiveEvent one)
    {
        if (showEvent.Knows(one.Type))
            disposables.Add(one.UniqueId.Subscribe(_ => Show(one)));
    }

    private void Show(ActiveEvent one)
    {
        var address = EventsNamingProvider.GetLobbyAddress(one.Type, one.AssetName);
        if (_shown.TryGetValue(one, out var known) && known.Address == address)
            return;
        Hide(one);
        var banner = _shown[one] = new SmallBanner(address, EventsNamingProvider.GetName(one.Type, one.AssetName), one.TimeRemainingReactive, () => open.Run(one.Type));
        banners.Events.Add(banner);
    }

    private void Hide(ActiveEvent one)
    {
        if (_shown.Remove(one, out var banner))
            banners.Events.Remove(banner);
    }
}
