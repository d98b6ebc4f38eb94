using GameLogic.Commands;
using Protocol.Realtime;

namespace Game.Network;

/// <summary>Lets the table follow who is in the room and what he has, for as long as its scene is loaded.</summary>
public sealed class InRoomCallbacks(
    RealtimeClient client,
    UpdatePlayerProperties updateProperties,
    UpdatePlayerConnectionStatusCommand updateConnections,
    UpdateTournamentLeaderboardCommand updateLeaderboard) : IRoomWatcher, IMatchmakingWatcher, IInitialize, IDisposable
{
    public void Initialize() => client.Register(this);
    public void Dispose() => client.Unregister(this);

    /// <summary>A player who comes back may have missed changes.</summary>
    public void JoinedRoom()
    {
        foreach (var player in client.CurrentRoom!.Players)
            updateProperties.Run(player.ActorNumber, player.CustomProperties);
    }

    public void PlayerEntered(Player player)
    {
        updateProperties.RunOnConnect(player.ActorNumber, player.CustomProperties);
        updateConnections.Run();
    }

    public void PlayerLeft(Player player) => updateConnections.Run();
    public void PlayerPropertiesChanged(Player player, Table changed) => updateProperties.Run(player.ActorNumber, changed);
    public void RoomPropertiesChanged(Table changed) => updateLeaderboard.Run(changed);
}
