using Components.Chest;
using Components.ChestPopups;
using Components.Collection;

namespace Components.Chest
{
    /// <summary>The chests as lobby, popups, shop and the opening scene share them.</summary>
    public sealed class ChestsInstaller : Installer
    {
        public override void Install(Bindings bind)
        {
            bind.Single<ChestSettings>();
            bind.Single<ChestPopupModel>();
            bind.Single<ChestOpeningModel>();
            bind.Single<OpenChestCommand>();
            bind.Single<OpenFreeChestCommand>();
            bind.Single<MoveToChestOpeningCommand>();
            bind.Single<TellWhyChestStaysClosedCommand>();
            bind.Single<OpenChestInfoCommand>();
            bind.Hears<HandleChestSettingsCommand>();
            bind.Hears<HandleChestActivationCommand>();
            bind.Hears<HandleOpenChestCommand>();
            bind.Hears<HandleOpenPaidChestCommand>();
            bind.Hears<HandleOpenFreeChestCommand>();
            bind.On<PlayerLeftSignal>().Calls<ChestOpeningModel>((opening, _) => opening.Clear());

            // It lies over any screen and popup, so it hears of the key before them.
            bind.On<HardwareBackPressSignal>().Unhandled().Calls<ChestOpeningModel>((opening, press) => press.DidHandle = opening.PressBack?.Invoke() == true);
        }
    }
}

namespace Core
{
    public sealed partial class RootScene
    {
        partial void InstallChests(Bindings bind)
        {
            bind.Install<ChestsInstaller>();
            bind.Install<SharedCollectionInstaller>();
        }
    }
}
