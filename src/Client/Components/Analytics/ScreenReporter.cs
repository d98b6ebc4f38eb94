namespace Components.Analytics;

/// <summary>Reports which screens players see.</summary>
public sealed class ScreenReporter(IAnalyticsSink sink, Signals signals) : IInitialize
{
    private static readonly Dictionary<string, string> _classes = new(
        from one in new (string Class, string[] Scenes)[]
        {
            ("Lobby",
            [
                SceneNames.Lobby_Main, SceneNames.Shop_Main, SceneNames.Friends, SceneNames.Profile, SceneNames.Collection, SceneNames.Collection_Preview, SceneNames.Rules,
            ]),
            ("Popup",
            [
                SceneNames.Popup_Chest, SceneNames.Popup_FreeChest, SceneNames.Popup_Rewards, SceneNames.Popup_ClaimableReward, SceneNames.Popup_InviteFriends,
                SceneNames.GameInvitation, SceneNames.Popup_TournamentReward, SceneNames.Popup_RateUs, SceneNames.Popup_SelectBet, SceneNames.Popup_Leaderboard,
            ]),
            ("Game",
            [
                SceneNames.Game, SceneNames.Game_Tutorial, SceneNames.DuelGame, SceneNames.RiskGame, SceneNames.TournamentGame, SceneNames.FindOpponent,
                SceneNames.GameModeSelection, SceneNames.GameOver_DuelGame, SceneNames.GameOver_RiskGame, SceneNames.GameOver_Tournament,
            ]),
            ("Other", [SceneNames.LoginScreen, SceneNames.TutorialSuggestion, SceneNames.ChestOpening]),
        }
        from scene in one.Scenes
        select KeyValuePair.Create(scene, one.Class));

    public void Initialize()
    {
        signals.On<SceneActivatedSignal>(Report);
        signals.On<SystemMessageConfigurationSignal>(ReportSystemMessage);
    }

    public void ReportScreen(string screenName, string screenClass) => sink.Report(
        AnalyticsConsts.ScreenView,
        new Dictionary<string, object?> { [AnalyticsConsts.ScreenClass] = screenClass, [AnalyticsConsts.ScreenName] = screenName });

    private void Report(SceneActivatedSignal signal)
    {
        if (_classes.TryGetValue(signal.SceneName, out var screenClass))
            ReportScreen(signal.SceneName, screenClass);
    }

    private void ReportSystemMessage(SystemMessageConfigurationSignal signal) => ReportScreen(signal.SystemMessageType.ToString(), "SystemMessage");
}
