using GameLogic;
using GameLogic.Commands;

namespace Game.Tutorial;

/// <summary>Ends the turn, banked or lost, and begins the next.</summary>
public sealed class NewTurnState(
    IGameModel model,
    DobrixCommand acceptLoss,
    EndRoundCommand endRound,
    TryStartingNewTurnCommand nextTurn,
    UiButtonsInteractivityChain buttons) : BaseState
{
    public override void Activate()
    {
        model.GetActivePlayer().Scoreboard.BookIntermediateScore();
        // Before the round ends: then the dice are seen to fall, not to be banked.
        if (model.State == GameModelState.Dobrix)
            acceptLoss.Run();
        endRound.Run();
        nextTurn.Run();
        buttons.Run();
    }
}
