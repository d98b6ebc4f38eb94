using Components.Lobby;

namespace Components.FreeRewardPopup;

/// <summary>The power die that comes back every few hours. It is taken in the shop.</summary>
public sealed class FreeDieButtonInstaller(LobbyFreeItemView view) : Installer
{
    public override void Install(Bindings bind) => bind.Single<FreeDicePresenter>().AsInterfaces().With(view);
}

public sealed class FreeDicePresenter(LobbyFreeItemView view, IReactivePlayerGlobalData player, Signals signals) : DisposablePresenter, IInitialize
{
    private readonly ShopSignal _shop = new();
    private readonly SetShopFocusCategorySignal _focus = new() { FocusCategory = "shop/power_dice" };

    public void Initialize()
    {
        disposables.Add(player.IsFreePowerDiceTimerRunning.Subscribe(isRunning =>
        {
            if (isRunning)
                view.ActivateWithTimer(player.TimeToNextFreePowerDice.Value);
            else
                view.ActivateReady();
        }));
        disposables.Add(player.TimeToNextFreePowerDice.Subscribe(view.SetTimer));
        view.Button.Clicked += () =>
        {
            signals.Fire(SetShopSectionSignal.ShopSection);
            signals.Fire(_focus);
            signals.Fire(_shop);
        };
    }
}

/// <summary>Lets the time until the next free power die be counted down.</summary>
public sealed class FreePowerDieTimerBind(IPlayerGlobalData player, IReactivePlayerGlobalData reactivePlayer) : ICountdownClient
{
    public int TimeLeft { get => player.TimeToNextFreePowerDice; set => player.TimeToNextFreePowerDice = value; }
    public Live<bool> IsRunning => reactivePlayer.IsFreePowerDiceTimerRunning;
}
