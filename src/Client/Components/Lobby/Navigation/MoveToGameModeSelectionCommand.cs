namespace Components.Lobby;

/// <summary>From the lobby to the tables.</summary>
public sealed class MoveToGameModeSelectionCommand(SceneTransitionController scenes, Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    public override ExecutionResult Execute()
    {
        signalBus.Fire(SetTopBarSignal.SubMain);
        signalBus.Fire(ConfigTopBarSignal.OnlyBack);
        signalBus.Fire(ChangeLobbyBlurSignal.Blur);
        scenes.MakeTransition(SceneNames.SelectGameScene, SceneNames.Lobby_Main);
        return ExecutionResult.Success;
    }
}
