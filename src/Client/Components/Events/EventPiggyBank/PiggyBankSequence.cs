using Components.Shop;
using Protocol.Lobby;

namespace Components.Events.PiggyBank;

public enum PiggyBankActions { Close = 0, Purchase = 1, Info = 2 }

public sealed class EventPiggyBankActionSource : ScopedCompletionSource<PiggyBankActions>;

/// <summary>The piggy bank from its opening until it is closed, or broken.</summary>
public sealed class PiggyBankSequence(
    PiggyBankPopupView view,
    ServerTalk server,
    StoreCatalogue catalogue,
    IBuyProductCommand buy,
    EventRewards rewards,
    EventInfo<IEventPiggyBankInfoSequence> info,
    ISoundPlayer sounds,
    Clock clock) : EventScreenSequence<PiggyBankActions>, IEventPiggyBankSequenceChain
{
    private PiggyBankState? _state;

    protected override async Task<bool> Prepare(CancellationToken token)
    {
        _state = await server.Ask<AskForPiggyBank, PiggyBankState>(new AskForPiggyBank(), token);
        if (_state != null)
            view.Setup(_state, catalogue.Find(_state.ProductId)?.PriceText);
        return _state != null;
    }

    protected override async Task Opened(CancellationToken token)
    {
        await info.ShowOnce(token);
        view.Fill();
    }

    protected override async Task<EventStep> Handle(PiggyBankActions action, CancellationToken token)
    {
        switch (action)
        {
            case PiggyBankActions.Info:
                await info.Show(token);
                return EventStep.Stay;
            case PiggyBankActions.Purchase:
                return await Purchase(token) ? EventStep.Leave : EventStep.Stay;
            default:
                return EventStep.Leave;
        }
    }

    /// <returns>Whether it was bought. What was in it comes sooner or later, whatever happens here.</returns>
    private async Task<bool> Purchase(CancellationToken token)
    {
        using var held = rewards.Hold();
        view.PurchaseButton.Busy = true;
        view.InfoButton.Interactable = false;
        try
        {
            if (!await buy.Execute(_state!.ProductId, token))
                return false;
            if (await rewards.Come(token))
            {
                await view.Break(sounds, clock, token);
                await rewards.Show(token);
            }
            return true;
        }
        finally
        {
            view.PurchaseButton.Busy = false;
            view.InfoButton.Interactable = true;
        }
    }
}

public sealed class EventPiggyBankPresenter(PiggyBankPopupView view, ActiveEvents events, EventPiggyBankActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actions.TrySetResult(PiggyBankActions.Close);
        view.PurchaseButton.Clicked += () => actions.TrySetResult(PiggyBankActions.Purchase);
        view.InfoButton.Clicked += () => actions.TrySetResult(PiggyBankActions.Info);
        if (events.Find(EventTypeId.PiggyBank) is not { } piggyBank)
            return;
        disposables.Add(piggyBank.TimeRemainingReactive.Subscribe(seconds => view.Timer.Value = TimeSpan.FromSeconds(events.Events.Contains(piggyBank) ? seconds : 0)));
        disposables.Add(events.Events.Removed.Where(removed => removed.Item == piggyBank).Subscribe(_ => view.Timer.Value = TimeSpan.Zero));
    }
}
