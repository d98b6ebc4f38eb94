namespace Components.InviteFriends;

/// <summary>Hands a message and a link on to friends. On a desktop the player pastes them wherever he likes.</summary>
public sealed class Sharing(App app)
{
    public void Share(string message, string url) => app.Copy($"{message}\n{url}");
}

public sealed class StartSendingInvitationCommand(InvitationLinks links, IPlayerGlobalData player, Sharing sharing) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        sharing.Share(ScriptLocalization.invite_url_message, links.Of(player.PlayerId));
        return ExecutionResult.Success;
    }
}
