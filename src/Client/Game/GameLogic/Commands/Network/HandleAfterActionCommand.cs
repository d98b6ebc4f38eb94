namespace GameLogic.Commands;

/// <summary>Whose turn it is from now on, and how long he has.</summary>
public sealed class HandleAfterActionCommand(IResponseCache responses, IGameRoomData room)
    : HandleGameEventCommand(responses, NetworkCodes.Game.AfterAction, "AfterAction")
{
    protected override void Handle(Table content)
    {
        var (active, timer, isNewRound) = (content.Get<int>(1), content.Get<int>(2), content.Get<bool>(3));
        // Off and on, so that everybody sees the clock start anew.
        gameModel.IsTimerRunning = false;
        gameModel.TurnTimer = timer;
        gameModel.IsTimerRunning = true;
        room.ShouldChangeActivePlayer = active != gameModel.ActivePlayerNumber;
        gameModel.ActivePlayerNumber = active;
        room.ShouldStartNewRound = isNewRound;
    }
}
