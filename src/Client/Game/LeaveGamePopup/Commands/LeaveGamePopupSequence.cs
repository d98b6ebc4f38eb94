using Action = Game.LeaveGamePopup.LeaveGamePopupActionSource.Action;

namespace Game.LeaveGamePopup.Commands;

/// <summary>Says what is at stake, asks, and acts on the answer.</summary>
public sealed class LeaveGamePopupSequence(LeaveGameSetupCommand setupSceneCommand, ApplicationState applicationState, Signals signalBus)
    : PopupSequence<Action>, ILeaveGamePopupSequence
{
    private readonly LeaveGameSignal _leaveGameSignal = new();

    protected override async Task<bool> Open(CancellationToken token)
    {
        // The match may have ended while the popup was on its way.
        if (!applicationState.IsGameRunning)
            return false;
        await setupSceneCommand.Execute(token);
        return true;
    }

    protected override Task<bool> Handle(Action answer, CancellationToken token)
    {
        if (answer == Action.LeaveGame)
            signalBus.Fire(_leaveGameSignal);
        return Task.FromResult(false);
    }
}
