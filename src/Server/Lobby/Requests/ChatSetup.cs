using Protocol;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>What the player can say during a match.</summary>
internal sealed class ChatSetup(ServerSettings settings) : ILobbyRequest
{
    private const int Emoji = 2;
    private const int Phrase = 3;

    public byte Code => NetworkCodes.Master.ChatSetup;

    public Table Answer(Session session, Table content)
    {
        session.Raise(Code, new Table
        {
            {
                0,
                settings.Chat.Emoji.Select(text => Item(Emoji, text))
                    .Concat(settings.Chat.Phrases.Select(text => Item(Phrase, text)))
                    .ToArray()
            },
        });
        return new Table();
    }

    private static Table Item(int kind, string text) => new() { { 3, kind }, { 5, text } };
}
