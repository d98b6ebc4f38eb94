namespace Components.TutorialSuggestion;

/// <summary>Tells the server that the lesson was finished, until it has answered.</summary>
public sealed class RequestTutorialCompletionRewardCommand(ISender sender, Prefs prefs) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (prefs.Int(PersistentStorageKeys.SendTutorialCompletion) != 1)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        sender.OpCustomCommand(NetworkCodes.Master.TutorialCompletion, NetworkRequestFactory.Empty);
        return ExecutionResult.Success;
    }
}

/// <summary>The server knows of it.</summary>
public sealed class MarkCompletionRequestSentCommand(IResponseCache responses, Prefs prefs) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        prefs.Set(PersistentStorageKeys.SendTutorialCompletion, 0);
        prefs.Save();
        // What it told of the player is older, and would bring him the offer once more.
        if (responses.GetMasterEventResponse(NetworkCodes.Master.Info)?.Value is Table info)
            info[17] = true;
        return ExecutionResult.Success;
    }
}
