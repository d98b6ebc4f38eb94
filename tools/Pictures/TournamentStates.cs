using Components.Common;
using Components.TournamentLobby;
using Core;
using Engine;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Pictures;

/// <summary>Three tournaments under way, who leads, and how one has ended.</summary>
internal static class TournamentStates
{
    private static readonly (string Name, string Avatar, int Score, int Stars)[] _leaders =
    [
        ("Professor", "owl", 8840, 40), ("Cloudy", "sheep", 7920, 20), ("Old Tusk", "walrus", 7300, 52), ("Whisker", "cat", 7150, 33), ("Marmalade", "fox", 6900, 74),
        ("Teddy", "bear", 6450, 12), ("Clover", "rabbit", 6200, 8), ("Splash", "frog", 5950, 3), ("Ginger", "fox", 5700, 61), ("Night Owl", "owl", 5610, 26), ("Captain Longbeard of Gull Rock", "panda", 5600, 0), ("Мария", "cat", 400, 1),
    ];

    public static readonly SceneStates Lobby = new(SceneNames.TournamentGame,
        ("captains", studio => Open(studio, 2)),
        ("not-played", studio => Open(studio, 0, place: 0)),
        ("result-comes", studio =>
        {
            Open(studio, 0, place: 0);
            studio.Hears(new TournamentOutlook(3, "tournament/daily", 252));
            studio.Passes(0.1);
        }),
        ("no-prize", studio => Open(studio, 1, place: 14)),
        ("rules", studio =>
        {
            Open(studio, 1);
            studio.Run(() => studio.Get<TournamentRules>(SceneNames.TournamentGame).IsShown.Value = true);
            studio.Passes(1);
        }));

    public static readonly SceneStates Leaders = new(SceneNames.Popup_Leaderboard, ("whole", studio =>
    {
        Open(studio, 2);
        studio.Run(() => studio.Get<Leaderboard>().Players =
            [.. _leaders.Select((one, index) => new TournamentLeader(index + 1, one.Score, one.Name, Avatar(one.Avatar), index == 3, one.Stars))]);
        studio.Opens(SceneNames.Popup_Leaderboard);
        studio.Passes(1.5);
    }));

    public static readonly SceneStates Reward = new(SceneNames.Popup_TournamentReward,
        ("prize", studio => End(studio, 4, [new Prize(RewardType.Chips, 9225)])),
        ("first-shared", studio => End(studio, 1, [new Prize(RewardType.Chips, 51660), new Prize(RewardType.Chest, 1, "royal")], canShare: true)),
        ("nothing", studio => End(studio, 17, [])));

    private static void Open(Studio studio, int current, int place = 4)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<IPlayerGlobalData>().AvatarUrl = Avatar("cat"));
        studio.Fire(ChangeLobbyBlurSignal.Blur);
        studio.Run(() => studio.Get<Prefs>().Set(PersistentStorageKeys.TournamentLobby_DidShowRules, 1));
        studio.Run(() => studio.Get<SceneTransitionController>().MakeTransition(SceneNames.TournamentGame, SceneNames.Lobby_Main));
        studio.Passes(2);
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new TournamentNews(TournamentNews.All, new Dictionary<string, Table>
        {
            ["a"] = Tournament("daily", 0, RewardType.Chips, 500, 14500, place, 40_000),
            ["b"] = Tournament("power", 1, RewardType.PowerDice, 2, 61, place, 9000),
            ["c"] = Tournament("captains", 2, RewardType.Chips, 5000, 184500, place, 51_600),
        }))));
        studio.Run(() => studio.Get<TournamentCollection>(SceneNames.TournamentGame).CurrentTable = current);
        studio.Passes(2);
    }

    private static Table Tournament(string name, int order, RewardType currency, int bet, int pool, int place, int seconds) => TableRecord.ToTable(new TournamentInfo(
        $"tournament/{name}", order, name, [new TournamentBet(currency, bet)], [new PrizePool(currency, pool)],
        [
            new PrizeGroup("1", [new Prize(currency, (int)(pool * 0.28)), new Prize(RewardType.Chest, 1, "royal")], 8840),
            new PrizeGroup("2", [new Prize(currency, (int)(pool * 0.18))], 7920),
            new PrizeGroup("3", [new Prize(currency, (int)(pool * 0.12))], 7300),
            new PrizeGroup("10", [new Prize(currency, (int)(pool * 0.05))], 5610),
        ],
        seconds,
        new OwnStanding(Avatar("cat"), place, place == 0 ? 0 : 7150, place is > 0 and <= 10 ? [new Prize(currency, (int)(pool * 0.05))] : [])));

    private static void End(Studio studio, int place, IReadOnlyList<Prize> prizes, bool canShare = false)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() =>
        {
            var model = studio.Get<TournamentRewardPopupModel>();
            (model.CanShare, model.ShareWithFriends.Value) = (canShare, canShare);
            model.Result = new TournamentOver("tournament/captains", place, 7150, [.. _leaders.Take(3).Select(one => new PodiumPlace(one.Name, Avatar(one.Avatar), one.Score, one.Stars))], prizes);
        });
        studio.Opens(SceneNames.Popup_TournamentReward);
        studio.Passes(2);
    }

    private static string Avatar(string name) => $"{AssetFolder.Address}/avatars/{name}.png";
}
