using Microsoft.AspNetCore.Connections;

namespace Server.Hosting;

/// <summary>Hands the connections of the game's port to the server.</summary>
internal sealed class GameConnections(GameServer server, ClientRoads roads) : ConnectionHandler
{
    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        var client = connection.RemoteEndPoint?.ToString() ?? connection.ConnectionId;
        roads.Open(client, connection.LocalEndPoint);
        await server.Listener.Accept(connection.Transport, client);
        roads.Close(client);
    }
}
