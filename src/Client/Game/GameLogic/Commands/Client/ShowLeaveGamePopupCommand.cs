using GameLogic;
using GameLogic.Commands;

namespace Game.GameLogic.Commands.Client;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ShowLeaveGamePopupCommand(SceneTransitionController scenes, IGameRoomData room, Signals signalBus) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (room.GameMode != GameMode.Duel)
            signalBus.Fire(SystemMessageConfigurationSignal.LeaveMatch);
        else if (!scenes.IsInSight(SceneNames.Popup_LeaveGame))
            scenes.LoadAndActivate(SceneNames.Popup_LeaveGame);
        signalBus.Fire(CloseSettings.Instance);
        return ExecutionResult.Success;
    }
}
