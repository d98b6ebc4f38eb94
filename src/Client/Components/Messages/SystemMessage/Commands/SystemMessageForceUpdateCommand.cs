namespace Components.SystemMessage;

/// <summary>Shows the player where the new version is. The message stays: the old one can't play any more.</summary>
public sealed class SystemMessageForceUpdateCommand(App app, ClientOptions options) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        app.Open(options.StorePage);
        return ExecutionResult.Success;
    }
}
