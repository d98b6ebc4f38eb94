namespace Core;

/// <summary>Closes a popup and gives the screen below its context back. Each popup binds one, with its context and its scene.</summary>
public sealed class ClosePopupCommand(SceneTransitionController scenes, IContextManager contexts, ExecutionContext popup, string sceneName) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (!contexts.IsActive(popup))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        contexts.ReturnTo(Below(popup), scenes);
        scenes.Deactivate(sceneName, false);
        return ExecutionResult.Success;
    }

    /// <summary>None where the screen below kept its context.</summary>
    private static ExecutionContext Below(ExecutionContext popup) => popup switch
    {
        ExecutionContext.Popup_FreeChest or ExecutionContext.Popup_Rewards or ExecutionContext.Popup_InvitationReward
            or ExecutionContext.Popup_Chest or ExecutionContext.Popup_RateUs or ExecutionContext.Popup_TournamentReward
            or ExecutionContext.Popup_LeagueReward or ExecutionContext.Popup_LobbyBanners => ExecutionContext.Lobby,
        ExecutionContext.Popup_Leaderboard => ExecutionContext.TournamentCreation,
        _ => ExecutionContext.None,
    };
}
