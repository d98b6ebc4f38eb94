namespace GameLogic.Commands;

/// <summary>Begins the next turn, if it is time for one.</summary>
public sealed class TryStartingNewTurnCommand(IGameRoomData room, ISoundPlayer soundPlayer, SceneScopeCancellationSource shown) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (!IsTurnOver)
            return Fail();
        if (room.ShouldStartNewRound)
            BeginRound();
        if (room.GameMode != GameMode.Risk)
            gameModel.IsTimerRunning = true;
        Ring();
        if (gameModel.ActiveMessage == GameMessage.OpponentsTurn)
            gameModel.ActiveMessage = GameMessage.None;

        gameModel.UpdateActiveRounds();
        gameModel.State = GameModelState.StartRound;
        room.ShouldChangeActivePlayer = false;
        return ExecutionResult.Success;
    }

    /// <summary>Tells the player that it is his turn, as soon as he sees the table.</summary>
    public void Ring()
    {
        if (shown.IsAlive && !room.IsSinglePlayer() && gameModel.IsLocalPlayerActive())
            soundPlayer.Play(Sounds.YourTurn);
    }

    private bool IsTurnOver => room.IsSinglePlayer()
        ? gameModel.State is GameModelState.EndRound or GameModelState.WaitingForStart
        : room.ShouldChangeActivePlayer;

    private void BeginRound()
    {
        foreach (var board in gameModel.GetPlayers(room).Select(player => player.Scoreboard))
        {
            board.CurrentRoundIndex++;
            if (board.CurrentRoundIndex == board.Rounds.Count)
                board.AddRound();
        }
        room.ShouldStartNewRound = false;
    }
}
