using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The login failed. The server closes the connection after it.</summary>
public sealed record LoginRefused(string Message) : Notice
{
    /// <summary>Tells the player to update the program; after every other message the client tries again by itself.</summary>
    public const string VersionNotAllowed = "Version not allowed";

    /// <summary>The client is newer than the server. All later ones have to understand this, so it stays as it is.</summary>
    public const string ServerIsOlder = "The server is older";

    /// <summary>The server has no room for anything new: on the player's own machine that is his to mend.</summary>
    public const string CannotWrite = "Nothing can be written down";

    internal const byte Number = 2;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Message);
    }

    internal static LoginRefused Read(MessageReader from) => new(from.Text());
}
