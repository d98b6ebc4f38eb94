using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Rooms;

/// <summary>Emoji and phrases between the players of a match. Only what the pickers offer is passed on.</summary>
internal sealed class QuickChat(AccountBook accounts, ChatMenu menu)
{
    private const int Emoji = 0;
    private const int Phrase = 1;

    /// <returns>False when the message is not one of the picker's; nobody hears it then.</returns>
    public bool Pass(Seat from, Table content)
    {
        if (content[0] is not Table message || !IsOffered(from, message))
            return false;

        foreach (var seat in from.Room.Seats.Where(seat => seat != from))
            seat.Send(NetworkCodes.Game.ReceiveChatMessage, new Table { { 2, from.ActorNumber - 1 }, { 3, new Table { { 0, message[0] }, { 1, message[1] } } } });
        return true;
    }

    private bool IsOffered(Seat from, Table message) => (message[0], message[1]) switch
    {
        (Emoji, string text) => menu.Offers(accounts.Get(from.AccountId), ChatItemKind.Emoji, text),
        (Phrase, string text) => menu.Offers(accounts.Get(from.AccountId), ChatItemKind.Phrase, text),
        _ => false,
    };
}
