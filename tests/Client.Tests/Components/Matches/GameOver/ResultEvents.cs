using Protocol;
using Protocol.Matches;
using Protocol.Messages;
using League = Protocol.Settings.League;

namespace Client.Tests.Components.GameOver;

/// <summary>What the server tells at the end of a match.</summary>
internal static class ResultEvents
{
    /// <summary>Three small leagues, unless the test has its own.</summary>
    public static ServerEvent Leagues(params League[] leagues) => ServerEvent.Of(News.Settings with
    {
        Leagues = leagues.Length > 0 ? leagues : [News.League(0, 10), News.League(1, 20), News.League(2, 30)],
    });

    /// <summary>The player wins 20 chips and a star.</summary>
    public static MatchOutcome Won { get; } = new([120, 80], Goal: 0, IsWon: true, Chips: 20, Experience: 15, Seat: 1, StarsChange: 1, Stars: 5, SeasonPoints: 0);

    /// <summary>The player is second of two.</summary>
    public static ServerEvent Tournament => ServerEvent.Of(new TournamentMatchEnded(new TournamentOutcome(
        [700], IsBest: true, Place: 2, [new StandingsLine(1, 900, IsLocal: false, Stars: 30), new StandingsLine(2, 700, IsLocal: true, Stars: 12)])));

    public static ServerEvent Match(MatchOutcome outcome) => ServerEvent.Of(new MatchEnded(outcome));
}
