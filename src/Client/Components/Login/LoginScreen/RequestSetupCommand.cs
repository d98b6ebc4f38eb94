namespace Components.LoginScreen;

/// <summary>In the lobby at last: asks for everything that its screens need, and gets the screens ready.</summary>
public sealed class RequestSetupCommand(INetworkStateAdapter networkState, SceneTransitionController scenes, ISender sender) : RunnableCommand
{
    private static readonly byte[] _requests =
    [
        NetworkCodes.Master.LockersSettings,
        NetworkCodes.Master.RiskAndDuelSetup,
        NetworkCodes.Master.BannersSetup,
        NetworkCodes.Master.StoreSetup,
        NetworkCodes.Master.ChatSetup,
        NetworkCodes.Master.BattlePassRewardsSetup,
    ];

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override ExecutionResult Execute()
    {
        if (networkState.State != ConnectionInternalState.InLobby)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        foreach (var code in _requests)
            sender.OpCustomCommand(code, NetworkRequestFactory.Empty);
        scenes.LoadAndDeactivate(SceneNames.Lobby_Main, true);
        scenes.LoadAndDeactivate(SceneNames.Lobby_Bars, true);
        return ExecutionResult.Success;
    }
}
