using GameLogic;
using GameLogic.Commands;

namespace Game.GameLogic.Commands.Client;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ShowLeaveGamePopupCommand(SceneTransitionController scenes, IGameRoomData room, Signals signalBus) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (room.GameMode == GameMode.Duel)
            scenes.LoadAndActivate(SceneNames.Popup_LeaveGame);
        else
            signalBus.Fire(SystemMessageConfigurationSignal.LeaveMatch);
        signalBus.Fire(CloseSettings.Instance);
        return ExecutionResult.Success;
    }
}
