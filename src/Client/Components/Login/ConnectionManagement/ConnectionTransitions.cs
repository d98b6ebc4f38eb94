using State = Components.ConnectionManagement.ConnectionInternalState;
using Target = Components.ConnectionManagement.ConnectionTargetState;

namespace Components.ConnectionManagement;

/// <summary>Knows the next step from any state towards any target.</summary>
public sealed class ConnectionTransitions(IConnectionActions actions)
{
    /// <summary>Takes the next step, if there is one to take now.</summary>
    public void MakeTransition(State current, Target target) => Next(current, target)?.Invoke();

    private Action? Next(State current, Target target) => (current, target) switch
    {
        (_, Target.None) or (State.Intermediate, _) => null,

        (State.Disconnected, Target.Disconnected) => actions.OnTargetStateReached,
        (_, Target.Disconnected) => actions.Disconnect,

        (State.InRoom, Target.Lobby) => actions.LeaveRoom,
        (State.InRoom, _) => actions.OnTargetStateReached,
        (_, Target.Rejoin) => actions.Rejoin,

        (State.Disconnected, _) => actions.ConnectToMaster,
        (State.OnMaster, _) => actions.ConnectToLobby,

        (State.InLobby, Target.Lobby) => actions.OnTargetStateReached,
        (State.InLobby, Target.CreateRandomRoom) => actions.CreateRandomRoom,
        (State.InLobby, Target.JoinRandomRoom) => actions.JoinRandomRoom,
        (State.InLobby, Target.JoinSpecificRoom) => actions.JoinSpecificRoom,
        (State.InLobby, Target.CreateRoomForFriend) => actions.CreateRoomForFriend,
        (State.InLobby, Target.CreateTournamentRoom) => actions.CreateTournamentRoom,

        _ => throw new InvalidOperationException($"[ConnectionTransition] Couldn't make transition from {current} towards {target}"),
    };
}
