using Protocol;
using Server.Settings;

namespace Server.Rooms;

/// <summary>Emoji and phrases between the players of a match. Only what the pickers offer is passed on.</summary>
public sealed class QuickChat(ChatSettings settings)
{
    private const int Emoji = 0;
    private const int Phrase = 1;

    /// <exception cref="ProtocolException">The message is not from the picker.</exception>
    public void Pass(Seat from, Table content)
    {
        var message = content.Get<Table>(0);
        var (kind, text) = (message.Get<int>(0), message.Get<string>(1));
        var isOffered = kind switch
        {
            Emoji => settings.Emoji.Contains(text),
            Phrase => settings.Phrases.Contains(text),
            _ => false,
        };
        if (!isOffered)
            throw new ProtocolException("The chat message is none of those on offer.");

        foreach (var seat in from.Room.Seats.Where(seat => seat != from))
            seat.Send(NetworkCodes.Game.ReceiveChatMessage, new Table { { 2, from.ActorNumber - 1 }, { 3, message } });
    }
}
