namespace Server.Matches.Stages;

/// <summary>Everybody has gone.</summary>
internal sealed class ClosedStage(Referee referee) : Stage(referee);
