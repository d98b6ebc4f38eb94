using System.Diagnostics.CodeAnalysis;

namespace Protocol.Wire;

/// <summary>
/// One end of a connection: whole messages as bytes, in order. Its owner polls it from his loop; nothing ever comes back
/// inside a call.
/// </summary>
public interface ILink
{
    LinkState State { get; }

    /// <summary>Why the link closed by itself; null while it is open and after <see cref="Close"/>.</summary>
    string? Fault { get; }

    /// <summary>Called on any thread after each message that arrives and after the end. Set before the link starts.</summary>
    Action? Stirred { get; set; }

    /// <summary>
    /// Asked for each message as it arrives, by its length and on any thread, whether it may come in. After the first no
    /// nothing more is read. Set before the link starts.
    /// </summary>
    Func<int, bool>? Admits
    {
        get => null;
        set
        {
        }
    }

    /// <summary>Messages that have arrived and wait to be taken.</summary>
    int Waiting { get; }

    /// <summary>Bytes in memory that the other side has not read or not finished, or that wait to be taken.</summary>
    long Held => 0;

    /// <summary>Takes the next message. Those that came before the end of the link can still be taken after it.</summary>
    bool TryTake([NotNullWhen(true)] out byte[]? message);

    /// <summary>Sends a message; on a closed link it is lost, as it would be on the way.</summary>
    void Send(byte[] message);

    /// <summary>Ends the link after what was sent before.</summary>
    void Close();

    /// <summary>Ends the link at once and forgets what was to be sent.</summary>
    void GiveUp(string fault) => Close();
}
