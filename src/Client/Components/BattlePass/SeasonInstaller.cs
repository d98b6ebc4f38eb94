using Components.BattlePass;
using Components.Lobby;

namespace Components.BattlePass
{
    /// <summary>The season as the lobby, its own screen and their popups share it.</summary>
    public sealed class BattlePassCommonInstaller : Installer
    {
        public override void Install(Bindings bind)
        {
            bind.Single<BattlePass>();
            bind.Single<BattlePassAutoshowData>();
            bind.Single<BattlePassResourceProvider>().AsAll();
            bind.Signal<BattlePassInfoUpdatedSignal>().Quiet();
            bind.Hears<HandleBattlePassSetupCommand>();
            bind.Hears<HandleBattlePassInfoCommand>();
            bind.Single<MoveToBattlePassScreenCommand>();
            bind.Single<ShowBattlePassOfferWithTransitionCommand>();
            bind.Signal<OpenBattlePassSignal>().RunsInLobby<MoveToBattlePassScreenCommand>();
            bind.Single<AutoshowBattlePassByCooldownEventAction>().AsInterfaces();
        }
    }
}

namespace Core
{
    public sealed partial class RootScene
    {
        partial void InstallSeason(Bindings bind) => bind.Install<BattlePassCommonInstaller>();
    }
}
