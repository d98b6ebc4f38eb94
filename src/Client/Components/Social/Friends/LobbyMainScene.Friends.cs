using Components.Friends;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleFriends(Node place) =>
        Settle(new FriendsButtonInstaller(place.Add(new LobbySideButton(Ramp.Blue, Art.Friends.All, Captions.Friends.Title))));

    /// <summary>The way to the friends' screen, with the number of those who want to be one.</summary>
    private sealed class FriendsButtonInstaller(LobbySideButton button) : Installer
    {
        public override void Install(Bindings bind)
        {
            bind.Single<FriendsButtonPresenter>().AsInterfaces().With(button);
            bind.Single<MoveToFriendsHubCommand>();
            bind.Signal<FriendsSignal>().RunsInLobby<MoveToFriendsHubCommand>();
        }
    }
}

public sealed class FriendsButtonPresenter(LobbySideButton button, BadgesInfo badges, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        button.Button.Clicked += signals.Fire<FriendsSignal>;
        disposables.Add(badges.FriendshipBadge.Subscribe(count => button.Badge.Count = count));
    }
}

public sealed class MoveToFriendsHubCommand(SceneTransitionController scenes, Signals signals) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    public override ExecutionResult Execute()
    {
        signals.Fire(ConfigTopBarSignal.OnlyBack);
        signals.Fire(ChangeLobbyBlurSignal.Blur);
        signals.Fire(SetBottomBarSignal.Friends);
        signals.Fire(SetTopBarSignal.SubMain);
        scenes.MakeTransition(SceneNames.Friends, SceneNames.Lobby_Main);
        return ExecutionResult.Success;
    }
}
