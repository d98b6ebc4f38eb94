using Components.Analytics;
using Components.Chest;
using Components.Events.WelcomeChallenge;
using static Protocol.NetworkCodes.Game;

namespace Components.GameOver;

/// <summary>
/// Reads how a duel or a risk match ended, and starts the show of it. The screen reads it at each showing; what the
/// match counts for is counted once.
/// </summary>
public sealed class HandleEndGameCommand(
    IResponseCache responses,
    IGameResults results,
    LeagueResults leagueResults,
    LadderSystem ladder,
    IGameRoomData room,
    DuelEndReport report,
    LobbyChestsModel chests,
    IWelcomeChallengeModel? welcomeChallenge = null) : RunnableCommand
{
    private const int FirstSeat = 1;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetGameEventResponse(EventCode, EndGameResponse) is not { IsSuccessful: true } response)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        results.IsAnimating = false;
        try
        {
            Show(EndGame.Read(response.Value as Table ?? Table.Empty), isNew: !response.DidProcess);
            response.DidProcess = true;
            results.IsAnimating = true;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(new InvalidOperationException("Couldn't parse HandleEndGame", error));
        }
        return ExecutionResult.Success;
    }

    private void Show(EndGame end, bool isNew)
    {
        results.MyScore = end.MyScore;
        results.OpponentScore = end.OpponentScore ?? results.OpponentScore;
        results.Goal = end.Goal;
        results.DidWin = end.DidWin;
        results.Rewards.Clear();
        Add(RewardType.Chips, "Chips", end.Chips);
        Add(RewardType.Xp, "XP", end.Experience);
        Add(RewardType.Fp, "FP", end.SeasonPoints);
        if (!string.IsNullOrEmpty(end.Chest))
            Add(RewardType.Chest, end.Chest, 1);
        if (isNew && !string.IsNullOrEmpty(end.Chest))
            chests.Won++;
        if (isNew)
            report.Send(end.DidWin ? AnalyticsConsts.DuelEndReasons.Win : AnalyticsConsts.DuelEndReasons.Lose, end.MyScore);
        ShowLeague(end.StarsChange, end.Stars);
        if (isNew)
            CountForWelcomeChallenge();
    }

    private void Add(RewardType type, string name, int amount)
    {
        if (amount > 0)
            results.Rewards.Add(new Reward { RewardType = type, Name = name, Value = amount });
    }

    /// <param name="change">Of the season's stars, in this match.</param>
    private void ShowLeague(int change, int stars)
    {
        var (oldLeague, starsBefore, _) = ladder.GetStanding(stars - change);
        var (newLeague, starsAfter, _) = ladder.GetStanding(stars);
        var climbed = newLeague.Id - oldLeague.Id;
        var wasThereBefore = ladder.MaxLeagueIndexReceived >= newLeague.Id;
        ladder.TryUpdateMaxLeague(newLeague.Id);

        var (from, begin, type) = climbed switch
        {
            // The bar falls from full in the lower league.
            < 0 => (newLeague, ladder.GetStarsPerLeague(newLeague, ladder.GetStarsForLeague(oldLeague)), StarsChangeType.StarsDown),
            0 => (oldLeague, starsBefore, change > 0 ? StarsChangeType.StarsUp : StarsChangeType.StarsDown),
            // Only the first arrival in a season is celebrated.
            _ when wasThereBefore => (newLeague, 0, StarsChangeType.StarsUp),
            _ => (oldLeague, starsBefore, StarsChangeType.LevelUp),
        };
        if (ladder.IsLegend(newLeague.Id))
            type = ladder.IsLegend(oldLeague.Id) ? StarsChangeType.StarsEmpty : StarsChangeType.Legend;

        (leagueResults.StarsInitial.Value, leagueResults.StarsFinal.Value) = (begin, starsAfter);
        (leagueResults.CurrentLeague.Value, leagueResults.NextLeague.Value) = (from.Id, newLeague.Id);
        (leagueResults.StarsChangeType.Value, leagueResults.StarsChange.Value) = (type, change);
    }

    private void CountForWelcomeChallenge()
    {
        if (room.GameMode != GameMode.Duel || welcomeChallenge is not { Active: true } challenge || challenge.CurrentMatches >= challenge.RequiredMatches)
            return;
        challenge.CurrentMatches++;
        challenge.OnUpdated();
    }

    /// <summary>The server's message.</summary>
    /// <param name="OpponentScore">Null when the player was alone.</param>
    /// <param name="StarsChange">Of the season's stars, in this match.</param>
    private sealed record EndGame(
        int MyScore, int? OpponentScore, int Goal, bool DidWin, int Chips, int Experience, int SeasonPoints, string? Chest, int StarsChange, int Stars)
    {
        public static EndGame Read(Table message)
        {
            var result = message.Get<Table>(1);
            var scores = result.Get<int[]>(1);
            var (own, other) = result.Get<int>(7) == FirstSeat ? (0, 1) : (1, 0);
            if (own >= scores.Length)
                throw new ProtocolException($"There is no score for seat {own + 1} among {scores.Length}.");
            return new EndGame(
                scores[own],
                scores.Length > 1 ? scores[other] : null,
                Goal: result.Get<int>(2),
                DidWin: result.Get<bool>(3),
                Chips: result.Get<int>(4),
                Experience: result.Get<int>(5),
                SeasonPoints: result.Get<int>(10),
                Chest: result.ContainsKey(6) ? result.Get<string>(6) : null,
                StarsChange: result.Get<int>(8),
                Stars: result.Get<int>(9));
        }
    }
}
