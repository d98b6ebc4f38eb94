using Protocol.Matches;
using static Protocol.NetworkCodes.Game;

namespace Components.GameOver;

/// <summary>Reads how a tournament match ended, and starts the show of it.</summary>
public sealed class HandleTournamentGameOverCommand(IResponseCache responses, TournamentResults results, IGameRoomData room, LadderSystem ladder)
    : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetGameEventResponse(EventCode, EndGameResponse) is not { IsSuccessful: true } response)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        results.IsAnimating.Value = false;
        try
        {
            var end = TableRecord.Read<TournamentMatchEnded>(response.Value as Table ?? Table.Empty).Outcome;
            results.IsTooLate = end.HasTournamentEnded == true;
            if (results.IsTooLate)
                return ExecutionResult.Success;
            Show(end);
            results.IsAnimating.Value = true;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(new InvalidOperationException("Couldn't parse HandleTournamentGameOver", error));
        }
        return ExecutionResult.Success;
    }

    private void Show(TournamentOutcome end)
    {
        if (end.Scores is not [var score, ..])
            throw new ProtocolException("A tournament match has a score.");
        (results.Bet.Value, results.Currency.Value) = (room.Bet, room.BetCurrency);
        (results.Score.Value, results.NewHighScoreReached.Value, results.CurrentPosition.Value) = (score, end.IsBest, end.Place);
        results.Rankings.Clear();
        foreach (var line in end.Standings)
        {
            var (league, _, rank) = ladder.GetStanding(line.Stars);
            results.Rankings.Add(new RankItem(line.Name, line.Avatar, line.Score, line.Place, line.IsLocal, league.Id, rank));
        }
    }
}
