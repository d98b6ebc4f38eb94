using Protocol.Lobby;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Events;

internal sealed class ActiveEvents(TimedEvents events) : LobbyRequest<AskForEvents>
{
    protected override void Hear(Session session, AskForEvents asked) => events.Tell(session);
}
