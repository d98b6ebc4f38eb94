using GameLogic;
using GameUI.PlayerInfo;
using Status = GameUI.PlayerInfo.PlayerInfoContainerView.FriendButtonStatus;

namespace GameUI;

public sealed class OpponentInfoPopupPresenter(IntermediatePlayersInfo players, PlayerInfoContainerView view, IGameRoomDataReactive room, Signals signals) : DisposablePresenter, IInitialize
{
    private bool _requestSent;

    public void Initialize()
    {
        var opponent = players.OpponentReactive;
        disposables.Add(opponent.Name.Subscribe(name => view.SetPlayerName(name ?? "")));
        disposables.Add(opponent.IsFriend.Changes.CombineLatest(opponent.PlayerId.Changes, StatusOf).Subscribe(view.SetFriendButtonStatus));
        disposables.Add(opponent.Statistics.Cleared.Subscribe(_ =>
        {
            _requestSent = false;
            view.ResetStatistics();
            view.ResetView();
        }));
        disposables.Add(opponent.Statistics.Added.Subscribe(added => view.AddNewStatistic(added.Item)));
        view.ResetStatistics();
        opponent.Statistics.Sync((_, stat) => view.AddNewStatistic(stat));

        view.AddFriendButton.Clicked += () =>
        {
            _requestSent = true;
            signals.Fire<AddFriendPopupSignal>();
        };
        // Alone at the table something else stands there.
        disposables.Add(room.GameMode.Subscribe(mode => view.OpenButton.Node.Active = mode == GameMode.Duel));
        view.OpenButton.Clicked += view.Toggle;
        view.CloseButton.Clicked += view.Toggle;
    }

    /// <summary>Players run by the server have no id, and can't become friends.</summary>
    private Status StatusOf(bool isFriend, int playerId) => (isFriend, playerId) switch
    {
        (_, <= 0) => Status.Disabled,
        (true, _) => _requestSent ? Status.Pending : Status.Friend,
        _ => Status.Default,
    };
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
