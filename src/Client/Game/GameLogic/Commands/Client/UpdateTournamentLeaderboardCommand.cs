namespace GameLogic.Commands;

/// <summary>Takes over the standings that stand beside the table.</summary>
public sealed class UpdateTournamentLeaderboardCommand(TournamentLeaderboard leaderboard) : GameCommand
{

    private Table? _properties;

    public void Run(Table? properties)
    {
        _properties = properties;
        Run();
    }

    public override ExecutionResult Execute()
    {
        if (_properties is not { } properties)
            return Fail();
        leaderboard.ReactiveItems.Clear();
        try
        {
            if (properties.ContainsKey(StandingsKeys.Standings))
                foreach (var line in properties.Get<Table[]>(StandingsKeys.Standings))
                    leaderboard.ReactiveItems.Add(Read(line));
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }

    private static TournamentLeaderboardItem Read(Table line) =>
        new(line.Get<int>(StandingsKeys.Rank), line.SafeExtract(StandingsKeys.Avatar, ""), line.Get<int>(StandingsKeys.Score), line.Get<bool>(StandingsKeys.IsLocal));
}
