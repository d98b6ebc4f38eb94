using GameLogic;

namespace Components.AddFriendPopup;

/// <summary>Asks whether the opponent shall be asked for friendship, during the match or after it.</summary>
[Scene(SceneNames.AddFriendPopup)]
public sealed class AddFriendPopupScene() : PopupScene(820, 850)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 616, 112).Ribbon(Ramp.Purple, Captions.AddFriend.Title, 48);
        return new AddFriendPopupInstaller(new AddFriendConfirmationPopupView(
            popup.Child("Avatar").Fasten(Anchors.Top, 0, -250, 290, 290).Add<AvatarWithFrameView>(),
            popup.Child("Name").Fasten(Anchors.Top, 0, -444, 720, 76).Label("", Letters.Heading),
            popup.Child("Yes").Place(60, 514, 700, 136).PrimaryButton(Captions.AddFriend.Yes, 60).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            popup.Child("No").Place(170, 682, 480, 92).PushButton(Ramp.Cream, Captions.AddFriend.No, 40).Sounding()));
    }
}

public sealed record AddFriendConfirmationPopupView(AvatarWithFrameView Avatar, Label PlayerNameLabel, PushButton YesButton, PushButton NoButton);

public sealed class AddFriendPopupActionSource : ScopedCompletionSource<AddFriendPopupActionSource.Action>
{
    public enum Action { Confirm = 0, Decline = 1 }
}

public sealed class AddFriendSequence(Signals signals) : PopupSequence<AddFriendPopupActionSource.Action>
{
    protected override Task<bool> Handle(AddFriendPopupActionSource.Action answer, CancellationToken token)
    {
        if (answer == AddFriendPopupActionSource.Action.Confirm)
            signals.Fire<AddFriendSignal>();
        return Task.FromResult(false);
    }
}

public sealed class AddFriendPopupPresenter(AddFriendConfirmationPopupView view, IntermediatePlayersInfo players, AddFriendPopupActionSource actionSource) : IInitialize
{
    public void Initialize()
    {
        view.YesButton.Clicked += () => actionSource.TrySetResult(AddFriendPopupActionSource.Action.Confirm);
        view.NoButton.Clicked += () => actionSource.TrySetResult(AddFriendPopupActionSource.Action.Decline);
        var opponent = players.Opponent;
        view.Avatar.SetAvatar(opponent.AvatarUrl);
        view.Avatar.SetLeague(opponent.LeagueId);
        view.Avatar.SetLeagueRank(opponent.Rank);
        view.PlayerNameLabel.Plain = opponent.Name ?? "";
    }
}

public sealed class AddFriendPopupInstaller(AddFriendConfirmationPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<AddFriendPopupPresenter>().AsInterfaces();
        bind.Popup<AddFriendSequence, AddFriendPopupActionSource, AddFriendPopupActionSource.Action>(closed: AddFriendPopupActionSource.Action.Decline);
    }
}
