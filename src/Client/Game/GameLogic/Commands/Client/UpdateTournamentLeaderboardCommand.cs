using Protocol.Matches;

namespace GameLogic.Commands;

/// <summary>Takes over the standings that stand beside the table, from what the room says of itself.</summary>
public sealed class UpdateTournamentLeaderboardCommand(TournamentLeaderboard leaderboard) : RunnableCommand<Table?>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    protected override ExecutionResult Execute(Table? properties)
    {
        if (properties == null)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        leaderboard.ReactiveItems.Clear();
        try
        {
            if (properties.ContainsKey(StandingsLine.Property))
                foreach (var line in properties.Get<Table[]>(StandingsLine.Property))
                {
                    var one = TableRecord.Read<StandingsLine>(line);
                    leaderboard.ReactiveItems.Add(new TournamentLeaderboardItem(one.Place, one.Avatar, one.Score, one.IsLocal));
                }
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }
}
