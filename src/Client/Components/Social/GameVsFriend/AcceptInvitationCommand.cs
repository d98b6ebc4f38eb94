using Components.WaitingMatch;
using Protocol.Realtime;

namespace Components.GameVsFriend;

/// <summary>To the friend's table. If he isn't there any more, the player stays where he was.</summary>
public sealed class AcceptInvitationCommand(
    GameVsFriendJoining joining,
    IConnectionTasks connection,
    SceneTransitionController scenes,
    IContextManager contexts,
    Signals signals,
    Clock clock) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double JoiningTimeout = 15;

    public object ID => typeof(AcceptInvitationCommand);

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if ((joining.Accepted ?? joining.Invitation.Value) is not { } accepted)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        joining.IsJoining = true;
        joining.Accepted = null;
        joining.Invitation.Value = accepted;
        // His friend may have withdrawn this one to send another.
        InvitationToPlayReceivedSignal? next = null;
        using var meanwhile = signals.On<InvitationToPlayReceivedSignal>(invitation => next = invitation.RoomName == accepted.RoomName ? next : invitation);
        try
        {
            var isInLobby = contexts.IsActive(ExecutionContext.Lobby);
            contexts.DeactivateContext(ExecutionContext.Lobby);
            scenes.LoadAndActivate(SceneNames.Reconnect);
            await scenes.Prepare(signals, clock, JoiningTimeout, SceneNames.FindOpponent, SceneNames.Game);
            var (isElsewhere, isRefused) = (false, false);
            using var refusal = signals.On<JoinRoomFailedSignal>(_ => isRefused = true);
            using var waiting = signals.On<MatchWaitsSignal>(_ => isElsewhere = true);
            if (await connection.Reaches(tasks => tasks.JoinRoomByInvitation(), signals, clock, JoiningTimeout))
            {
                // An unfinished match comes first.
                if (isElsewhere)
                    return ExecutionResult.Success;
                scenes.SetActiveScenes(SceneNames.FindOpponent, SceneNames.Lobby_Background);
                signals.Fire(ChangeLobbyBlurSignal.Blur);
                return ExecutionResult.Success;
            }
            // The table that is laid while he chooses one has to hear when his next match begins.
            if (!contexts.IsInCreation())
                contexts.DeactivateContext(ExecutionContext.Game);
            scenes.Deactivate(SceneNames.Reconnect, false);
            // Who had no connection is asked again when he is back, if his friend still waits.
            if (isRefused && next == null)
                signals.Fire(SystemMessageConfigurationSignal.NobodyWaits);
            if (isInLobby)
                contexts.ReturnTo(ExecutionContext.Lobby, scenes);
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
        finally
        {
            joining.IsJoining = false;
            if (joining.Invitation.Value == accepted)
                joining.Invitation.Value = null;
            if (next != null)
                signals.Fire(next);
        }
    }
}

public sealed class JoinRoomByInviteCommand(GameVsFriendJoining joining, RealtimeClient client, ClientRoomInfo room) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (client.InRoom || joining.Invitation.Value is not { } invitation)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        client.JoinRoom(invitation.RoomName);
        room.IsRoomForFriend = true;
        return ExecutionResult.Success;
    }
}
