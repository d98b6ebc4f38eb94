using Protocol.Lobby;
using Server.Accounts;
using Server.Settings;

namespace Server.Lobby;

/// <summary>What a player can say during a match: what everybody can, and then what he has won.</summary>
internal sealed class ChatMenu(ServerSettings settings)
{
    private const string EmojiFolder = "emoji/";

    public ChatChoice For(Account player) => new(
    [
        .. settings.Chat.Emoji.Select(name => new ChatItem(ChatItemKind.Emoji, name)),
        .. settings.Chat.Phrases.Select(name => new ChatItem(ChatItemKind.Phrase, name)),
        .. player.ChatItems.Select(name => new ChatItem(KindOf(name), name)),
    ]);

    public bool Offers(Account player, ChatItemKind kind, string name) =>
        (kind == ChatItemKind.Emoji ? settings.Chat.Emoji : settings.Chat.Phrases).Contains(name) || (player.ChatItems.Contains(name) && KindOf(name) == kind);

    private static ChatItemKind KindOf(string name) => name.StartsWith(EmojiFolder, StringComparison.Ordinal) ? ChatItemKind.Emoji : ChatItemKind.Phrase;
}
