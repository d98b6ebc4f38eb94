using Components.Chest;

namespace Components.ChestPopups;

public sealed class ChestPopupPresenter(ChestPopupModel model, LobbyChestsModel chests, ChestPopupRewarded view, Signals signals) : DisposablePresenter, IInitialize
{
    private IDisposable? _timer;

    public void Initialize()
    {
        view.CloseButton.Clicked += () => signals.Fire<ClosePopupSignal>();
        view.OpenNowButton.Clicked += () => signals.Fire<OpenNowSignal>();
        view.SpeedUpButton.Clicked += () => signals.Fire<SpeedUpSignal>();
        view.BuyButton.Clicked += () => signals.Fire<ClickBuyChestSignal>();
        disposables.Add(model.Name.Subscribe(name => view.SetChest(name)));
        disposables.Add(model.ChipsRewardRange.Subscribe(text => view.SetReward(RewardType.Chips, text)));
        disposables.Add(model.PowerDiceRewardRange.Subscribe(text => view.SetReward(RewardType.PowerDice, text)));
        disposables.Add(model.PartsRewardRange.Subscribe(text => view.SetReward(RewardType.Cards, text)));
        disposables.Add(model.SpeedUpAbility.Subscribe(able => view.SpeedUpButton.Interactable = able));
        disposables.Add(model.CostForUnlock.Subscribe(cost => view.CostForUnlock = cost));
        disposables.Add(model.GuaranteedParts.Subscribe(view.SetGuaranteedParts));
        disposables.Add(model.PaidForMoney.Subscribe(isSold => view.PaidForMoney = isSold));
        disposables.Add(model.PriceCurrencyFormat.Subscribe(price => view.BuyButton.Label.Plain = price));
        disposables.Add(model.IsRequesting.Subscribe(isRequesting => view.BuyButton.Busy = isRequesting));
    }

    /// <summary>The chest's clock runs on while one looks at it, and its price falls with it.</summary>
    public void Open()
    {
        Close();
        view.SetInteractionsBlocked(false);
        view.TimeLeft = 0;
        if (!model.PaidForMoney.Value && chests.CurrentSlot is { } slot)
            _timer = new CompositeDisposable(
                slot.TimeToUnlockReactive.Subscribe(seconds => view.TimeLeft = seconds),
                slot.CostForUnlock.Subscribe(cost => model.CostForUnlock.Value = cost));
    }

    public void Close()
    {
        _timer?.Dispose();
        view.ResetAdvertisementPopup();
    }
}
