using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>What a push service would deliver to the device, an invitation to a match for example.</summary>
public sealed record PushNotification(Table Data) : Notice
{
    /// <summary>Under this key stands what it is about.</summary>
    public const string Kind = "md";

    internal const byte Number = 13;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Table(Data);
    }

    internal static PushNotification Read(MessageReader from) => new(from.Table());
}
