using Components.SocialManagement;

namespace Components.LoginScreen;

/// <summary>Back to the beginning: disconnected, with nothing but the login screen.</summary>
public abstract class MoveToLoginScreenCommand(IConnectionTasks connection, SceneTransitionController scenes, Signals signals) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        connection.Disconnect();
        scenes.DeactivateAllActiveScenes();
        signals.Fire<PlayerLeftSignal>();
        scenes.LoadAndActivate(SceneNames.Lobby_Background);
        scenes.LoadAndActivate(SceneNames.LoginScreen);
        return ExecutionResult.Success;
    }
}

public sealed class MoveToLoginScreenAfterLogoutCommand(IConnectionTasks connection, SceneTransitionController scenes, Signals signals)
    : MoveToLoginScreenCommand(connection, scenes, signals);

public sealed class MoveToLoginScreenAfterLanguageSetCommand(IConnectionTasks connection, SceneTransitionController scenes, Signals signals)
    : MoveToLoginScreenCommand(connection, scenes, signals);

public sealed class MoveToLoginScreenAfterLogoutChain(UnbindUserInfoCommand unbind, MoveToLoginScreenAfterLogoutCommand move)
    : CommandChain(unbind, new UnconditionalRunner(move));
