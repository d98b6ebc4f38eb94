namespace Protocol.Lobby;

/// <summary>The player has taken the first lesson to its end.</summary>
[Request(NetworkCodes.Master.TutorialCompletion)]
public sealed record LessonFinished;
