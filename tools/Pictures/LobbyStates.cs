using Components.Common;
using Components.FreeRewardPopup;
using Components.Lobby;
using Components.Shop;
using Core;
using Protocol;

namespace Pictures;

/// <summary>The lobby's home with its bars, the settings beside it, and what opens over them.</summary>
internal static class LobbyStates
{
    public static readonly SceneStates Main = new(SceneNames.Lobby_Main,
        ("home", studio => Enter(studio)),
        ("offer", studio => BannerStates.Fill(studio, 0)),
        ("quick-duel", studio => BannerStates.Fill(studio, 3)),
        ("event", studio =>
        {
            BannerStates.Fill(studio, 0);
            studio.Run(studio.Get<ShopModel>().Categories.Clear);
            studio.Passes(1);
        }),
        ("beginner", studio =>
        {
            ServerNews.Tell(studio);
            Enter(studio, level: 1);
            studio.Passes(1);
        }));

    public static readonly SceneStates Bars = new(SceneNames.Lobby_Bars,
        ("settings", OpenSettings),
        ("settings-signed-in", studio =>
        {
            OpenSettings(studio);
            studio.Run(() => studio.Get<IPlayerGlobalData>().AccType = (int)Components.SocialManagement.AuthType.VK);
            studio.Passes(0.2);
        }));

    public static readonly SceneStates Languages = new(SceneNames.Popup_Languages, ("languages", studio => OpenOverSettings(studio, new LanguageSignal())));
    public static readonly SceneStates Rules = new(SceneNames.Rules, ("rules", studio => OpenOverSettings(studio, new RulesSignal())));

    /// <summary>As somebody who has played for a while.</summary>
    public static void Enter(Studio studio, int level = 15)
    {
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.Username, player.PlayerId, player.ChipsBalance, player.GoldBalance, player.PowerDiceBalance) = ("Whisker", 20417, 128500, 1240, 36);
            (player.Level, player.ExpOnLevel, player.ExpToNextLevel) = (level, 14000, 11000);
            player.TimeToNextFreePowerDice = 7992;
            studio.Get<FreeRewards>().State.Value = FreeRewardsState.Ready;
        });
        studio.Hides(SceneNames.LoginScreen);
        studio.Opens(SceneNames.Lobby_Main);
        studio.Run(() => studio.Get<TriggerFeatureCommand>().Execute(FeatureType.VipClub, animate: false));
    }

    private static void OpenSettings(Studio studio)
    {
        Enter(studio);
        Fire(studio, new SettingsSignal());
    }

    private static void OpenOverSettings(Studio studio, object signal)
    {
        OpenSettings(studio);
        Fire(studio, signal);
    }

    private static void Fire(Studio studio, object signal)
    {
        studio.Fire(SceneNames.Lobby_Bars, signal);
        studio.Passes(0.8);
    }
}
