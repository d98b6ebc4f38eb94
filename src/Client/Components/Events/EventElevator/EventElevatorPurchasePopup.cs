using Components.Analytics;
using Components.Shop;

namespace Components.Events.Elevator;

public enum ElevatorPopupActions { Close = 0, Purchase = 1 }

public sealed class EventElevatorPurchasePopupActionSource : ScopedCompletionSource<ElevatorPopupActions>;

/// <summary>All floors at once: their prizes on shelves, those above the lift doubled.</summary>
[Scene(SceneNames.Event_Elevator_Purchase_Popup)]
public sealed class EventElevatorPurchasePopupScene() : PopupScene(936, 1254, up: -30)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 740, 116).Ribbon(Ramp.Coral, Captions.Elevator.Offer, 54);
        var pill = popup.Child("TimeLeft").Place(318, 96, 300, 58);
        var shelves = popup.Child("Shelves").Place(24, 178, 888, 800);
        var buy = popup.Child("Buy").Place(78, 1036, 780, 142).PrimaryButton(Captions.Lobby.Play, 72).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        var boy = popup.Child("Boy").Place(36, 1388, 184, 175);
        boy.Figure(Figures.ElevatorBoy.File, Figures.ElevatorBoy.Idle);
        var message = popup.Child("Message").Place(64, 1272, 808, 100);
        message.Bubble(Letters.Body.Sized(34), beak: 0.08f).Term(Captions.Elevator.Doubled);
        return new EventElevatorPurchasePopupInstaller(popup.Add(new PurchaseElevatorPopupView
        {
            Shelves = shelves,
            PurchaseButton = buy,
            Benefit = Badge.On(buy.Node, height: 58),
            CloseButton = popup.CloseButton().Sounding(),
            Timer = pill.Add(new TimerView(pill.TimerPill(36))),
            Message = message,
        }));
    }
}

public sealed class PurchaseElevatorPopupView : Component
{
    private const int PerShelf = 3;
    private const float ShelfStep = 270;

    public required Node Shelves { get; init; }
    public required PushButton PurchaseButton { get; init; }
    public required Badge Benefit { get; init; }
    public required PushButton CloseButton { get; init; }
    public required TimerView Timer { get; init; }
    public required Node Message { get; init; }

    /// <param name="level">Floors reached. A chest is there once, and not any more when the player has had it.</param>
    public void SetupRewards(IReadOnlyList<IReward> rewards, int level)
    {
        var left = rewards.Index().Where(floor => floor.Item.RewardType != RewardType.Chest || floor.Index > level).Select(floor => floor.Item).ToList();
        var shown = left.Index().Where(one => one.Item.RewardType != RewardType.Chest || one.Index >= level)
            .Select(one => (one.Item, IsDoubled: one.Item.RewardType != RewardType.Chest && one.Index >= level)).Reverse().ToList();
        Message.Active = shown.Any(one => one.IsDoubled);
        var shelves = shown.Chunk(PerShelf).ToList();
        Shelves.Scale = new Vector2(Math.Min(1, 3f / Math.Max(1, shelves.Count)));
        foreach (var (row, content) in shelves.Index())
        {
            var shelf = Shelves.Child($"Shelf{row + 1}").Place(0, row * ShelfStep, 888, 250).Add<PurchaseElevatorShelfView>();
            shelf.Setup(content);
        }
    }

    public void ShowPopupMessage() => Message.ScaleTo(1, 0.3).From(Vector2.Zero).Delay(0.3).Ease(Ease.OutBack);
}

/// <summary>A shelf of prizes, the best first.</summary>
public sealed class PurchaseElevatorShelfView : Component
{
    private const float Step = 280;

    public void Setup(IReadOnlyList<(IReward Reward, bool IsDoubled)> rewards)
    {
        foreach (var (index, (reward, isDoubled)) in rewards.Index())
            Node.Child("Reward").Centre(240, 230, (index - (rewards.Count - 1) / 2f) * Step, 10).Add<PurchaseScreenRewardView>().Setup(reward, isDoubled);
    }

