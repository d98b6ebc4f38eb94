using GameLogic;

namespace GameUI;

/// <summary>Lets everything around the desk follow the match and its room.</summary>
public sealed class GameInfoPanelsPresenter(
    GameModel model,
    GameInfoPanels view,
    ScorePresenter.Factory scores,
    ProfilePresenter.Factory profiles,
    LocalPlayer localPlayer,
    Player opponent,
    IGameRoomDataReactive roomReactive,
    IGameRoomData room,
    IDuelChestsInfoModel duelChests,
    ISoundPlayer sounds,
    Signals signalBus) : DisposablePresenter(signalBus), IInitialize
{
    public void Initialize()
    {
        Follow(localPlayer, view.LocalPlayerScoreboard, view.LocalPlayerProfile);
        Follow(opponent, view.OpponentPlayerScoreboard, view.OpponentPlayerProfile);

        disposables.Add(duelChests.OnChestUpdate.Subscribe(UpdateChestInfo));
        // It covers the desk, where the dice of this throw will lie.
        signalBus!.On<RandomRollSignal>(_ => view.DuelChest.HideList());
        disposables.Add(roomReactive.GameMode.Subscribe(UpdateGameMode));
        disposables.Add(roomReactive.Bet.Subscribe(UpdateBet));
        disposables.Add(roomReactive.BetCurrency.Subscribe(view.BetCurrencyView.SetType));
        disposables.Add(roomReactive.Prize.Subscribe(UpdatePrize));
        disposables.Add(roomReactive.Goal.Subscribe(goal => view.RiskGoal = goal));
        disposables.Add(model.ActivePlayerNumberReactive.Subscribe(_ => view.IsOpponentsTime = model.IsPlayerActive(opponent)));
        disposables.Add(model.TurnTimerReactive.Subscribe(UpdateTimer));
        disposables.Add(((IReactivePlayer)localPlayer).TournamentRank.Subscribe(rank => view.TournamentRank = rank));
    }

    private void Follow(Player player, ScoreView scoreView, ProfileView profileView)
    {
        var score = scores(player.ScoreboardReactive, scoreView);
        var profile = profiles(player, player, profileView);
        disposables.Add(score);
        disposables.Add(profile);
        score.Initialize();
        profile.Initialize();
    }

    private void UpdateChestInfo(DuelChestUpdateData info) => view.DuelChest.UpdateProgress(info);

    private void UpdateGameMode(GameMode mode)
    {
        view.CombinationsShown = view.RiskGameInfoShown = mode == GameMode.Risk;
        view.SecondScoreboardShown = view.DuelGameInfoShown = mode == GameMode.Duel;
        view.TournamentTableShown = view.TournamentGameInfoShown = mode == GameMode.Tournament;
        // Nobody sits there when one plays alone, and a risk match has no clock.
        view.OpponentPlayerProfile.IsShown = mode == GameMode.Duel;
        view.LocalPlayerProfile.TimeExists = mode != GameMode.Risk;
    }

    private void UpdateBet(int bet) => view.RiskBet = view.DuelBet = view.TournamentBet = bet;

    private void UpdatePrize(int prize) => view.RiskPrize = view.DuelPrize = prize;

    private void Glow()
    {
        if (room.GameMode == GameMode.Tournament)
            view.PlayTournamentTimerGlowing();
        else
            view.PlayDuelTimerGlowing();
    }

    private void UpdateTimer(int seconds)
    {
        view.DuelTimer = view.TournamentTimer = seconds;
        var isEnding = seconds is > 0 and <= ProfileView.LastSeconds && model.IsTimerRunning && model.IsLocalPlayerActive();
        if (isEnding)
            sounds.Play(Sounds.LastSeconds);
        if (isEnding || seconds == room.ActionTimeout)
            Glow();
    }
}
