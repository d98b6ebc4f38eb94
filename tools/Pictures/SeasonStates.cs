using System.Numerics;
using Components.BattlePass;
using Components.Common;
using Core;
using Engine;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Settings;
using Server.Settings;

namespace Pictures;

/// <summary>The season pass: in the lobby, on its own screen, and in its popups.</summary>
internal static class SeasonStates
{
    private const int Days = 86_400;

    private static readonly SeasonState _running = new(false, 12 * Days + 4 * 3600, 8, 54, 95, PremiumPassTypes.None, true);

    public static readonly SceneStates Lobby = new(SceneNames.Lobby_Main,
        ("season", studio => Enter(studio, _running)),
        ("season-top", studio => Enter(studio, _running with { HasGoldenPass = true, Pass = PremiumPassTypes.ExtendedPremium, Level = 30, LevelProgress = 0, NextLevelRequirement = -1 })),
        ("season-over", studio => Enter(studio, _running with { TimeLeft = 0 }, turn: 1)),
        ("season-locked", studio =>
        {
            Enter(studio, _running);
            studio.Run(() => studio.Get<IFeatureLockLevels>().GetFeature(FeatureType.BattlePass).TriggerUnlock(new(false, false)));
            studio.Passes(0.5);
        }));

    public static readonly SceneStates Screen = new(SceneNames.BattlePassMainScreen,
        ("level-8", studio => Open(studio, _running)),
        ("begin", studio => Open(studio, _running with { Level = 1, LevelProgress = 0, NextLevelRequirement = 60 }, turn: 1)),
        ("elite", studio => Open(studio, _running with { HasGoldenPass = true, Pass = PremiumPassTypes.ExtendedPremium, Level = 30, NextLevelRequirement = -1 })),
        ("over", studio => Open(studio, _running with { TimeLeft = 0, HasGoldenPass = true, Pass = PremiumPassTypes.Premium })),
        ("collected", studio =>
        {
            Open(studio, _running);
            studio.Run(() => GameLoop.Current.Scenes.Root(SceneNames.BattlePassMainScreen)!.Below<ScrollView>().First().Normalized = Vector2.One);
            studio.Passes(0.5);
        }),
        ("hint", studio =>
        {
            Open(studio, _running);
            studio.Press(SceneNames.BattlePassMainScreen, "Reward208");
            studio.Passes(0.5);
        }),
        ("rules", studio =>
        {
            Open(studio, _running);
            studio.Press(SceneNames.BattlePassMainScreen, "Info");
            studio.Passes(0.6);
        }));

    public static readonly SceneStates Claim = new(SceneNames.BP_SeasonRewardClaim_Popup,
        ("claim-chips", studio => Press(studio, _running, "Reward106")),
        ("claim-elite", studio => Press(studio, _running with { HasGoldenPass = true, Pass = PremiumPassTypes.ExtendedPremium }, "Reward106")),
        ("claim-chest", studio => Press(studio, _running, "Reward108")),
        ("claim-emoji", studio => Press(studio, _running with { HasGoldenPass = true, Pass = PremiumPassTypes.Premium, Level = 6 }, "Reward205")));

    public static readonly SceneStates Offer = new(SceneNames.BP_SeasonOffer_Popup,
        ("passes", studio => Press(studio, _running, "Buy")),
        ("passes-2", studio => Press(studio, _running, "Buy", turn: 1)));

    public static readonly SceneStates GoldenPass = new(SceneNames.Popup_BattlePassOffer, ("golden", studio =>
    {
        Press(studio, _running, "Buy");
        studio.Press(SceneNames.BP_SeasonOffer_Popup, "Preview");
        studio.Passes(3);
    }));

    public static readonly SceneStates Preview = new(SceneNames.BP_RewardPreview_Popup, ("preview", studio => Press(studio, _running with { Level = 29 }, "Reward230")));

    public static readonly SceneStates Reminder = new(SceneNames.BP_SeasonOfferSmall_Popup, ("reminder", studio =>
    {
        Enter(studio, _running);
        studio.Opens(SceneNames.BP_SeasonOfferSmall_Popup);
        studio.Passes(2);
    }));

    public static readonly SceneStates SpeedUp = new(SceneNames.Popup_BattlePassSpeedUpOffer, ("advert", studio => Press(studio, _running, "Advertisement")));

    private static void Enter(Studio studio, SeasonState state, int turn = 0)
    {
        ServerNews.Tell(studio);
        ServerNews.TellStore(studio);
        var season = ServerSettings.Read(SettingsFolder.Default).Season.Turns()[turn];
        studio.Run(() =>
        {
            // The first rewards are taken already.
            var rows = season.Rows.Select(row => row with { FreeRewards = [.. row.FreeRewards.Select(reward => reward with { Claimed = row.Level < Math.Min(6, state.Level) })] });
            studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new SeasonNews(season with { Rows = [.. rows] })));
            studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(state));
            studio.Get<BattlePassAutoshowData>().SetCurrentUtcAsLastShownDate(season.MainScreenElementAddress);
        });
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<IFeatureLockLevels>().GetFeature(FeatureType.BattlePass).TriggerUnlock(new(true, false)));
        studio.Passes(2.5);
    }

    private static void Open(Studio studio, SeasonState state, int turn = 0)
    {
        Enter(studio, state, turn);
        studio.Press(SceneNames.Lobby_Main, "Season");
        studio.Passes(5);
    }

    private static void Press(Studio studio, SeasonState state, string name, int turn = 0)
    {
        Open(studio, state, turn);
        studio.Press(SceneNames.BattlePassMainScreen, name);
        studio.Passes(1.5);
    }
}