    protected override void Joined()
    {
        Node.Child("Back").Place(16, 0, 856, 236).Panel(ElevatorPlates.Shelf);
        Node.Child("Board").Place(0, 222, 888, 28).Panel(ElevatorPlates.Board);
    }
}

public sealed class PurchaseScreenRewardView : Component
{
    public void Setup(IReward reward, bool isDoubled)
    {
        Node.Child("Light").Centre(220, 200, 0, 10).Panel(Plates.Glow).Alpha = 0.6f;
        Node.Child("Picture").Centre(150, 150, 0, 16).Add<RewardPicture>().Show(reward);
        var count = Node.Child("Count").Centre(140, 48, 0, -76);
        count.Panel(ElevatorPlates.Count);
        count.Child("Number").Fill(8, 0, 8, 2).Label($"x{reward.Value}", Letters.NumberOnDark.Sized(36));
        if (!isDoubled)
            return;
        var twice = Node.Child("Twice").Centre(72, 72, 78, 76);
        twice.Panel(ElevatorPlates.Twice);
        twice.Child("Number").Fill(4, 0, 4, 2).Label("x2", Letters.OnSign);
    }
}

/// <summary>The offer until it is declined or bought, and then until what was bought has been seen.</summary>
public sealed class EventElevatorPurchasePopupSequence(
    PurchaseElevatorPopupView view, EventElevatorRewardsAdsModel model, IBuyProductCommand buy, EventRewards rewards, IPlayerGlobalData player, IAnalyticEvents analytics)
    : PopupSequence<ElevatorPopupActions>, IEventElevatorPurchaseSequenceChain
{
    private bool _isBought;

    async Task<bool> ICommandAsync<bool>.Execute(CancellationToken token)
    {
        await Execute(token);
        return _isBought;
    }

    protected override Task Open(CancellationToken token)
    {
        analytics.AdEventPackOpen($"{player.PlayerId}", model.CurrentLevel);
        view.ShowPopupMessage();
        return Task.CompletedTask;
    }

    protected override async Task<bool> Handle(ElevatorPopupActions answer, CancellationToken token)
    {
        if (answer != ElevatorPopupActions.Purchase)
            return false;
        view.PurchaseButton.Busy = true;
        view.CloseButton.Interactable = false;
        try
        {
            _isBought = await buy.Execute(model.ProductId, token);
            if (!_isBought)
                return false;
            analytics.AdEventPackPurchase($"{player.PlayerId}", model.CurrentLevel, model.ProductId);
            if (await rewards.Come(token))
                await rewards.Show(token);
            return false;
        }
        finally
        {
            view.PurchaseButton.Busy = false;
            view.CloseButton.Interactable = true;
        }
    }
}

public sealed class EventElevatorPurchasePopupPresenter(
    PurchaseElevatorPopupView view, EventElevatorRewardsAdsModel model, StoreCatalogue catalogue, ActiveEvents events, EventElevatorPurchasePopupActionSource actions)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.SetupRewards(model.LevelRewards, model.CurrentLevel);
        var product = catalogue.Find(model.ProductId);
        view.PurchaseButton.Label.Plain = product?.PriceText ?? "...";
        view.PurchaseButton.Interactable = product != null;
        view.Benefit.Text = model.SavingIn(catalogue);
        view.CloseButton.Clicked += () => actions.TrySetResult(ElevatorPopupActions.Close);
        view.PurchaseButton.Clicked += () => actions.TrySetResult(ElevatorPopupActions.Purchase);
        disposables.Add(view.Timer.Follow(events, EventTypeId.TheGrandHotel));
    }
}

public sealed class EventElevatorPurchasePopupInstaller(PurchaseElevatorPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<EventElevatorPurchasePopupPresenter>().AsInterfaces();
        bind.Popup<IEventElevatorPurchaseSequenceChain, EventElevatorPurchasePopupSequence, EventElevatorPurchasePopupActionSource, ElevatorPopupActions>(closed: ElevatorPopupActions.Close);
    }
}
