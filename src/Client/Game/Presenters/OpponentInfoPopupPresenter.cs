using GameLogic;
using GameUI.PlayerInfo;
using Status = GameUI.PlayerInfo.PlayerInfoContainerView.FriendButtonStatus;

namespace GameUI;

public sealed class OpponentInfoPopupPresenter(IntermediatePlayersInfo players, PlayerInfoContainerView view, IGameRoomDataReactive room, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var opponent = players.OpponentReactive;
        disposables.Add(opponent.Name.Subscribe(name => view.SetPlayerName(name ?? "")));
        disposables.Add(opponent.IsFriend.Changes.CombineLatest(opponent.IsAsked.Changes, opponent.PlayerId.Changes, StatusOf).Subscribe(view.SetFriendButtonStatus));
        disposables.Add(opponent.Statistics.Cleared.Subscribe(_ =>
        {
            view.ResetStatistics();
            view.ResetView();
        }));
        disposables.Add(opponent.Statistics.Added.Subscribe(added => view.AddNewStatistic(added.Item)));
        view.ResetStatistics();
        opponent.Statistics.Sync((_, stat) => view.AddNewStatistic(stat));

        view.AddFriendButton.Clicked += signals.Fire<AddFriendPopupSignal>;
        // Alone at the table something else stands there.
        disposables.Add(room.GameMode.Subscribe(mode => view.OpenButton.Node.Active = mode == GameMode.Duel));
        view.OpenButton.Clicked += view.Toggle;
        view.CloseButton.Clicked += view.Toggle;
    }

    /// <summary>Players run by the server have no id, and can't become friends.</summary>
    private static Status StatusOf(bool isFriend, bool isAsked, int playerId) =>
        playerId <= 0 ? Status.Disabled
        : !isFriend ? Status.Default
        : isAsked ? Status.Pending
        : Status.Friend;
}

public sealed class OpponentInfoInstaller(PlayerInfoContainerView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<OpponentInfoPopupPresenter>().AsInterfaces();
        bind.On<SceneDeactivatedSignal>().Here().Calls<PlayerInfoContainerView>((info, _) => info.ResetView());
        bind.On<HardwareBackPressSignal>().Unhandled().Calls((container, press) =>
        {
            // What lies above hears it instead.
            if (!view.IsShown || !container.Get<Input>().CanReach(view.CloseButton.Node))
                return;
            press.DidHandle = true;
            view.Toggle();
        });
    }
}
