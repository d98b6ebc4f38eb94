using Components.Chest;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleChests(Node place) => Settle(new ChestSlotsInstaller(place.Add<LobbyTopChestPanelView>()));
    partial void SettleGiftChest(Node place) => Settle(new FreeChestInstaller(place.Add<FreeChestView>()));
}

public sealed class ChestSlotsInstaller(LobbyTopChestPanelView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<ChestSlotsPresenter>().AsInterfaces();
        bind.Single<ClickChestSlotCommand>();
        bind.Single<ActivateChestCommand>();
        bind.Single<ClickChestSlotChain>();
        bind.Single<ClickChestSlotActionRunner>();
        bind.Signal<ClickChestSlotSignal>().Calls<ClickChestSlotActionRunner>((runner, signal) => runner.Run(signal));
    }
}

public sealed class FreeChestInstaller(FreeChestView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<FreeChestPresenter>().AsInterfaces();
        bind.Signal<OpenFreeChestSignal>().RunsInLobby<OpenFreeChestCommand>();
    }
}
