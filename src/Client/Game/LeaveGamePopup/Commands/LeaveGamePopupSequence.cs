namespace Game.LeaveGamePopup.Commands;

/// <summary>Asks, acts on the answer, and takes the popup away again, whatever happens.</summary>
public sealed class LeaveGamePopupSequence(
    DeactivateLoadedSceneAsyncChain deactivateScene,
    UnloadSceneCommand unloadScene,
    LeaveGameSetupCommand setupSceneCommand,
    LeaveGamePopupActionSource actionSource,
    ApplicationState applicationState,
    Signals signalBus) : ILeaveGamePopupSequence
{
    private readonly LeaveGameSignal _leaveGameSignal = new();

    public async Task Execute(CancellationToken token)
    {
        try
        {
            // The match may have ended while the popup was on its way.
            if (applicationState.IsGameRunning)
                await Ask(token);
        }
        finally
        {
            await deactivateScene.Execute(SceneNames.Popup_LeaveGame, CancellationToken.None);
            await unloadScene.Execute(SceneNames.Popup_LeaveGame, CancellationToken.None);
        }
    }

    private async Task Ask(CancellationToken token)
    {
        using var life = Token.Link(token);
        await setupSceneCommand.Execute(token);
        actionSource.Initialize(life.Token);
        if (await actionSource.Task == LeaveGamePopupActionSource.Action.LeaveGame)
            signalBus.Fire(_leaveGameSignal);
    }
}
