using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Answered by <see cref="LobbyJoined"/>.</summary>
public sealed record JoinLobby(string Name, LobbyType Type) : Request
{
    internal const byte Number = 2;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Name);
        to.Byte((byte)Type);
    }

    internal static JoinLobby Read(MessageReader from) => new(from.Text(), (LobbyType)from.Byte());
}
