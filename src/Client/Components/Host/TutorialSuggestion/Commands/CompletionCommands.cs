using Protocol.Lobby;

namespace Components.TutorialSuggestion;

/// <summary>Tells the server that the lesson was finished, until it has answered.</summary>
public sealed class RequestTutorialCompletionRewardCommand(ServerTalk server, Prefs prefs) : MessageCommand<PlayerInfo>
{
    public override void Hear(PlayerInfo message)
    {
        if (prefs.Int(PersistentStorageKeys.SendTutorialCompletion) == 1)
            server.Tell(new LessonFinished());
    }
}

/// <summary>Whatever the answer says, the server knows of it.</summary>
public sealed class MarkCompletionRequestSentCommand(Prefs prefs) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        prefs.Set(PersistentStorageKeys.SendTutorialCompletion, 0);
        prefs.Save();
        return ExecutionResult.Success;
    }
}
