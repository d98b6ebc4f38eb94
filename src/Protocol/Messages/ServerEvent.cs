using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>An event by one of the codes of <see cref="NetworkCodes"/>. With nothing to say its content is an empty table.</summary>
public sealed record ServerEvent(byte Code, Table Content) : Notice
{
    internal const byte Number = 11;

    /// <param name="told">A record that bears <see cref="EventAttribute"/>.</param>
    public static ServerEvent Of<T>(T told) where T : class => new(TableRecord.Kind<T, EventAttribute>().Code, TableRecord.ToTable(told));

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Byte(Code);
        to.Table(Content);
    }

    internal static ServerEvent Read(MessageReader from) => new(from.Byte(), from.Table());
}
