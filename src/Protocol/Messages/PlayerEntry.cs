using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>One seat of a room as it is when somebody joins.</summary>
public sealed record PlayerEntry(int ActorNumber, bool IsInactive, Table Properties)
{
    internal const int LeastBytes = 6;

    internal void Write(MessageWriter to)
    {
        to.Int(ActorNumber);
        to.Bool(IsInactive);
        to.Table(Properties);
    }

    internal static PlayerEntry Read(MessageReader from) => new(from.Int(), from.Bool(), from.Table());
}
