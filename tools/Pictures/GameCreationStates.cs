using Components.Chest;
using Components.Common;
using Components.CreateGame;
using Core;

namespace Pictures;

/// <summary>The choice of a table, as players of different levels see it.</summary>
internal static class GameCreationStates
{
    public static readonly SceneStates States = new(SceneNames.SelectGameScene,
        ("duel", studio => Enter(studio)),
        ("duel-after-loss", studio => Enter(studio, hasLost: true)),
        ("duel-beginner", studio => Enter(studio, level: 1, league: 0, stars: 0, chips: 3000)),
        ("duel-locked", studio =>
        {
            Enter(studio);
            MovesTo(studio, SelectedGameType.Duel, 6);
        }),
        ("duel-practice", studio =>
        {
            Enter(studio);
            MovesTo(studio, SelectedGameType.Duel, 0);
        }),
        ("duel-chests", studio =>
        {
            Enter(studio);
            studio.Press(SceneNames.SelectGameScene, "[Table] Duel : 2500/Info");
            studio.Passes(1);
        }),
        ("duel-no-room-for-chest", studio =>
        {
            Enter(studio);
            studio.Run(() => studio.Get<LobbyChestsModel>().Won = 4);
            studio.Press(SceneNames.SelectGameScene, "[Table] Duel : 2500/Info");
            studio.Passes(1);
        }),
        ("duel-legend", studio => Enter(studio, level: 70, league: 7, stars: 4, chips: 2_500_000)),
        ("risk", studio => Enter(studio, tab: SelectedGameType.Risk)),
        ("risk-power-dice", studio =>
        {
            Enter(studio, tab: SelectedGameType.Risk);
            studio.Fire(SceneNames.SelectGameScene, new SelectMultiplierSignal(3));
            studio.Fire(SceneNames.SelectGameScene, new SwitchPowerDiceSignal(PowerDiceSwitchType.On));
            studio.Passes(0.5);
        }),
        ("risk-beginner", studio => Enter(studio, tab: SelectedGameType.Risk, level: 1, league: 0, stars: 0, chips: 3000)),
        ("rules", studio =>
        {
            Enter(studio);
            studio.Fire(SceneNames.SelectGameScene, new SetGameModeRulesSignal());
            studio.Passes(1);
        }));

    public static readonly SceneStates Modes = new(SceneNames.GameModeSelection,
        ("all", studio => Choose(studio, level: 15, league: 3, stars: 7)),
        ("legend", studio => Choose(studio, level: 70, league: 7, stars: 4)),
        ("beginner", studio => Choose(studio, level: 2, league: 0, stars: 0)));

    public static readonly SceneStates News = new(SceneNames.RedesignPopup, ("news", studio =>
    {
        Enter(studio);
        studio.Opens(SceneNames.RedesignPopup);
    }));

    private static void Enter(
        Studio studio, SelectedGameType tab = SelectedGameType.Duel, int level = 15, int league = 3, int stars = 7, int chips = 128500, bool hasLost = false)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.Level, player.LeagueId, player.Stars, player.ChipsBalance, player.LastGameIsLost) = (level, league, stars, chips, hasLost);
            studio.Get<LadderSystem>().TimeLeft = 5 * 86400 + 12 * 3600 + 60;
        });
        studio.Run(() => studio.Get<SceneTransitionController>().MakeTransition(SceneNames.SelectGameScene, SceneNames.Lobby_Main));
        studio.Passes(3);
        studio.Fire(SceneNames.SelectGameScene, new SelectGameCreationTabSignal(tab));
        studio.Passes(1.5);
    }

    private static void Choose(Studio studio, int level, int league, int stars)
    {
        Enter(studio, level: level, league: league, stars: stars);
        studio.Run(() => studio.Get<SceneTransitionController>().MakeTransition(SceneNames.GameModeSelection, SceneNames.SelectGameScene));
        studio.Passes(2);
    }

    private static void MovesTo(Studio studio, SelectedGameType game, int table)
    {
        studio.Run(() =>
        {
            var screen = studio.Get<GameCreationScreen>(SceneNames.SelectGameScene);
            (game == SelectedGameType.Duel ? screen.DuelTables : screen.RiskTables).SetAtIndex(table);
        });
        studio.Passes(0.5);
    }
}
