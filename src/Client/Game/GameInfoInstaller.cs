using GameLogic;
using GameUI;

namespace Game;

/// <summary>What tells at the table of the players and of how the match stands.</summary>
public sealed class GameInfoInstaller(GameInfoPanels panels) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(panels);
        bind.Instance(panels.Leaderboard);
        bind.Instance<IDuelChestProgressView>(panels.DuelChest);
        bind.Instance(new ScorePresenter.Settings(DobrixColor: Ink.LostOnDark));
        bind.Factory<ScorePresenter.Factory>(c => (board, view) => c.Make<ScorePresenter>(board, view));
        bind.Factory<ProfilePresenter.Factory>(c => (player, reactivePlayer, view) => c.Make<ProfilePresenter>(player, reactivePlayer, view));
        bind.Single<GameInfoPanelsPresenter>().AsInterfaces();
        bind.Single<TournamentLeaderboardPresenter>().AsInterfaces();

        bind.Single<CloseTableLayerCommand>().With(bind.SceneName);
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<CloseTableLayerCommand>((command, press) => command.Run(press));
    }
}
