using Components.Common;
using Components.GameServices;
using Core;
using GameLogic;
using Protocol;

namespace Pictures;

/// <summary>What the table tells of the players and of the match, beside the states of the dice.</summary>
internal static class MatchInfoStates
{
    public static readonly SceneStates States = new(SceneNames.Game,
        ("long-names", studio => Duel(studio, () =>
        {
            (studio.Get<IGameRoomData>().Bet, studio.Get<IGameRoomData>().Prize) = (25000, 47500);
            (Model(studio).LocalPlayer.Username, Model(studio).Opponent.Username) = ("Maximiliane-Charlotte von Hohenfels", "Константин Константинопольский");
        })),
        ("opponent-gone", studio => Duel(studio, () => Model(studio).Opponent.IsConnected = false)),
        ("last-seconds", studio => Duel(studio, () => Model(studio).TurnTimer = 4)),
        ("warning", studio => Duel(studio, () => Model(studio).ActiveMessage = GameMessage.SelectDice)),
        ("chest-won", ChestWon),
        ("chest-list", studio =>
        {
            GameStates.Sit(studio);
            studio.Press(SceneNames.Game, "ChestProgress/Window");
            studio.Passes(1);
        }),
        ("no-room-for-chest", studio =>
        {
            GameStates.Sit(studio);
            studio.Run(studio.Get<IDuelChestProgressView>(SceneNames.Game).ShowNoRoom);
            studio.Press(SceneNames.Game, "ChestProgress/Window");
            studio.Passes(1);
        }),
        ("penalty", studio => Duel(studio, () =>
        {
            var rounds = Model(studio).LocalPlayer.Scoreboard.Rounds;
            (rounds[2].Score, rounds[2].Dobrix, rounds[3].Score, rounds[3].Dobrix) = (0, true, -500, true);
            (rounds[0].AdditionalRoll, rounds[0].DoublePoints) = (true, true);
        })),
        ("leave", studio => AskToLeave(studio, 3650)),
        ("leave-chestless", studio => AskToLeave(studio, 650, isPractice: true)),
        ("leave-last-chest", studio => AskToLeave(studio, 9000)),
        ("risk", studio => Alone(studio, GameMode.Risk)),
        ("tournament", studio => Alone(studio, GameMode.Tournament)));

    /// <summary>Two players who have been here for a while, with what a duel's table offers them.</summary>
    public static void Introduce(Studio studio)
    {
        var player = studio.Get<IPlayerGlobalData>();
        (player.AvatarUrl, player.LeagueId, player.Rank) = ($"{AssetFolder.Address}/avatars/cat.png", 3, 7);
        var opponent = studio.Get<IntermediatePlayersInfo>().Opponent;
        (opponent.AvatarUrl, opponent.LeagueId, opponent.Rank) = ($"{AssetFolder.Address}/avatars/fox.png", 2, 3);
        var model = Model(studio);
        model.LocalPlayer.IsConnected = model.Opponent.IsConnected = true;

        DuelChestReward[] chests = [new(3000, "wooden"), new(5000, "silver"), new(7000, "golden")];
        var info = studio.Get<DuelChestsInfoModel>(SceneNames.Game);
        info.Chests.AddRange(chests);
        studio.Get<IDuelChestProgressView>(SceneNames.Game).SetupChests(chests, new DuelChestUpdateData(chests[0], 0, 0, 3000, false));
    }

    private static GameModel Model(Studio studio) => studio.Get<GameModel>(SceneNames.Game);

    private static void Duel(Studio studio, Action change)
    {
        GameStates.Sit(studio);
        studio.Run(change);
        studio.Passes(1.5);
    }

    private static void AskToLeave(Studio studio, int score, bool isPractice = false)
    {
        GameStates.Sit(studio);
        studio.Run(() =>
        {
            studio.Get<ApplicationState>().IsGameRunning = true;
            Model(studio).LocalPlayer.Scoreboard.Rounds[3].Score = score - 1750;
            studio.Get<GameLogic.Commands.UpdateDuelChestCurrentInfoCommand>(SceneNames.Game).Run();
            if (isPractice)
                studio.Get<DuelChestsInfoModel>(SceneNames.Game).Chests.Clear();
        });
        studio.Passes(4);
        studio.Press(SceneNames.Game, "Leave");
        studio.Passes(1.5);
    }

    private static void ChestWon(Studio studio)
    {
        GameStates.Sit(studio);
        studio.Run(() =>
        {
            Model(studio).LocalPlayer.Scoreboard.Rounds[3].Score = 5600;
            studio.Get<GameLogic.Commands.UpdateDuelChestCurrentInfoCommand>(SceneNames.Game).Run();
        });
        studio.Passes(6);
    }

    private static void Alone(Studio studio, GameMode mode)
    {
        GameStates.Sit(studio);
        studio.Run(() =>
        {
            var room = studio.Get<IGameRoomData>();
            (room.GameMode, room.Bet, room.Goal, room.Prize) = (mode, 1000, 6500, 3000);
            room.BetCurrency = mode == GameMode.Tournament ? RewardType.PowerDice : RewardType.Chips;
            Model(studio).LocalPlayer.TournamentRank = 4;
            var board = studio.Get<TournamentLeaderboard>(SceneNames.Game);
            foreach (var (i, name) in new[] { "bear", "owl", "frog", "cat", "sheep", "", "walrus", "rabbit", "fox", "bear" }.Index())
                board.ReactiveItems.Add(new TournamentLeaderboardItem(i + 1, name == "" ? "" : $"{AssetFolder.Address}/avatars/{name}.png", 9800 - i * 650, i == 3));
        });
        studio.Passes(2);
    }
}
