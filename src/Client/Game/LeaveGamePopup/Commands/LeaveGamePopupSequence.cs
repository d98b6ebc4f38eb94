using Action = Game.LeaveGamePopup.LeaveGamePopupActionSource.Action;

namespace Game.LeaveGamePopup.Commands;

/// <summary>Says what is at stake, asks, and acts on the answer.</summary>
public sealed class LeaveGamePopupSequence(LeaveGameSetupCommand setupSceneCommand, ApplicationState applicationState, Signals signalBus)
    : PopupSequence<Action>, ILeaveGamePopupSequence
{
    private readonly LeaveGameSignal _leaveGameSignal = new();

    protected override Task Open(CancellationToken token) => applicationState.IsGameRunning
        ? setupSceneCommand.Execute(token)
        : throw new OperationCanceledException("The match ended while the popup was on its way.");

    protected override Task<bool> Handle(Action answer, CancellationToken token)
    {
        if (answer == Action.LeaveGame)
            signalBus.Fire(_leaveGameSignal);
        return Task.FromResult(false);
    }
}
