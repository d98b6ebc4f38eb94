using Components.Ranking;
using Components.RateUs;
using Core;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Settings;

namespace Pictures;

/// <summary>A new level, the end of a league season, the best players, and the question how one likes the game.</summary>
internal static class LevelStates
{
    private static readonly string[] _names = ["Professor", "Cloudy", "Old Tusk", "Marmalade", "Whisker", "Teddy", "Clover", "Splash", "Ginger", "Night Owl"];
    private static readonly string[] _avatars = ["owl", "sheep", "walrus", "fox", "cat", "bear", "rabbit", "frog", "fox", "owl"];

    public static readonly SceneStates LevelUp = new(SceneNames.Popup_LevelUp,
        ("level-up", studio =>
        {
            ReachLevel(studio, 15);
            studio.Passes(4.5);
        }),
        ("level-2", studio =>
        {
            ReachLevel(studio, 2);
            studio.Passes(4.5);
        }),
        ("level-5", studio =>
        {
            ReachLevel(studio, 5);
            studio.Passes(4.5);
        }),
        ("level-8", studio =>
        {
            ReachLevel(studio, 8);
            studio.Passes(4.5);
        }),
        ("level-up-begins", studio =>
        {
            ReachLevel(studio, 5);
            studio.Passes(1.5);
        }));

    public static readonly SceneStates LeagueReward = new(SceneNames.Popup_LeagueReward,
        ("season-end", studio => EndSeason(studio, 37, ("Shop/chips", 4000), ("Shop/gold", 20), ("Shop/rare_cards", 10))),
        ("season-end-first-league", studio => EndSeason(studio, 4, ("Shop/chips", 500))),
        ("season-end-legend", studio => EndSeason(studio, 75, ("Shop/chips", 40000), ("Shop/gold", 150), ("Shop/epic_cards", 15))));

    public static readonly SceneStates TopRanks = new(SceneNames.TopRanksPopup,
        ("best-players", studio =>
        {
            OpenBest(studio);
            studio.Run(() => studio.Get<RankingTopPopupView>(SceneNames.TopRanksPopup).SetPlayers(
                [.. _names.Select((name, i) => new TopPlayer(name, $"{AssetFolder.Address}/avatars/{_avatars[i]}.png", 84 - 9 * i, i + 1, i == 4))]));
            studio.Passes(0.5);
        }),
        ("best-players-awaited", OpenBest));

    public static readonly SceneStates RateUs = new(SceneNames.Popup_RateUs,
        ("rate", studio => Rate(studio, RateUsState.None)),
        ("rate-excellent", studio => Rate(studio, RateUsState.Excellent)),
        ("rate-average", studio => Rate(studio, RateUsState.Average)));

    private static void Enter(Studio studio)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<IPlayerGlobalData>().AvatarUrl = $"{AssetFolder.Address}/avatars/cat.png");
    }

    private static void ReachLevel(Studio studio, int level)
    {
        Enter(studio);
        Tell(studio, new LevelReached(level, [new Reward(RewardType.Chips, "Chips", 1500), new Reward(RewardType.PowerDice, "PowerDice", 2), new Reward(RewardType.Gold, "Gold", 20)]));
        studio.Opens(SceneNames.Popup_LevelUp);
    }

    private static void EndSeason(Studio studio, int stars, params (string Name, int Value)[] rewards)
    {
        Enter(studio);
        Tell(studio, new LeagueSeasonOver(stars, [.. rewards.Select(reward => new LeagueSeasonReward(reward.Name, reward.Value))]));
        studio.Run(() => studio.Get<IReadOnlyList<IEventAction>>().Single(action => action.Turn == LobbyTurn.LeagueReward).Execute(CancellationToken.None));
        studio.Passes(2);
    }

    private static void OpenBest(Studio studio)
    {
        Enter(studio);
        studio.Run(() => studio.Get<Components.Common.LadderSystem>().TimeLeft = 12 * 86400 + 5 * 3600);
        studio.Opens(SceneNames.TopRanksPopup);
        studio.Passes(1);
    }

    private static void Rate(Studio studio, RateUsState state)
    {
        Enter(studio);
        studio.Opens(SceneNames.Popup_RateUs);
        studio.Passes(0.5);
        studio.Run(() => studio.Get<RateUsModel>().RateUsState.Value = state);
        studio.Passes(1.5);
    }

    private static void Tell<T>(Studio studio, T told) where T : class => studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(told)));
}
