using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Raises an event in the room. It goes to the room's logic, which alone decides what others hear of it.</summary>
/// <param name="Targets">Actor numbers the sender had in mind; none means the others in the room.</param>
public sealed record RaiseEvent(byte Code, Table Content, int[] Targets) : Request
{
    internal override void Write(MessageWriter to)
    {
        to.Byte(OperationCodes.RaiseEvent);
        to.Byte(Code);
        to.Table(Content);
        to.Ints(Targets);
    }

    internal static RaiseEvent Read(MessageReader from) => new(from.Byte(), from.Table(), from.Ints());
}
