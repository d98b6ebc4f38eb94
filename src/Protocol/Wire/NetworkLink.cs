using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;
using System.Threading.Channels;

namespace Protocol.Wire;

/// <summary>A link over a real connection. Two background tasks move the bytes; the owner's loop never waits for them.</summary>
/// <param name="open">Opens the connection, or hands over one that is open.</param>
/// <param name="longestMessage">Bytes that a message from the other side may have at the moment.</param>
/// <param name="hasLastWord">
/// After <see cref="Close"/> the connection stays until the other side has closed it too: bytes on their way are lost
/// when a connection is closed under them.
/// </param>
/// <param name="mostWaiting">When so many messages wait to be taken, their sender has to wait, too, so that nobody fills the memory.</param>
[SuppressMessage("Design", "CA1001", Justification = "The source is used until the last moment and holds nothing that must be freed.")]
internal sealed class NetworkLink(Func<CancellationToken, Task<IDuplexPipe>> open, Func<int> longestMessage, bool hasLastWord, int mostWaiting = 16) : ILink
{
    private const int MostUnsentBytes = 2 * Limits.NoticeBytes;

    /// <summary>Sent in one go.</summary>
    private const int Batch = 64 * 1024;

    /// <summary>For the last messages to leave and for the other side to close.</summary>
    private static readonly TimeSpan _closingTime = TimeSpan.FromSeconds(2);

    private readonly CancellationTokenSource _end = new();
    private readonly Channel<byte[]> _arrived = Channel.CreateBounded<byte[]>(mostWaiting);
    private readonly Channel<byte[]> _toSend = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private volatile LinkState _state = LinkState.Opening;
    private volatile bool _closedByOwner;
    private long _unsentBytes;
    private long _untakenBytes;
    private long _unfinishedBytes;

    public LinkState State => _state;

    public string? Fault { get; private set; }

    public Action? Stirred { get; set; }

    public Func<int, bool>? Admits { get; set; }

    public int Waiting => _arrived.Reader.Count;

    public long Held => Interlocked.Read(ref _unsentBytes) + Interlocked.Read(ref _untakenBytes) + Interlocked.Read(ref _unfinishedBytes);

    public bool TryTake([NotNullWhen(true)] out byte[]? message)
    {
        if (!_arrived.Reader.TryRead(out message))
            return false;

        Interlocked.Add(ref _untakenBytes, -message.Length);
        return true;
    }

    public void Send(byte[] message)
    {
        if (Interlocked.Add(ref _unsentBytes, message.Length) > MostUnsentBytes)
            GiveUp("The other side does not read what it is sent.");
        else
            _toSend.Writer.TryWrite(message);
    }

    public void Close()
    {
        _closedByOwner = true;
        _state = LinkState.Closed;
        _toSend.Writer.TryComplete();
        _end.CancelAfter(_closingTime);
    }

    public void GiveUp(string fault)
    {
        if (!_closedByOwner)
            Fault ??= fault;
        _toSend.Writer.TryComplete();
        _end.Cancel();
    }

    /// <summary>Moves the bytes until the connection is over. Never ends in an exception.</summary>
    public async Task Run()
    {
        try
        {
            var connection = await open(_end.Token);
            if (!_closedByOwner)
                _state = LinkState.Open;
            await Task.WhenAll(Watched(Read(connection.Input)), Watched(Write(connection.Output)));
            await Watched(connection.Input.CompleteAsync().AsTask());
            await Watched(connection.Output.CompleteAsync().AsTask());
        }
        catch (Exception error)
        {
            GiveUp(error.Message);
        }

        _state = LinkState.Closed;
        _toSend.Writer.TryComplete();
        while (_toSend.Reader.TryRead(out _))
        {
            // Whoever still knows the link does not keep what it could not send.
        }

        Stirred?.Invoke();
    }

    /// <summary>Whatever ends one direction ends the other.</summary>
    private async Task Watched(Task direction)
    {
        try
        {
            await direction;
        }
        catch (Exception error)
        {
            GiveUp(error.Message);
        }
    }

    private async Task Read(PipeReader input)
    {
        while (true)
        {
            var result = await input.ReadAsync(_end.Token);
            var bytes = result.Buffer;
            while (Frame.TryTake(ref bytes, longestMessage(), out var message))
            {
                if (_closedByOwner)
                    continue;
                if (Admits?.Invoke(message.Length) == false)
                {
                    // The connection stays for the last word.
                    Stirred?.Invoke();
                    await Task.Delay(Timeout.Infinite, _end.Token);
                }

                Interlocked.Add(ref _untakenBytes, message.Length);
                await _arrived.Writer.WriteAsync(message, _end.Token);
                Stirred?.Invoke();
            }

            Interlocked.Exchange(ref _unfinishedBytes, bytes.Length);
            input.AdvanceTo(bytes.Start, bytes.End);
            if (result.IsCompleted)
                break;
        }

        GiveUp("The other side closed the connection.");
    }

    private async Task Write(PipeWriter output)
    {
        // Every end completes the channel. A wait that could also be cancelled would cost some memory each time.
        while (await _toSend.Reader.WaitToReadAsync())
        {
            long bytes = 0;
            while (bytes < Batch && _toSend.Reader.TryRead(out var message))
            {
                Frame.Write(output, message);
                bytes += message.Length;
            }

            await output.FlushAsync(_end.Token);
            Interlocked.Add(ref _unsentBytes, -bytes);
        }

        if (!hasLastWord)
            _end.Cancel();
    }
}
