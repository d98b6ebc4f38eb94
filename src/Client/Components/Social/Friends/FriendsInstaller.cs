using Components.Lobby;

namespace Components.Friends;

public sealed class FriendsInstaller(FriendsScreen view, FriendsData data, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Instance(data);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<FriendsPresenter>().AsInterfaces();
        bind.Single<GetUserFriendsCommand>();
        bind.Single<ImportFriendsCommand>();
        bind.Single<MarkAsReadFriendRequestCommand>();
        bind.Single<LoadMoreItemsCommand>();

        bind.On<SceneActivatedSignal>().Here().Runs<GetUserFriendsCommand>();
        bind.Hears<HandleFriendsChangedCommand>();
        bind.On<GotUserFriendsSignal>().Calls<ImportFriendsCommand>((command, signal) => command.Run(signal.friends));

        bind.Single<AcceptRequestCommand>();
        bind.Single<AddFriendCommand>();
        bind.Single<ShowSystemMessageRemoveFriendCommand>();
        bind.Single<RemoveFriendCommand>();
        bind.Single<ChallengeCommand>();
        bind.Signal<AcceptRequestSignal>().Calls<AcceptRequestCommand>((command, signal) => command.Run(signal));
        bind.Signal<AddOpponentAsFriendSignal>().Calls<AddFriendCommand>((command, signal) => command.Run(signal));
        bind.Signal<AskAboutRemovalSignal>().Calls<ShowSystemMessageRemoveFriendCommand>((command, signal) => command.Run(signal));
        bind.On<RemoveFriendSignal>().Runs<RemoveFriendCommand>();
        bind.Signal<ChallengeSignal>().Calls<ChallengeCommand>((command, signal) => command.Run(signal));
        bind.Signal<ShowInviteFriendsPopupSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Popup_InviteFriends));

        bind.Single<LeaveFriendsCommand>();
        bind.On<HardwareBackPressSignal>().Closes<LeaveFriendsCommand>();
    }
}
