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
            Show((response.Value as Table ?? Table.Empty).Get<Table>(1));
            results.IsAnimating.Value = true;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(new InvalidOperationException("Couldn't parse HandleTournamentGameOver", error));
        }
        return ExecutionResult.Success;
    }

    private void Show(Table result)
    {
        if (result.Get<int[]>(1) is not [var score, ..])
            throw new ProtocolException("A tournament match has a score.");
        var (isBest, place) = (result.Get<bool>(2), result.Get<int>(3));
        RankItem[] standings = [.. result.Get<Table[]>(4).Select(Read)];

        (results.Bet.Value, results.Currency.Value) = (room.Bet, room.BetCurrency);
        (results.Score.Value, results.NewHighScoreReached.Value, results.CurrentPosition.Value) = (score, isBest, place);
        results.Rankings.Clear();
        foreach (var line in standings)
            results.Rankings.Add(line);
    }

    private RankItem Read(Table line)
    {
        var (league, _, rank) = ladder.GetStanding(NumberOf(line[StandingsKeys.Stars]));
        return new RankItem(
            line.Get<string>(StandingsKeys.Avatar),
            line.Get<int>(StandingsKeys.Score),
            line.Get<int>(StandingsKeys.Rank),
            line.Get<bool>(StandingsKeys.IsLocal),
            league.Id,
            rank);
    }

    /// <summary>It comes in any width.</summary>
    private static int NumberOf(object? value) =>
        value is byte or short or int or long ? (int)Math.Clamp(Convert.ToInt64(value), int.MinValue, int.MaxValue) : throw new ProtocolException("A player's stars are a number.");
}
