using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The first request of every connection. Answered by <see cref="LoggedIn"/> or <see cref="LoginRefused"/>.</summary>
public sealed record Login(Credentials Credentials) : Request
{
    internal const byte Number = 1;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Credentials.UserId);
        to.Text(Credentials.ToQuery());
    }

    internal static Login Read(MessageReader from) => new(Credentials.FromQuery(from.Text(), from.Text()));
}
