using Components.Common;
using Components.ShopRewards;

namespace Components.Lobby;

public sealed class LobbyTopBarPresenter(
    MenuTopPanelView view,
    LobbyTopBar model,
    IReactivePlayerGlobalData player,
    UnifiedRewardsResponsesStackModel rewards,
    ApplicationState applicationState,
    Signals signals)
    : DisposablePresenter, IInitialize
{
    private readonly SettingsSignal _settings = new();
    private readonly ShopSignal _shop = new();

    public void Initialize()
    {
        disposables.Add(model.Type.Subscribe(type => view.BarType = type));
        disposables.Add(model.BackVisible.Subscribe(view.SetButtonBackActive));
        disposables.Add(model.SettingsVisible.Subscribe(view.SetButtonSettingsActive));

        view.ButtonSettings.Clicked += OpenSettings;
        view.ButtonBack.Clicked += () => signals.Fire(HardwareBackPressSignal.Instance);
        view.Chips.Clicked += () => OpenShop(SetShopSectionSignal.ShopSection);
        view.Dices.Clicked += () => OpenShop(SetShopSectionSignal.ShopSection);
        view.Gold.Clicked += () => OpenShop(SetShopSectionSignal.BankSection);

        // What a popup brings is counted when it is gone.
        disposables.Add(rewards.AreUnseen.Subscribe(_ => HoldBalances()));
        disposables.Add(BlurredBackground.Count.Subscribe(_ => HoldBalances()));
        disposables.Add(player.ChipsBalance.Subscribe(chips => view.ChipsCount = chips));
        disposables.Add(player.PowerDiceBalance.Subscribe(dice => view.DicesCount = dice));
        disposables.Add(player.GoldBalance.Subscribe(gold => view.GoldCount = gold));
    }

    private void HoldBalances() => view.AreBalancesHeld = rewards.AreUnseen.Value || BlurredBackground.Count.Value > 0;

    private void OpenSettings()
    {
        if (!applicationState.LobbyInputBlocked && !applicationState.IsTutorialRunning)
            signals.Fire(_settings);
    }

    private void OpenShop(SetShopSectionSignal section)
    {
        signals.Fire(section);
        signals.Fire(_shop);
    }
}
