using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;

namespace Server.Hosting;

/// <summary>Hands the connections of the game's port to the server. Plain ones are taken from this machine only.</summary>
internal sealed class GameConnections(GameServer server, ClientRoads roads) : ConnectionHandler
{
    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        var client = connection.RemoteEndPoint?.ToString() ?? connection.ConnectionId;
        roads.Open(client, connection.LocalEndPoint);
        var isSafe = connection.Features.Get<ITlsHandshakeFeature>() is not null
            || ServerProgram.IsHere((connection.RemoteEndPoint as IPEndPoint)?.Address);
        await server.Listener.Accept(connection.Transport, client, isSafe);
        roads.Close(client);
    }
}
