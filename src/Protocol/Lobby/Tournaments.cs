using Protocol.Settings;

namespace Protocol.Lobby;

/// <summary>What a player knows of the tournaments without looking at them.</summary>
/// <param name="Open">How many can be entered.</param>
/// <param name="Awaited">One that he has played in and whose places aren't final yet, as a text's key; empty for none.</param>
/// <param name="SecondsToResult">Until they are.</param>
[Event(NetworkCodes.Master.TournamentsOutlook)]
public sealed record TournamentOutlook(int Open, string Awaited, int SecondsToResult);

/// <summary>The player looks at the tournaments: from now on he is told what changes.</summary>
[Request(NetworkCodes.Master.SubscribeToTournaments)]
public sealed record WatchTournaments;

[Request(NetworkCodes.Master.UnsubscribeFromTournaments)]
public sealed record UnwatchTournaments;

/// <summary>The running tournaments, or what has changed of them.</summary>
/// <param name="Tournaments">By id, a <see cref="TournamentInfo"/> each; an empty table stands for one that is over.</param>
[Event(NetworkCodes.Master.TournamentsInfo)]
public sealed record TournamentNews(string Extent, IReadOnlyDictionary<string, Table> Tournaments)
{
    public const string All = "all";
    public const string Changes = "delta";
}

/// <param name="Name">A text's key.</param>
/// <param name="Order">Its place in the list.</param>
/// <param name="Bets">The first counts.</param>
/// <param name="Pools">The first counts.</param>
public sealed record TournamentInfo(
    string Name,
    [AnyWidth] int Order,
    string Id,
    IReadOnlyList<TournamentBet> Bets,
    IReadOnlyList<PrizePool> Pools,
    IReadOnlyList<PrizeGroup> Groups,
    [AnyWidth] int SecondsLeft,
    OwnStanding Own);

public sealed record TournamentBet(RewardType Currency, [AnyWidth] int Value);

public sealed record PrizePool(RewardType Currency, [AnyWidth] int Value);

/// <summary>What each of the places up to this one wins.</summary>
/// <param name="Name">The last of the places.</param>
/// <param name="LowestScore">What now stands on that place.</param>
public sealed record PrizeGroup(string Name, IReadOnlyList<Prize> Prizes, [AnyWidth] int LowestScore);

/// <param name="Name">Of a chest; others have none.</param>
public sealed record Prize(RewardType Type, [AnyWidth] int Value, string? Name = null);

/// <summary>How the player who is told stands.</summary>
/// <param name="Place">0 before his first match.</param>
public sealed record OwnStanding([Key(1)] string Avatar, [Key(2)] [AnyWidth] int Place, [Key(3)] [AnyWidth] int Score, [Key(4)] IReadOnlyList<Prize> Prizes);

[Request(NetworkCodes.Master.TournamentLeaderboard)]
public sealed record AskForLeaderboard(string Tournament);

[Answer(NetworkCodes.Master.TournamentLeaderboard)]
public sealed record TournamentLeaders([Key(1)] IReadOnlyList<TournamentLeader> Players);

/// <param name="Stars">Of the league season.</param>
public sealed record TournamentLeader(int Place, int Score, string Name, string Avatar, bool IsLocal, int Stars);

/// <summary>A tournament in which the player took part is over. What he has won waits to be claimed with <see cref="ClaimMail"/>.</summary>
/// <param name="Title">A text's key.</param>
/// <param name="Podium">The first three.</param>
[Event(NetworkCodes.Master.TournamentReward)]
public sealed record TournamentOver(string Title, int Place, int Score, IReadOnlyList<PodiumPlace> Podium, IReadOnlyList<Prize> Prizes);

/// <param name="Stars">Of the league season.</param>
public sealed record PodiumPlace(string Name, string Avatar, int Score, int Stars);
