using Protocol.Lobby;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>What the player can say during a match.</summary>
internal sealed class ChatSetup(ServerSettings settings) : LobbyRequest<AskForChat>
{
    protected override void Hear(Session session, AskForChat asked) => session.Tell(new ChatChoice(
    [
        .. settings.Chat.Emoji.Select(name => new ChatItem(ChatItemKind.Emoji, name)),
        .. settings.Chat.Phrases.Select(name => new ChatItem(ChatItemKind.Phrase, name)),
    ]));
}
