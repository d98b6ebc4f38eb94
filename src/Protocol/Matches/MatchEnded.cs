using static Protocol.NetworkCodes.Game;

namespace Protocol.Matches;

/// <summary>A duel or a risk match is over, as the player who is told has ended it.</summary>
[Event(EventCode, Action = EndGameResponse)]
public sealed record MatchEnded(MatchOutcome Outcome);

/// <param name="Scores">By seat.</param>
/// <param name="Goal">What wins a risk match.</param>
/// <param name="Seat">The player's own, from 1.</param>
/// <param name="StarsChange">Of the league season's stars, in this match.</param>
/// <param name="Stars">Those he has now.</param>
/// <param name="Chest">The kind he has won.</param>
/// <param name="HasOpponentLeft">Said only where that is what has ended it.</param>
public sealed record MatchOutcome(
    [Key(1)] IReadOnlyList<int> Scores,
    [Key(2)] int Goal,
    [Key(3)] bool IsWon,
    [Key(4)] int Chips,
    [Key(5)] int Experience,
    [Key(7)] int Seat,
    [Key(8)] int StarsChange,
    [Key(9)] int Stars,
    [Key(10)] int SeasonPoints,
    [Key(6)] string? Chest = null,
    [Key(11)] bool? HasOpponentLeft = null,
    [Key(0)] int Unused = 0);

/// <summary>A tournament match is over.</summary>
[Event(EventCode, Action = EndGameResponse)]
public sealed record TournamentMatchEnded(TournamentOutcome Outcome);

/// <param name="Scores">The player's own is the first.</param>
/// <param name="IsBest">He has never had more in this tournament.</param>
/// <param name="HasTournamentEnded">Said only where the places were final before the match was over: nothing counts, and the stake went back.</param>
public sealed record TournamentOutcome(
    [Key(1)] IReadOnlyList<int> Scores,
    [Key(2)] bool IsBest,
    [Key(3)] int Place,
    [Key(4)] IReadOnlyList<StandingsLine> Standings,
    [Key(5)] bool? HasTournamentEnded = null);

/// <summary>A line of a tournament's standings, at the table and with the result.</summary>
/// <param name="Stars">Of the league season; only the result shows them, and the names.</param>
/// <param name="IsLocal">The line of the player who is told.</param>
public sealed record StandingsLine(
    [Key("rank")] int Place,
    [Key("score")] int Score,
    [Key("isLocal")] bool IsLocal,
    [Key("avatar")] string Avatar = "",
    [Key("stars")] [AnyWidth] int Stars = 0,
    [Key("name")] string Name = "")
{
    /// <summary>The room property that holds the lines.</summary>
    public const string Property = "leaderboard";
}
