using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>A request of <see cref="NetworkCodes.Master"/>. Each gets one answer: an <see cref="OperationResponse"/> for it.</summary>
public sealed record CustomRequest(short Code, Table Content) : Request
{
    internal override void Write(MessageWriter to)
    {
        to.Byte(OperationCodes.Custom);
        to.Short(Code);
        to.Table(Content);
    }

    internal static CustomRequest Read(MessageReader from) => new(from.Short(), from.Table());
}
