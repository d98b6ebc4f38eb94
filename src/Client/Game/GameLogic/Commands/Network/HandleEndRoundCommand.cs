using static Protocol.NetworkCodes;

namespace GameLogic.Commands;

/// <summary>A turn has ended: writes what it has brought.</summary>
public sealed class HandleEndRoundCommand(IResponseCache responses, SetTemporaryMessageCommand message, ISoundPlayer sounds)
    : HandleGameEventCommand(responses, NetworkCodes.Game.EndRoundResponse, "EndRound")
{
    protected override void Handle(Table content)
    {
        var (token, number, score) = (content.Get<string>(2), content.Get<int>(3), content.Get<int>(4));
        var board = gameModel.GetActivePlayer().Scoreboard;
        if (number < 1 || number > board.Rounds.Count)
            throw new ProtocolException($"There is no round {number}.");
        if (CurrentRound.Number != number)
            Debug.LogExceptionForReport($"Local current round number ({CurrentRound.Number}) is different from remote ({number})");

        gameModel.EndingAction = EndingAction.None;
        var round = board.Rounds[number - 1];
        var isLossAccepted = round.Dobrix;
        round.Score = score;
        round.Dobrix = token == ActionToken.Dobrix;
        round.DoublePoints = token == ActionToken.X2;
        round.IsActive = false;
        board.IntermediateScore = 0;
        // No roll was lost: the player has thought for too long, or what he asked for came too late.
        if (round.Dobrix && !isLossAccepted && gameModel.State is (GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll
            or GameModelState.UnDobrix or GameModelState.Client_WaitingForResponse))
            TellOfTime();
    }

    private void TellOfTime()
    {
        if (gameModel.IsLocalPlayerActive())
            sounds.Play(Sounds.Dobrix);
        message.Run(GameMessage.TimeIsUp);
    }
}
