namespace Server.Matches;

public sealed record TournamentRow(int Rank, string Avatar, int Score, int Stars, bool IsLocal);
