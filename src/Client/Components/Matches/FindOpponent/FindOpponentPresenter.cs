namespace Components.FindOpponent;

/// <summary>Both players have seen what they play for.</summary>
public sealed class MoveToGameSceneSignal;

public sealed class FindOpponentPresenter(FindOpponentView view, IReactiveSearchModel model, ReadySetter ready, IAvatarLoader avatarLoader, Signals signalBus) : IInitialize
{
    public void Initialize()
    {
        Show(model.LocalPlayer, view.LocalPlayer);
        Show(model.Opponent, view.Opponent);
        model.Prize.Subscribe(prize => view.Prize = prize);
        model.State.Subscribe(state => view.State = state);
        model.CanLeave.Subscribe(canLeave => view.IsLeaveButtonVisible = canLeave);
        view.LastAnimationComplete += signalBus.Fire<MoveToGameSceneSignal>;
        view.Hurried += ready.HurryUp;
        view.LeaveClicked += () => signalBus.Fire(HardwareBackPressSignal.Instance);
    }

    private void Show(IReactiveIntermediatePlayerInfo player, AvatarView playerView)
    {
        player.Name.Subscribe(name => playerView.Username = name ?? "");
        player.AvatarUrl.Subscribe(url => avatarLoader.Load(url, avatar =>
        {
            // By now somebody else may sit there.
            if (player.AvatarUrl.Value == url)
                playerView.Avatar = avatar;
        }, savePersistently: false, BuiltInAvatar.Round));
        player.LeagueId.Subscribe(playerView.SetLeague);
        player.Rank.Subscribe(playerView.SetRank);
        player.CupPreviewAddress.Subscribe(address => playerView.CupPreview = address);
        player.DiceName.Subscribe(dice => playerView.Dice = dice);
    }
}
