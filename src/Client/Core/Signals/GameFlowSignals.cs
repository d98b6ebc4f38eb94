namespace Core;

public sealed class NewGameSignal;

public sealed class ResumeGameSignal;

public sealed class GameInProgressSignal;

public sealed class LeaveGameSignal;

public sealed class LeaveGameOverScreenSignal;

public sealed class StartTutorialSignal;
