using Protocol;

namespace Server.Lobby.Requests;

/// <summary>What a player may ask for outside a match, one class for each request.</summary>
public interface ILobbyRequest
{
    /// <summary>Its number in <see cref="NetworkCodes.Master"/>.</summary>
    byte Code { get; }

    /// <summary>Does what is asked; events that belong to it are sent from here and arrive before the answer.</summary>
    /// <returns>The content of the answer.</returns>
    /// <exception cref="ProtocolException">The content is not what the request needs.</exception>
    Table Answer(Session session, Table content);
}
