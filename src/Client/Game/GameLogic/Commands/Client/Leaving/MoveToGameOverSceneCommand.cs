namespace GameLogic.Commands;

/// <summary>Leads from the table to the result of the match.</summary>
public sealed class MoveToGameOverSceneCommand(
    SceneTransitionController scenes,
    IContextManager contexts,
    IGameRoomData room) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.PostGame;

    public override ExecutionResult Execute()
    {
        contexts.DeactivateContext(ExecutionContext.PostGame);
        if (contexts.ActiveContexts.Any(context => context is ExecutionContext.DuelGameOver or ExecutionContext.RiskGameOver))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        // If the connection was lost in the meantime, the player is at the login screen.
        if (scenes.IsInSight(SceneNames.LoginScreen))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        var gameOver = room.GameMode switch
        {
            GameMode.Tournament => SceneNames.GameOver_Tournament,
            GameMode.Duel => SceneNames.GameOver_DuelGame,
            _ => SceneNames.GameOver_RiskGame,
        };
        // Whatever asked the player something about this match has no use any more.
        foreach (var popup in new[] { SceneNames.SystemMessage, SceneNames.FindOpponent, SceneNames.Popup_LeaveGame })
            if (scenes.IsInSight(popup))
                scenes.Deactivate(popup, immediately: false);
        // The harbour is there before the table goes, so that there is no dark moment between them.
        scenes.LoadAndActivate(SceneNames.Lobby_Background);
        scenes.MakeTransition(gameOver, SceneNames.Game);
        return ExecutionResult.Success;
    }
}
