namespace GameLogic.Commands;

/// <summary>Takes over the standings that stand beside the table.</summary>
public sealed class UpdateTournamentLeaderboardCommand(TournamentLeaderboard leaderboard) : GameCommand
{
    private const string Standings = "leaderboard";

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
            if (properties.ContainsKey(Standings))
                foreach (var line in properties.Get<Table[]>(Standings))
                    leaderboard.ReactiveItems.Add(Read(line));
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }

    private static TournamentLeaderboardItem Read(Table line) =>
        new(line.Get<int>("rank"), line.SafeExtract("avatar", ""), line.Get<int>("score"), line.Get<bool>("isLocal"));
}
