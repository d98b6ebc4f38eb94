using Components.SocialManagement;
using Protocol.Lobby;

namespace Components.LoginScreen;

/// <summary>Back to the beginning: disconnected, with nothing but the login screen.</summary>
public abstract class MoveToLoginScreenCommand(IConnectionTasks connection, SceneTransitionController scenes, IResponseCache responses) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        connection.Disconnect();
        scenes.DeactivateAllActiveScenes();
        // The next player may choose among other avatars.
        if (responses.GetEventResponse(MessageKey.Of<AvatarList>()) is { } avatars)
            avatars.DidProcess = false;
        scenes.LoadAndActivate(SceneNames.Lobby_Background);
        scenes.LoadAndActivate(SceneNames.LoginScreen);
        return ExecutionResult.Success;
    }
}

public sealed class MoveToLoginScreenAfterLogoutCommand(IConnectionTasks connection, SceneTransitionController scenes, IResponseCache responses)
    : MoveToLoginScreenCommand(connection, scenes, responses);

public sealed class MoveToLoginScreenAfterLanguageSetCommand(IConnectionTasks connection, SceneTransitionController scenes, IResponseCache responses)
    : MoveToLoginScreenCommand(connection, scenes, responses);

public sealed class MoveToLoginScreenAfterLogoutChain(UnbindUserInfoCommand unbind, MoveToLoginScreenAfterLogoutCommand move)
    : CommandChain(unbind, new UnconditionalRunner(move));
