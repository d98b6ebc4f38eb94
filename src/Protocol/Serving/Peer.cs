using System.Diagnostics.CodeAnalysis;
using Protocol.Messages;
using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>A client's connection, seen from the server. Used on the server's loop only.</summary>
public sealed class Peer
{
    private readonly ILink _link;
    private readonly Queue<byte[]> _held = [];
    private int _holds;
    private int _isInQueue;
    private string? _closeReason;

    internal Peer(ILink link, string address, TimeProvider time)
    {
        _link = link;
        Address = address;
        Budget = new Budget(time);
        link.Admits = Budget.Takes;
    }

    /// <summary>Where the client is, for the log.</summary>
    public string Address { get; }

    /// <summary>Whatever the server remembers about this connection.</summary>
    public object? Session { get; set; }

    public bool IsLoggedIn { get; private set; }

    /// <summary>It was closed because it sent more than any player does.</summary>
    public bool HasFlooded => Budget.IsOverdrawn;

    public bool IsOpen => _link.State != LinkState.Closed;

    internal Budget Budget { get; }

    /// <summary>Bytes that the server keeps in memory for this client.</summary>
    internal long Held => _link.Held;

    /// <summary>Nobody on the way can read along.</summary>
    internal bool IsSafe { get; set; } = true;

    internal bool HasAsked { get; set; }

    /// <summary>Another message waits to be heard.</summary>
    internal bool HasMore => _closeReason is null && _link.Waiting > 0;

    /// <summary>Rounds of the listener since the client was last heard.</summary>
    internal int QuietRounds { get; set; }

    /// <summary>The handler knows that the connection is over.</summary>
    internal bool IsOver { get; set; }

    internal string CloseReason => _closeReason ?? _link.Fault ?? "The connection is over.";

    /// <summary>Sends a notice; after the end of the connection it goes nowhere. A refused login ends the connection.</summary>
    public void Send(Notice notice)
    {
        var message = notice.ToBytes();
        if (message.Length > Limits.NoticeBytes)
            throw new InvalidOperationException($"{notice.GetType().Name} takes {message.Length} bytes; {Limits.NoticeBytes} are allowed.");

        // From now on the client may send more, and it may do so as soon as it hears of it.
        IsLoggedIn |= notice is LoggedIn;
        if (_holds > 0)
            _held.Enqueue(message);
        else
            _link.Send(message);
        if (notice is LoginRefused refusal)
            Close($"The login was refused: {refusal.Message}");
    }

    /// <summary>Sends an event; without content the client gets an empty table.</summary>
    public void Raise(byte eventCode, Table? content = null) => Send(new ServerEvent(eventCode, content ?? Table.Empty));

    /// <summary>Answers a custom request.</summary>
    public void Reply(CustomRequest request, Table? content = null) => Send(OperationResponse.To(request.Code, content));

    /// <summary>What is sent from now on waits until something is done.</summary>
    /// <param name="whenDone">Is given what to call then, on the server's loop.</param>
    public void HoldUntil(Action<Action> whenDone)
    {
        _holds++;
        whenDone(() =>
        {
            if (--_holds == 0)
                SendHeld();
        });
    }

    /// <summary>Closes the connection and tells the client why.</summary>
    public void Drop(string reason)
    {
        if (!IsOpen)
            return;

        Send(new Goodbye(reason));
        Close(reason);
    }

    /// <summary>Closes the connection without waiting for a client that doesn't read.</summary>
    internal void GiveUp(string reason) => _link.GiveUp(reason);

    /// <summary>Something has arrived, on whatever thread.</summary>
    /// <returns>False when the peer waits for its turn already.</returns>
    internal bool JoinsQueue() => Interlocked.Exchange(ref _isInQueue, 1) == 0;

    /// <summary>Before the peer is looked at, so that nothing that arrives meanwhile is missed.</summary>
    internal void LeavesQueue() => Interlocked.Exchange(ref _isInQueue, 0);

    /// <summary>What still comes after the server has closed the connection is not heard any more.</summary>
    internal bool TryTake([NotNullWhen(true)] out byte[]? message)
    {
        message = null;
        return _closeReason is null && _link.TryTake(out message);
    }

    private void SendHeld()
    {
        while (_held.TryDequeue(out var message))
            _link.Send(message);
    }

    private void Close(string reason)
    {
        _closeReason ??= reason;
        SendHeld();
        _link.Close();
        _link.Stirred?.Invoke();
    }
}
