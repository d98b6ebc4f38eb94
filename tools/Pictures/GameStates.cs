using Components.GameServices;
using Core;
using Engine;
using GameLogic;
using GameLogic.Commands;

namespace Pictures;

/// <summary>A duel in its tenth minute, at its telling moments. No server is asked: the model is written as its answers would write it.</summary>
internal static class GameStates
{
    public static readonly SceneStates States = new(SceneNames.Game,
        ("before-roll", studio => Sit(studio)),
        ("after-roll", studio => Roll(studio, "423151", wait: 4)),
        ("picked", Pick),
        ("keys", studio =>
        {
            Roll(studio, "423151", wait: 3);
            studio.Run(() => GameLoop.Current.Input.KeyDown(Key.D4));
            studio.Passes(1);
        }),
        ("practice", studio =>
        {
            Sit(studio);
            studio.Run(() => (studio.Get<IGameRoomData>().Bet, studio.Get<IGameRoomData>().Prize) = (0, 0));
            studio.Passes(1);
        }),
        ("opponents-turn", studio => Sit(studio, active: 2)),
        ("lost-roll", studio => Roll(studio, "2346", wait: 4, isLost: true)),
        ("third-lost-roll", studio =>
        {
            Sit(studio);
            studio.Run(() => Write(studio.Get<GameModel>(SceneNames.Game).LocalPlayer, 650, 1100, 0, 0));
            Throw(studio, "2346", wait: 4, isLost: true);
        }),
        ("one-of-three-pairs", studio =>
        {
            Roll(studio, "224466", wait: 4);
            Taps(studio, 2);
            studio.Passes(1);
        }),
        ("time-is-up", studio =>
        {
            Roll(studio, "423151", wait: 2);
            studio.Run(() => studio.Get<SetTemporaryMessageCommand>(SceneNames.Game).Run(GameMessage.TimeIsUp));
            studio.Passes(1);
        }),
        ("lost-for-good", studio =>
        {
            Roll(studio, "2346", wait: 0, isLost: true);
            studio.Run(() => studio.Get<GameModel>(SceneNames.Game).LocalPlayer.PowerDiceInfo.Undobrix = 1);
            studio.Passes(4);
        }),
        ("bonus-roll", BonusRoll),
        ("power-die-used", SavedRoll),
        ("near-the-end", NearTheEnd));

    private static void Pick(Studio studio)
    {
        Roll(studio, "111524", wait: 4);
        Taps(studio, 0, 1, 2, 3);
        studio.Passes(1);
    }

    private static void BonusRoll(Studio studio)
    {
        Roll(studio, "15", wait: 3);
        Taps(studio, 0, 1);
        studio.Passes(2);
    }

    /// <summary>A lost roll was saved: the same number of dice may be rolled again.</summary>
    private static void SavedRoll(Studio studio)
    {
        Sit(studio);
        var model = studio.Get<GameModel>(SceneNames.Game);
        studio.Run(() =>
        {
            Book(model, "115", 250);
            (model.LocalPlayer.PowerDiceInfo.Undobrix, model.LocalPlayer.PowerDiceInfo.AdditionalRoll) = (1, 1);
            model.LocalPlayer.Scoreboard.GetCurrentRound()!.UnDobrix = true;
            model.State = GameModelState.UnDobrix;
            studio.Get<UiButtonsInteractivityChain>(SceneNames.Game).Run();
        });
        studio.Passes(1);
    }

    /// <summary>The last round, with three rows on the desk and a fourth under way.</summary>
    private static void NearTheEnd(Studio studio)
    {
        Roll(studio, "24", wait: 0.5);
        var model = studio.Get<GameModel>(SceneNames.Game);
        studio.Run(() =>
        {
            foreach (var player in new[] { model.LocalPlayer, model.Opponent })
            {
                Write(player, 650, 0, 1100, 600, 1300, 350, 0, 900, 500);
                player.Scoreboard.CurrentRoundIndex = 9;
            }
            model.UpdateActiveRounds();
            model.Dice.Clear();
            Book(model, "1115", 1050);
            Book(model, "15", 150);
            Book(model, "1", 100);
            foreach (var value in "423154")
                model.Dice.Add(new GameLogic.Die(isUsed: false, value - '0'));
            model.IsRolling = true;
        });
        studio.Passes(3);
        Taps(studio, 3);
        studio.Passes(1);
    }

