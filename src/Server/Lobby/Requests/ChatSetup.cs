using Protocol.Lobby;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>What the player can say during a match.</summary>
internal sealed class ChatSetup(AccountBook accounts, ChatMenu menu) : LobbyRequest<AskForChat>
{
    protected override void Hear(Session session, AskForChat asked) => session.Tell(menu.For(accounts.Get(session.PlayerId)));
}
