using Protocol.Realtime;

namespace GameLogic.Commands;

/// <summary>A row was booked: its points are the round's now, and the next row is filled.</summary>
public sealed class HandleValidateTurnCommand(IResponseCache responses, RealtimeClient client)
    : HandleGameEventCommand(responses, NetworkCodes.Game.ValidateTurnResponse, "ValidateTurn")
{
    protected override void Handle(Table content)
    {
        var (score, level) = (content.Get<int>(2), content.Get<int>(4));
        if (level < 0 || level >= gameModel.Desk.Rows.Count)
            throw new ProtocolException($"The desk has no row {level}.");
        var round = CurrentRound;

        var board = gameModel.GetActivePlayer().Scoreboard;
        if (board.IntermediateScore != score)
            Debug.LogExceptionForReport(
                $"Inconsistent scores for row.\nLocal score = {board.IntermediateScore}\nRemote score = {score}\nCurrentRoom.Name = {client.CurrentRoom?.Name}");
        board.IntermediateScore = 0;
        round.Score += score;
        CurrentRow.RowItems.Clear();
        gameModel.Desk.CurrentLevel = level;
    }
}
