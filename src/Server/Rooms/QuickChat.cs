using Protocol;
using Server.Settings;

namespace Server.Rooms;

/// <summary>Emoji and phrases between the players of a match. Only what the pickers offer is passed on.</summary>
public sealed class QuickChat(ChatSettings settings)
{
    private const int Emoji = 0;
    private const int Phrase = 1;

    /// <returns>False when the message is not one of the picker's; nobody hears it then.</returns>
    public bool Pass(Seat from, Table content)
    {
        if (content[0] is not Table message || !IsOffered(message))
            return false;

        foreach (var seat in from.Room.Seats.Where(seat => seat != from))
            seat.Send(NetworkCodes.Game.ReceiveChatMessage, new Table { { 2, from.ActorNumber - 1 }, { 3, new Table { { 0, message[0] }, { 1, message[1] } } } });
        return true;
    }

    private bool IsOffered(Table message) => (message[0], message[1]) switch
    {
        (Emoji, string text) => settings.Emoji.Contains(text),
        (Phrase, string text) => settings.Phrases.Contains(text),
        _ => false,
    };
}
