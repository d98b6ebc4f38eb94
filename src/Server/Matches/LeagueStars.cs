namespace Server.Matches;

/// <summary>How a duel moves a player of some league on the ladder, as the league's settings say.</summary>
public sealed record LeagueStars(int StarsOnWin, int StarsOnLose, string WinType, string LoseType);
