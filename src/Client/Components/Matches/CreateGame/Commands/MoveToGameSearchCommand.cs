namespace Components.CreateGame;

/// <summary>In a room for a duel, the player waits for his opponent.</summary>
public sealed class MoveToGameSearchCommand(SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.DuelCreation;

    public override ExecutionResult Execute()
    {
        scenes.SetActiveScenes(SceneNames.Lobby_Background, SceneNames.FindOpponent);
        return ExecutionResult.Success;
    }
}
