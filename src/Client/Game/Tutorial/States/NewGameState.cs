/*
 * Starts the lesson's match on the client alone: it switches to the game context, fills the room
 * data with fixed values, resets the model from them, and then runs the commands for the first
 * turn and the buttons.
 */
using Components.GameServices;
using GameLogic;
using GameLogic.Commands;

namespace Game.Tutorial;

/// <summary>Lays the table for a risk match that needs no server.</summary>
public sealed class NewGameState(
    IGameModel model,
    IGameRoomData room,
    IContextManager contexts,
    ApplicationState applicationState,
    TryStartingNewTurnCommand nextTurn,
    UiButtonsInteractivityChain buttons) : BaseState
{
    public override void Activate()
    {
        contexts.ActivateContext(ExecutionContext.Game);
        applicationState.IsGameRunning = applicationState.IsTutorialGame = true;
        SetupRoom();
        // Both numbers are 0, so the first turn belongs to the local player.
        model.LocalPlayerActorNumber = model.ActivePlayerNumber = 0;
        // The room must be filled before this, because Reset is handed it.
        model.Reset(room);
        model.GetLocalPlayer().IsConnected = true;
        nextTurn.Run();
        buttons.Run();
    }

    private void SetupRoom()
    {
        room.GameMode = GameMode.Risk;
        (room.Bet, room.Prize, room.Goal) = (200, 300, 500);
        (room.ExpectedRoundsCount, room.ActionTimeout, room.PowerDiceEnabled) = (10, 0, false);
        (room.BetCurrency, room.RiskMultiplier) = (RewardType.Chips, 1);
        room.ShouldStartNewRound = true;
    }
}
