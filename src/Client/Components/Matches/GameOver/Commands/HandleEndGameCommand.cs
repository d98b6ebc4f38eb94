using Components.Analytics;
using Components.Chest;
using Components.Events.WelcomeChallenge;
using Protocol.Matches;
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
            Show(TableRecord.Read<MatchEnded>(response.Value as Table ?? Table.Empty).Outcome, isNew: !response.DidProcess);
            response.DidProcess = true;
            results.IsAnimating = true;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(new InvalidOperationException("Couldn't parse HandleEndGame", error));
        }
        return ExecutionResult.Success;
    }

    private void Show(MatchOutcome end, bool isNew)
    {
        var (own, other) = end.Seat == FirstSeat ? (0, 1) : (1, 0);
        if (own >= end.Scores.Count)
            throw new ProtocolException($"There is no score for seat {own + 1} among {end.Scores.Count}.");
        results.MyScore = end.Scores[own];
        if (end.Scores.Count > 1)
            results.OpponentScore = end.Scores[other];
        results.HasOpponentLeft = end.HasOpponentLeft == true;
        results.Goal = end.Goal;
        results.DidWin = end.IsWon;
        results.Rewards.Clear();
        Add(RewardType.Chips, "Chips", end.Chips);
        Add(RewardType.Xp, "XP", end.Experience);
        Add(RewardType.Fp, "FP", end.SeasonPoints);
        if (!string.IsNullOrEmpty(end.Chest))
            Add(RewardType.Chest, end.Chest, 1);
        if (isNew && !string.IsNullOrEmpty(end.Chest))
            chests.Won++;
        if (isNew)
            report.Send(end.IsWon ? AnalyticsConsts.DuelEndReasons.Win : AnalyticsConsts.DuelEndReasons.Lose, results.MyScore);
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
}
