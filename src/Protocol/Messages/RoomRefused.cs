using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>No room was created or joined; the client stays where it was.</summary>
/// <param name="Code">One of <see cref="ReturnCodes"/>, but never <see cref="ReturnCodes.Ok"/>.</param>
public sealed record RoomRefused(short Code, string Message) : Notice
{
    internal const byte Number = 5;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Short(Code);
        to.Text(Message);
    }

    internal static RoomRefused Read(MessageReader from) => new(from.Short(), from.Text());
}
