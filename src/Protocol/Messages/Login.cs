using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The first request of every connection. Answered by <see cref="LoggedIn"/> or <see cref="LoginRefused"/>.</summary>
/// <param name="ApplicationId">Tells games apart on a server that holds several; ours is the empty text.</param>
public sealed record Login(string ApplicationId, Credentials Credentials) : Request
{
    internal const byte Number = 1;

    /// <summary>Stands second in every login. Raise it when a message changes its form.</summary>
    internal const byte ProtocolVersion = 1;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Byte(ProtocolVersion);
        to.Text(ApplicationId);
        to.Text(Credentials.UserId);
        to.Text(Credentials.ToQuery());
    }

    internal static Login Read(MessageReader from)
    {
        from.Byte();
        return new(from.Text(), Credentials.FromQuery(from.Text(), from.Text()));
    }
}
