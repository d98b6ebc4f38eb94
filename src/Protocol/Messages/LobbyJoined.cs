using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The client is in the lobby.</summary>
public sealed record LobbyJoined : Notice
{
    internal const byte Number = 3;

    internal override void Write(MessageWriter to) => to.Byte(Number);
}
