using Components.GameServices;
using Components.GameVsFriend;
using Protocol.Lobby;
using Protocol.Realtime;
using static Protocol.NetworkCodes;

namespace Components.WaitingMatch;

/// <summary>The player has asked for a match, and the server leads him back to one that he has left without an end.</summary>
public sealed class MatchWaitsSignal;

/// <summary>The next match, if the player wants one after this, is to be like the one in whose room he sits.</summary>
public sealed class ChooseTableOfRoomSignal;

/// <summary>
/// Leads back to a match that waits, wherever the player has asked for one and whatever kind it is. The screens on which he
/// chooses know their own kind alone, so they are out of it from the moment in which he sits in the room.
/// </summary>
public sealed class ReturnToMatch(ReturnToMatchCommand command, IContextManager contexts, IClearResponseAction responses, Signals signals) : IInitialize
{
    private bool _isAwaited;

    public void Initialize()
    {
        signals.On<MatchWaitsSignal>(_ => _isAwaited = true);
        signals.On<JoinRoomFailedSignal>(_ => _isAwaited = false);
        signals.On<StartCreatingRoomSignal>(_ => _isAwaited = false);
        signals.On<JoinedRoomSignal>(_ =>
        {
            // Nobody has to be told of it in the lobby any more.
            responses.ClearResponse(MessageKey.Of<MatchWaits>());
            // If no match comes of it, the server tells it again in the lobby.
            responses.ClearResponse(MessageKey.Of<MatchOver>());
            if (!_isAwaited)
                return;
            _isAwaited = false;
            contexts.EndCreation();
            command.Run();
        });
    }
}

public sealed class ReturnToMatchCommand(
    RealtimeClient client,
    ClientRoomInfo roomInfo,
    IntermediatePlayersInfo players,
    ApplicationState state,
    IConnectionTasks connection,
    Scenes loaded,
    SceneTransitionController scenes,
    TellMatchIsOver tellIsOver,
    Signals signals,
    Clock clock) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double Patience = 10;

    public object ID => typeof(ReturnToMatchCommand);

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if (client.CurrentRoom is not { } room)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        roomInfo.IsRoomForFriend = room.CustomProperties[RoomCreation.VsFriend] is true;
        var isTournament = room.CustomProperties[RoomCreation.Tournament] is string { Length: > 0 };
        // The table hears the server only if it is there, and "New game" on the result is answered where such matches are chosen.
        string[] needed = [SceneNames.Game, isTournament ? SceneNames.TournamentGame : SceneNames.SelectGameScene];
        await scenes.Prepare(signals, clock, Patience, [.. needed.Where(name => !loaded.IsLoaded(name))]);
        signals.Fire<ChooseTableOfRoomSignal>();
        // What the server has said by then may have been lost. Whoever is ready hears it again.
        if (!state.IsGameRunning)
            players.Local.SetReady(true, sendToServer: true);

        if (room.MaxPlayers > 1)
        {
            // It makes the two known to each other, and goes on by itself.
            scenes.SetActiveScenes(SceneNames.Lobby_Background, SceneNames.FindOpponent);
            return ExecutionResult.Success;
        }
        var moves = scenes.Moves;
        await clock.Comes(() => state.IsGameRunning || !client.InRoom || scenes.Moves != moves, Patience);
        // It may have ended meanwhile, and its result leads on.
        if (scenes.Moves != moves)
            return ExecutionResult.Success;
        if (state.IsGameRunning)
        {
            scenes.SetActiveScenes(SceneNames.Game);
            return ExecutionResult.Success;
        }
        connection.JoinLobby();
        scenes.SetActiveScenes(SceneNames.Lobby_Background, SceneNames.Lobby_Main);
        await tellIsOver.Execute(CancellationToken.None);
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }
}
