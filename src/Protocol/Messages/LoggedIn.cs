using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The login was accepted; the client may join the lobby or a room.</summary>
public sealed record LoggedIn : Notice
{
    internal const byte Number = 1;

    internal override void Write(MessageWriter to) => to.Byte(Number);
}
