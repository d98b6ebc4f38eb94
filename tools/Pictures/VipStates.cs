using Components.Common;
using Components.VIP;
using Core;

namespace Pictures;

/// <summary>The VIP club before and during a membership, and how it works.</summary>
internal static class VipStates
{
    public static readonly SceneStates Window = new(SceneNames.Vip,
        ("offer", studio => Open(studio)),
        ("first-visit", studio => Open(studio, level: 1, points: 20, gold: 100)),
        ("member", studio => Open(studio, level: 3, points: 700, member: 29 * 86400 + 4 * 3600)),
        ("top-level", studio => Open(studio, level: 5, points: 0, member: 86400)),
        ("on-the-way", studio => Open(studio, seen: new VipStanding(1, 60), passes: 3.2)));

    public static readonly SceneStates Info = new(SceneNames.VipInfo, ("how-it-works", studio =>
    {
        Open(studio);
        studio.Opens(SceneNames.VipInfo);
        studio.Passes(2.5);
    }));

    public static readonly SceneStates Levels = new(SceneNames.VIPLevelsInfo,
        ("level-2", studio => OpenLevels(studio, 2)),
        ("level-5", studio => OpenLevels(studio, 5)));

    private static void OpenLevels(Studio studio, int level)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<IPlayerGlobalData>().VIPLevel = level);
        studio.Fire(SceneNames.Lobby_Bars, new Components.Lobby.ProfileSignal());
        studio.Passes(1.5);
        studio.Opens(SceneNames.VIPLevelsInfo);
        studio.Passes(1.5);
    }

    private static void Open(Studio studio, int level = 2, int points = 215, int gold = 1240, int member = 0, VipStanding? seen = null, double passes = 2)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.VIPLevel, player.VIPPointsOnLevel, player.MembershipTimeLeft, player.GoldBalance) = (level, points, member, gold);
            player.AvatarUrl = $"{AssetFolder.Address}/avatars/cat.png";
            studio.Get<VIPModel>().ResetOfferTimer = member;
            studio.Get<VipProgressCache>().Shown = seen ?? new VipStanding(level, points);
        });
        studio.Fire(new ShowVipWindowSignal());
        studio.Passes(passes);
    }
}
