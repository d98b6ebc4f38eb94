using Components.AdsManagement;
using Components.Analytics;
using Components.Shop;
using Protocol.Lobby;

namespace Components.Events.Elevator;

public enum ElevatorActions { Close = 0, WatchAd = 1, Purchase = 2, Info = 3 }

public sealed class ElevatorRewardsActionSource : ScopedCompletionSource<ElevatorActions>;

/// <summary>The lift from its opening until the player leaves it, or has bought all floors.</summary>
public sealed class EventElevatorSequence(
    EventElevatorView view,
    EventElevatorRewardsAdsModel model,
    EventElevatorWatchAdSequence watchAdvert,
    ServerTalk server,
    StoreCatalogue catalogue,
    EventRewards rewards,
    EventInfo<IEventElevatorInfoSequence> info,
    EnsureSceneIsLoadedAndReadyCommand ensureLoaded,
    IResourceProvider<IEventElevatorPurchaseSequenceChain> offer) : EventScreenSequence<ElevatorActions>, IEventElevatorRewardsSequenceChain
{
    protected override async Task<bool> Prepare(CancellationToken token)
    {
        if (await server.Ask<AskForElevator, ElevatorState>(new AskForElevator(), token) is not { Floors.Count: > 0 } state)
            return false;
        model.Set(state);
        view.SetupScene(model.LevelRewards, model.CurrentLevel);
        view.PurchaseButton.Interactable = catalogue.Find(model.ProductId) != null;
        view.Benefit.Text = model.SavingIn(catalogue);
        return true;
    }

    protected override async Task Opened(CancellationToken token)
    {
        if (!model.IsAtTop)
            await info.ShowOnce(token);
        else if (view.PurchaseButton.Interactable && await Offer(token))
            throw new OperationCanceledException();
        await view.InitialAnimation(model.CurrentLevel, token);
    }

    protected override async Task<EventStep> Handle(ElevatorActions action, CancellationToken token)
    {
        switch (action)
        {
            case ElevatorActions.WatchAd:
                await watchAdvert.Execute(token);
                view.Benefit.Text = model.SavingIn(catalogue);
                return EventStep.Stay;
            case ElevatorActions.Purchase:
                return await Offer(token) ? EventStep.Leave : EventStep.Stay;
            case ElevatorActions.Info:
                await info.Show(token);
                return EventStep.Stay;
            default:
                return EventStep.Leave;
        }
    }

    /// <returns>Whether the player has bought all floors.</returns>
    private async Task<bool> Offer(CancellationToken token)
    {
        using var held = rewards.Hold();
        await ensureLoaded.Execute(SceneNames.Event_Elevator_Purchase_Popup, token);
        return await offer.Get().Execute(token);
    }
}

/// <summary>An advert, a ride and a prize.</summary>
public sealed class EventElevatorWatchAdSequence(
    EventElevatorView view,
    EventElevatorRewardsAdsModel model,
    ShowRewardedAdAsyncCommand showAdvert,
    ServerTalk server,
    EventRewards rewards,
    IPlayerGlobalData player,
    IAnalyticEvents analytics,
    ISoundPlayer sounds,
    Signals signals,
    Clock clock) : IActionCommandAsync
{
    private const double Patience = 10;

    public async Task Execute(CancellationToken token)
    {
        using var held = rewards.Hold();
        var (level, rides) = (model.CurrentLevel, model.Rides);
        analytics.AdEventAdWatch($"{player.PlayerId}", level);
        view.WatchAdsButton.Busy = true;
        try
        {
            if (await showAdvert.Execute(AdPlacementCodes.EVENT_ELEVATOR, token) != ShowRewardedAdAsyncCommand.AdStatus.Ended)
                return;
            // When the connection was lost meanwhile, the answer tells the same.
            if (!await clock.Comes(() => model.Rides > rides, Patience, token) && await server.Ask<AskForElevator, ElevatorState>(new AskForElevator(), token) is { } state)
                model.Set(state);
        }
        finally
        {
            view.WatchAdsButton.Busy = false;
            view.SetAdsCooldownTimeLeft(model.AdvertisementCooldownReactive.Value);
        }
        // After each ride the lift rests, also if it has come no higher than before. On some servers it needs no rest.
        var hasRidden = model.CurrentLevel > level || model.AdvertisementCooldownReactive.Value > 0;
        if (model.CurrentLevel < level || (hasRidden && model.CurrentLevel == level))
            // Another run has begun meanwhile, with all its floors still to come.
            view.SetupScene(model.LevelRewards, 0);
        if (!hasRidden)
        {
            signals.Fire(SystemMessageConfigurationSignal.Warning);
            return;
        }
        await view.UnlockLevel(model.CurrentLevel, sounds, clock, token);
        // A chest opens by itself.
        if (model.LevelRewards[model.CurrentLevel - 1].RewardType != RewardType.Chest && await rewards.Come(token))
            await rewards.Show(token);
    }
}

public sealed class EventElevatorRewardsPresenter(EventElevatorView view, EventElevatorRewardsAdsModel model, ActiveEvents events, ElevatorRewardsActionSource actions)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Head.Back.Clicked += () => actions.TrySetResult(ElevatorActions.Close);
        view.Head.Info.Clicked += () => actions.TrySetResult(ElevatorActions.Info);
        view.WatchAdsButton.Clicked += () => actions.TrySetResult(ElevatorActions.WatchAd);
        view.PurchaseButton.Clicked += () => actions.TrySetResult(ElevatorActions.Purchase);
        disposables.Add(model.AdvertisementCooldownReactive.Subscribe(view.SetAdsCooldownTimeLeft));
        disposables.Add(view.Head.Timer.Follow(events, EventTypeId.TheGrandHotel));
    }
}
