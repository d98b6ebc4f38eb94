using GameLogic;

namespace GameUI;

/// <summary>Shows one player at the table, from his picture to the seconds he has left.</summary>
public sealed class ProfilePresenter(
    GameModel model,
    IPlayer player,
    IReactivePlayer reactivePlayer,
    ProfileView view,
    IAvatarLoader avatarLoader,
    ILeagueViewConfigsProvider leagues) : DisposablePresenter
{
    public delegate ProfilePresenter Factory(IPlayer player, IReactivePlayer reactivePlayer, ProfileView view);

    public void Initialize()
    {
        disposables.Add(model.ActivePlayerNumberReactive.Subscribe(_ => SetAvatarFrameActivity()));
        disposables.Add(reactivePlayer.IsConnected.Subscribe(isConnected => view.IsDisconnected = !isConnected));
        disposables.Add(reactivePlayer.AvatarUrl.Subscribe(address => avatarLoader.Load(address, view.Avatar, model.IsLocalPlayer(player), BuiltInAvatar.Round)));
        // What players call themselves is no text of ours: it carries no tags.
        disposables.Add(reactivePlayer.Username.Subscribe(name => view.Username.Plain = name ?? ""));
        disposables.Add(reactivePlayer.Balance.Subscribe(balance => view.Balance.Number(balance)));
        disposables.Add(reactivePlayer.LeagueId.Subscribe(league => view.SetLeague(leagues.GetConfig(league)?.Frame)));
        disposables.Add(reactivePlayer.LeagueRank.Subscribe(view.SetLeagueRank));
        disposables.Add(model.TurnTimerReactive.Subscribe(_ => UpdateTimer()));
    }

    private void SetAvatarFrameActivity()
    {
        view.IsActive = model.IsPlayerActive(player);
        // The clock was set before the turn was handed over.
        UpdateTimer();
    }

    private void UpdateTimer() => view.SetTimer(model.TurnTimer);
}
