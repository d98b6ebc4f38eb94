using Components.Lobby;
using Components.Profile;
using Core;

namespace Pictures;

internal static class ProfileStates
{
    private static readonly string[] _avatars = ["cat", "fox", "bear", "owl", "rabbit", "frog", "walrus", "sheep"];

    public static readonly SceneStates States = new(SceneNames.Profile,
        ("beginner", studio => Open(studio, level: 1)),
        ("statistics", studio =>
        {
            Open(studio);
            studio.Run(() => (studio.Get<IPlayerGlobalData>().VIPPointsOnLevel, studio.Get<IPlayerGlobalData>().VIPPointsToNextLevel) = (215, 185));
            studio.Run(() => Play(studio.Get<IPlayerStatisticsData>()));
            studio.Passes(0.3);
        }),
        ("avatars", studio =>
        {
            Open(studio);
            studio.Fire(SceneNames.Profile, new SetProfileTabSignal(ProfileTabsCategory.Avatars));
            studio.Run(() => Offer(studio.Get<SelectableAvatarCollectionModel>(SceneNames.Profile)));
            studio.Passes(1);
        }));

    private static void Open(Studio studio, int level = 15)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio, level);
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.AvatarUrl, player.LeagueId, player.Rank, player.VIPLevel) = (Address("cat"), 3, 7, 2);
            var statistics = studio.Get<IPlayerStatisticsData>();
            statistics.DuelStats.Add(new StatisticItemModel { Name = "Total Games", Value = "0" });
            statistics.IsDuelStatsActive = true;
        });
        studio.Fire(SceneNames.Lobby_Bars, new ProfileSignal());
        studio.Passes(1.5);
    }

    private static void Play(IPlayerStatisticsData statistics)
    {
        Fill(statistics.DuelStats, ("Total Games", 128), ("Wins", 71), ("Winning Streak", 6), ("Best Score", 8450), ("Best Turn", 2100), ("Biggest Prize", 9500));
        Fill(statistics.RiskStats, ("Total Games", 24), ("Best Score", 5300), ("Wins", 11), ("Biggest Prize", 20000));
        Fill(statistics.TournamentStats, ("Total Games", 12), ("Best Score", 9100));
        statistics.IsDuelStatsActive = statistics.IsRiskStatsActive = statistics.IsTournamentStatsActive = true;
    }

    private static void Fill(Engine.LiveList<IStatisticItemModel> list, params (string Name, int Value)[] facts)
    {
        list.Clear();
        foreach (var (name, value) in facts)
            list.Add(new StatisticItemModel { Name = name, Value = $"{value}" });
    }

    private static void Offer(SelectableAvatarCollectionModel avatars)
    {
        foreach (var (i, name) in _avatars.Index())
            avatars.Collection.Add(new SelectableAvatarModel(i, Address(name), isSelected: i == 0, isRecent: i is 5 or 7));
        avatars.GroupCount.Value = (_avatars.Length + 2) / 3;
    }

    private static string Address(string avatar) => $"{AssetFolder.Address}/avatars/{avatar}.png";
}
