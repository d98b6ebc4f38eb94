using Components.WaitingMatch;
using Protocol.Lobby;
using Protocol.Realtime;

namespace Components.GameVsFriend;

/// <summary>Opens a table for two, invites the friend and waits for him. However that ends, the player can go on.</summary>
public sealed class InvitationChain(
    IGameVsFriendCreation challenge,
    IConnectionTasks connection,
    SceneTransitionController scenes,
    IContextManager contexts,
    ApplicationState applicationState,
    ServerTalk server,
    RealtimeClient client,
    Signals signals,
    Clock clock) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double CreationTimeout = 30;
    private const double WaitingTimeout = 30;

    private static readonly string[] _screens = [SceneNames.SelectGameScene, SceneNames.Game];

    private bool _hasLeft;
    private bool _isRoomGone;

    public object ID => typeof(InvitationChain);

    /// <summary>Why the friend for whom the player waits doesn't come.</summary>
    public FriendsRoomClosed? Refusal { get; set; }

    /// <summary>The match begins when he is there.</summary>
    private bool IsRoomFull => client is { InRoom: true, CurrentRoom: { } room } && room.PlayerCount == room.MaxPlayers;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if (challenge.Opponent is not { } friend)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        Covers(ScriptLocalization.creating_room);
        await scenes.Prepare(signals, clock, CreationTimeout, _screens);
        var isElsewhere = false;
        using (signals.On<MatchWaitsSignal>(_ => isElsewhere = true))
        {
            if (!await connection.Reaches(tasks => tasks.CreateRoomForFriend(), signals, clock, CreationTimeout))
            {
                GoBack();
                return ExecutionResult.Failure(FailureReason.Unspecified);
            }
        }
        // An unfinished match comes first.
        if (isElsewhere)
            return ExecutionResult.Success;

        server.Tell(new InviteToPlay([friend.Id], [1]));
        signals.Fire(new SetTextForMessageBoxSignal(ScriptLocalization.waiting_for_friend));
        if (await WaitForFriend())
        {
            scenes.SetActiveScenes(SceneNames.FindOpponent, SceneNames.Lobby_Background);
            return ExecutionResult.Success;
        }
        connection.JoinLobby();
        GoBack();
        if (!_hasLeft)
            signals.Fire(_isRoomGone ? SystemMessageConfigurationSignal.SearchEnded
                : Refusal is { IsBetTooHigh: true } ? SystemMessageConfigurationSignal.BetTooHighForFriend
                : SystemMessageConfigurationSignal.ChallengeNotAccepted);
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }

    /// <summary>The player doesn't want to wait any longer.</summary>
    /// <returns>False when he waits for nobody.</returns>
    public bool Leave()
    {
        _hasLeft |= applicationState.IsWaitingForFriend;
        return applicationState.IsWaitingForFriend;
    }

    /// <summary>A connection that is lost and comes back in time costs nothing.</summary>
    private async Task<bool> WaitForFriend()
    {
        var isLost = false;
        _hasLeft = _isRoomGone = false;
        Refusal = null;
        applicationState.IsWaitingForFriend = true;
        using (signals.On<LostConnectionSignal>(_ => isLost = true))
        using (signals.On<RestoredConnectionSignal>(_ =>
        {
            isLost = false;
            Covers(ScriptLocalization.waiting_for_friend);
        }))
        // The server has been started anew, and knows nothing of the room.
        using (signals.On<FailedNetworkTaskSignal>(_ => (_isRoomGone, isLost) = (true, false)))
            await clock.Comes(() => IsRoomFull || _hasLeft || (!client.InRoom && !isLost), WaitingTimeout);
        applicationState.IsWaitingForFriend = false;
        // Nobody looks after it any more.
        if (isLost)
        {
            _isRoomGone = true;
            signals.Fire<LostConnectionSignal>();
        }
        return IsRoomFull;
    }

    private void Covers(string text)
    {
        scenes.LoadAndActivate(SceneNames.Reconnect);
        signals.Fire(new SetTextForMessageBoxSignal(text));
    }

    private void GoBack()
    {
        // The table was made ready for nothing.
        contexts.DeactivateContext(ExecutionContext.Game);
        scenes.Deactivate(SceneNames.Reconnect, false);
    }
}

/// <summary>The server has closed the friends' room: the other one can't come, or has left before the match.</summary>
public sealed class LeaveRoomCommand(
    IConnectionTasks connection, SceneTransitionController scenes, ApplicationState applicationState, ClientRoomInfo room, InvitationChain challenge,
    RealtimeClient client, Signals signals)
    : MessageCommand<FriendsRoomClosed>
{
    public override void Hear(FriendsRoomClosed message)
    {
        // Whoever still waits for his friend is told by the one who waits.
        var isSearching = scenes.IsInSight(SceneNames.FindOpponent);
        if (!room.IsRoomForFriend || !(isSearching || applicationState.IsWaitingForFriend))
            return;
        challenge.Refusal = message;
        // Who opens the table is the first there.
        var isGuest = client.CurrentRoom?.Players.Any(player => player is { IsLocal: true, ActorNumber: > 1 }) == true;
        connection.JoinLobby();
        if (!isSearching)
            return;
        scenes.SetActiveScenes(SceneNames.Lobby_Main, SceneNames.Lobby_Background);
        signals.Fire(isGuest ? SystemMessageConfigurationSignal.NobodyWaits : SystemMessageConfigurationSignal.ChallengeNotAccepted);
    }
}

internal static class TableForFriends
{
    /// <summary>Gets the client to the table that it asks for.</summary>
    /// <returns>False when there is none for it. Then it goes to the lobby, where it also ends after a long break, or has given up its connection.</returns>
    public static async Task<bool> Reaches(this IConnectionTasks connection, Action<IConnectionTasks> asks, Signals signals, Clock clock, double patience)
    {
        bool? isThere = null;
        using (signals.On<TargetStateReachedSignal>(_ => isThere = connection.IsRoomWanted))
        using (signals.On<CreateRoomFailedSignal>(refusal => Refuse(refusal.ReturnCode)))
        using (signals.On<JoinRoomFailedSignal>(refusal => Refuse(refusal.ReturnCode)))
        {
            asks(connection);
            await clock.Comes(() => isThere != null, patience);
        }
        if (isThere != true && connection.IsRoomWanted)
            connection.JoinLobby();
        return isThere == true;

        // An unfinished match comes first, and the client is on its way to that.
        void Refuse(int code)
        {
            if (code != ReturnCodes.StillInactiveMember)
                isThere = false;
        }
    }
}

internal static class ScenePreparation
{
    /// <summary>Has scenes ready but hidden, so that nobody waits for them later.</summary>
    public static async Task Prepare(this SceneTransitionController scenes, Signals signals, Clock clock, double patience, params string[] names)
    {
        var waiting = names.ToHashSet();
        using (signals.On<SceneDeactivatedSignal>(signal => waiting.Remove(signal.SceneName)))
        {
            foreach (var name in names)
                scenes.LoadAndDeactivate(name, true);
            await clock.Comes(() => waiting.Count == 0, patience);
        }
    }
}
