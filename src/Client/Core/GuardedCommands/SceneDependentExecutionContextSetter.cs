namespace Core;

/// <summary>Lets the contexts follow the scenes: a screen's context is active from the moment somebody asks for the screen.</summary>
public sealed class SceneDependentExecutionContextSetter(Signals signalBus, IContextManager contextManager) : IInitialize
{
    private static readonly Dictionary<string, ExecutionContext> _contexts = new()
    {
        [SceneNames.GameModeSelection] = ExecutionContext.GameModeSelection,
        [SceneNames.DuelGame] = ExecutionContext.DuelCreation,
        [SceneNames.RiskGame] = ExecutionContext.RiskCreation,
        [SceneNames.FindOpponent] = ExecutionContext.GameSearch,
        [SceneNames.GameOver_RiskGame] = ExecutionContext.RiskGameOver,
        [SceneNames.GameOver_DuelGame] = ExecutionContext.DuelGameOver,
        [SceneNames.GameOver_Tournament] = ExecutionContext.TournamentGameOver,
        [SceneNames.Lobby_Main] = ExecutionContext.Lobby,
        [SceneNames.Shop_Main] = ExecutionContext.Shop,
        [SceneNames.Popup_FreeChest] = ExecutionContext.Popup_FreeChest,
        [SceneNames.Popup_Rewards] = ExecutionContext.Popup_Rewards,
        [SceneNames.Popup_InviteFriends] = ExecutionContext.Popup_InviteFriends,
        [SceneNames.Popup_ClaimableReward] = ExecutionContext.Popup_InvitationReward,
        [SceneNames.Popup_Chest] = ExecutionContext.Popup_Chest,
        [SceneNames.Popup_RateUs] = ExecutionContext.Popup_RateUs,
        [SceneNames.Popup_SelectBet] = ExecutionContext.Popup_SelectBet,
        [SceneNames.Popup_TournamentReward] = ExecutionContext.Popup_TournamentReward,
        [SceneNames.Popup_Leaderboard] = ExecutionContext.Popup_Leaderboard,
        [SceneNames.Popup_Languages] = ExecutionContext.Popup_Languages,
        [SceneNames.Popup_ShopRewards] = ExecutionContext.Popup_ShopRewards,
        [SceneNames.Popup_LeagueReward] = ExecutionContext.Popup_LeagueReward,
        [SceneNames.Popup_BattlePassOffer] = ExecutionContext.Popup_BattlePassOffer,
        [SceneNames.ChestOpening] = ExecutionContext.ChestOpening,
        [SceneNames.Collection] = ExecutionContext.Collection,
        [SceneNames.EventsHub] = ExecutionContext.EventsHub,
        [SceneNames.Collection_Preview] = ExecutionContext.Collection_Preview,
        [SceneNames.Profile] = ExecutionContext.Profile,
        [SceneNames.LoginScreen] = ExecutionContext.LoginScreen,
        [SceneNames.SystemMessage] = ExecutionContext.SystemMessage,
        [SceneNames.TutorialSuggestion] = ExecutionContext.TutorialSuggestion,
        [SceneNames.Rules] = ExecutionContext.Rules,
        [SceneNames.Friends] = ExecutionContext.Friends,
        [SceneNames.GameInvitation] = ExecutionContext.GameInvitation,
        [SceneNames.TournamentGame] = ExecutionContext.TournamentCreation,
        [SceneNames.VIPLevelsInfo] = ExecutionContext.VIPLevelsInfo,
        [SceneNames.Popup_LevelUp] = ExecutionContext.LevelUp,
        [SceneNames.Vip] = ExecutionContext.VIP,
        [SceneNames.BattlePassMainScreen] = ExecutionContext.BattlePassMainScreen,
        [SceneNames.Popup_BattlePassSpeedUpOffer] = ExecutionContext.Popup_BattlePassSpeedUpOffer,
        [SceneNames.Popup_LobbyBanners] = ExecutionContext.Popup_LobbyBanners,
        [SceneNames.Event_ProgressRewards] = ExecutionContext.Event_Popup_Welcome_Challenge,
        [SceneNames.Event_Elevator] = ExecutionContext.Event_Elevator_Main,
        [SceneNames.Event_Elevator_Purchase_Popup] = ExecutionContext.Event_Elevator_Purchase,
        [SceneNames.Event_EndlessRewards] = ExecutionContext.Event_Endless_Dance,
    };

    /// <summary>The scene whose context it is; null for one that no scene has alone.</summary>
    public static string? SceneOf(ExecutionContext context) => _contexts.FirstOrDefault(one => one.Value == context).Key;

    public void Initialize()
    {
        signalBus.On<DeactivateContextForSceneSignal>(signal => Switch(signal, contextManager.DeactivateContext));
        signalBus.On<ActivateContextForSceneSignal>(signal => Switch(signal, contextManager.ActivateContext));
    }

    private static void Switch(SceneRelatedSignal signal, Action<ExecutionContext> change)
    {
        if (_contexts.TryGetValue(signal.SceneName, out var context))
            change(context);
    }
}
