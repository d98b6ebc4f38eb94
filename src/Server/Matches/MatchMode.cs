namespace Server.Matches;

public enum MatchMode
{
    Risk = 0,
    Duel = 1,
    Tournament = 2,
}
