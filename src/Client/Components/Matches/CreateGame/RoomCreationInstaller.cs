using Components.WaitingMatch;

namespace Components.CreateGame;

/// <summary>The tables, and the way from a chosen one into a room. It works while its scene is loaded, shown or not.</summary>
public sealed class RoomCreationInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<DuelGameModel>();
        bind.Single<RiskGameModel>();
        bind.Single<UpdateDuelRewardsForTableCommand>();
        bind.Single<UpdateRiskRewardsForTableCommand>();
        bind.Single<HandleDuelSetupCommand>();
        bind.Single<HandleRiskSetupCommand>();

        bind.Single<CreateDuelRoomCommand>();
        bind.Single<CreateRiskRoomCommand>();
        bind.Single<CreateRoomForFriendCommand>();
        bind.On<CreateOrJoinRandomRoomSignal>().When(signal => signal.RoomType == StartCreatingRoomSignal.Type.Duel)
            .Calls<CreateDuelRoomCommand>((command, signal) =>
            {
                command.IsCreating = signal.Create;
                command.Run();
            });
        // Nobody waits at a risk table, so there is always a new one.
        bind.On<CreateOrJoinRandomRoomSignal>().When(signal => signal.RoomType == StartCreatingRoomSignal.Type.Risk).Runs<CreateRiskRoomCommand>();
        bind.On<CreateVsFriendRoomSignal>().Runs<CreateRoomForFriendCommand>();

        bind.Single<SetupQuickDuelSettingsCommand>();
        bind.Single<SetupQuickDuelChain>();
        bind.On<SetupQuickDuelSettingsSignal>().Runs<SetupQuickDuelChain>();
        bind.Single<ChooseTableOfRoomCommand>();
        bind.On<ChooseTableOfRoomSignal>().Runs<ChooseTableOfRoomCommand>();
        bind.Single<MoveToGameSearchCommand>();
        bind.On<JoinedRoomSignal>().Runs<MoveToGameSearchCommand>();
    }
}
