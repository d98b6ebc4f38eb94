using Components.Chat;
using Components.GameVsFriend;
using Components.InviteFriends;
using GameLogic;
using GameLogic.Commands;

namespace Components.GameVsFriend
{
    /// <summary>Challenges between friends, both ways. A player can be invited wherever he is.</summary>
    public sealed class SharedGameVsFriendModelInstaller : Installer
    {
        public override void Install(Bindings bind)
        {
            bind.Single<InvitationChain>();
            bind.Signal<InviteFriendToPlaySignal>().Runs<InvitationChain>();
            bind.Hears<LeaveRoomCommand>();
            // Before all screens, since the box lies over them.
            bind.On<HardwareBackPressSignal>().Unhandled().Calls<InvitationChain>((chain, press) => press.DidHandle = chain.Leave());

            // Asked for at the table and on the result alike.
            bind.Single<RequestFriendCommand>();
            bind.Signal<AddFriendSignal>().Runs<RequestFriendCommand>();

            bind.Single<GameVsFriendJoining>();
            bind.Single<InvitationDispatcher>();
            bind.Single<AcceptInvitationCommand>();
            bind.Single<JoinRoomByInviteCommand>();
            bind.Single<PushNotificationsController>().AsInterfaces();
            bind.Signal<InvitationToPlayReceivedSignal>().Calls<InvitationDispatcher>((dispatcher, signal) => dispatcher.OnReceivedInvitation(signal));
            bind.On<SceneActivatedSignal>().About(SceneNames.Lobby_Main).Calls<InvitationDispatcher>((dispatcher, _) => dispatcher.OnEnterLobby());
            bind.On<JoinVsFriendRoomSignal>().Runs<JoinRoomByInviteCommand>();
        }
    }
}

namespace Core
{
    public sealed partial class RootScene
    {
        partial void InstallFriends(Bindings bind)
        {
            bind.Install<SharedGameVsFriendModelInstaller>();
            bind.Install<AppServicesInstaller>();
            bind.Install<ChatSharedModelInstaller>();
        }
    }
}
