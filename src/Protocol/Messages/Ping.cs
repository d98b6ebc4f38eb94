using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Asks whether the server is still there. Answered at once by an <see cref="OperationResponse"/> for it.</summary>
public sealed record Ping(Table Parameters) : Request
{
    internal override void Write(MessageWriter to)
    {
        to.Byte(OperationCodes.Ping);
        to.Table(Parameters);
    }

    internal static Ping Read(MessageReader from) => new(from.Table());
}