    private static void Book(GameModel model, string dice, int score)
    {
        var row = model.Desk.GetCurrentRow()!;
        foreach (var value in dice)
            row.Dice.Add(new GameLogic.Die(isUsed: true, value - '0'));
        row.RefreshRowItems(new Roll(dice));
        model.LocalPlayer.Scoreboard.GetCurrentRound()!.Score += score;
        model.Desk.CurrentLevel++;
    }

    private static void Taps(Studio studio, params int[] dice)
    {
        foreach (var index in dice)
        {
            Fire(studio, new PickTheDieSignal { index = index });
            studio.Passes(0.3);
        }
    }

    /// <summary>In the fifth round.</summary>
    public static void Sit(Studio studio, int active = 1)
    {
        studio.Opens(SceneNames.Game);
        var (model, room) = (studio.Get<GameModel>(SceneNames.Game), studio.Get<IGameRoomData>());
        studio.Run(() =>
        {
            (room.GameMode, room.Bet, room.Prize, room.ExpectedRoundsCount, room.PowerDiceEnabled, room.ActionTimeout) = (GameMode.Duel, 500, 950, 10, true, 30);
            studio.Get<IPlayerGlobalData>().PowerDiceBalance = 1;
            (model.LocalPlayer.Username, model.Opponent.Username, model.Opponent.Balance) = ("Whisker", "Marmalade", 3);
            model.LocalPlayerActorNumber = 1;
            MatchInfoStates.Introduce(studio);
            foreach (var player in new[] { model.LocalPlayer, model.Opponent })
            {
                player.Scoreboard.Clear();
                player.Scoreboard.AddRounds(10);
                player.Scoreboard.CurrentRoundIndex = 4;
            }
            Write(model.LocalPlayer, 650, 0, 1100, 600);
            Write(model.Opponent, 400, 1200, 0, 1300);
            model.ActivePlayerNumber = active;
            model.TurnTimer = 18;
            model.UpdateActiveRounds();
            model.State = GameModelState.StartRound;
            studio.Get<UiButtonsInteractivityChain>(SceneNames.Game).Run();
        });
        studio.Passes(1);
        studio.Run(() => studio.Get<UpdateDuelChestCurrentInfoCommand>(SceneNames.Game).Run());
        studio.Passes(1);
    }

    private static void Write(IPlayer player, params int[] scores)
    {
        foreach (var (round, score) in player.Scoreboard.Rounds.Zip(scores))
            (round.Score, round.Dobrix) = (score, score == 0);
    }

    private static void Roll(Studio studio, string values, double wait, bool isLost = false)
    {
        Sit(studio);
        Throw(studio, values, wait, isLost);
    }

    private static void Throw(Studio studio, string values, double wait, bool isLost)
    {
        var model = studio.Get<GameModel>(SceneNames.Game);
        studio.Run(() =>
        {
            model.State = isLost ? GameModelState.Client_DobrixRoll : GameModelState.Pick;
            foreach (var value in values)
                model.Dice.Add(new GameLogic.Die(isUsed: false, value - '0'));
            model.IsRolling = true;
            studio.Get<DelayedDiceHighlightCommand>(SceneNames.Game).Run();
            studio.Get<UiButtonsInteractivityChain>(SceneNames.Game).Run();
        });
        studio.Passes(wait);
    }

    private static void Fire(Studio studio, object signal) => studio.Run(() => GameLoop.Current.Scenes.Get(SceneNames.Game)!.Container.Signals.Fire(signal));
}
