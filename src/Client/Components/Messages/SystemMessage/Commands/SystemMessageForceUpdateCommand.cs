namespace Components.SystemMessage;

/// <summary>
/// Shows the player where the new version is. The message stays: the old one can't play any more. Without a store it has told
/// him to look where he got his, and the game closes for that.
/// </summary>
public sealed class SystemMessageForceUpdateCommand(App app, ClientOptions options) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (options.StorePage is { } page)
            app.Open(page);
        else
            app.Quit();
        return ExecutionResult.Success;
    }
}
