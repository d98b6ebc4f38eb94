using GameLogic;
using GameLogic.Commands;

namespace Game.GameLogic.Commands.Client;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ShowLeaveGamePopupCommand(SceneTransitionController scenes, IGameRoomData room, ApplicationState applicationState, Signals signalBus) : GameCommand
{
    /// <summary>Nothing is lost with the lesson, nor at the practice table.</summary>
    private static readonly SystemMessageConfigurationSignal _leaveTutorial = SystemMessageConfigurationSignal.LeaveMatch with { MessageText = Captions.Tutorial.Leave };
    private static readonly SystemMessageConfigurationSignal _leavePractice = SystemMessageConfigurationSignal.LeaveMatch with { MessageText = Captions.LeaveGame.Practice };

    public override ExecutionResult Execute()
    {
        if (applicationState.IsTutorialGame)
            signalBus.Fire(_leaveTutorial);
        else if (room.Bet == 0)
            signalBus.Fire(_leavePractice);
        else if (room.GameMode != GameMode.Duel)
            signalBus.Fire(SystemMessageConfigurationSignal.LeaveMatch);
        else if (!scenes.IsInSight(SceneNames.Popup_LeaveGame))
            scenes.LoadAndActivate(SceneNames.Popup_LeaveGame);
        signalBus.Fire(CloseSettings.Instance);
        return ExecutionResult.Success;
    }
}
