using System.Collections.Concurrent;
using System.IO.Pipelines;
using Protocol.Messages;
using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>
/// Brings what the clients ask to the server's loop, one message of each in turn, and takes care of what is no
/// matter of the game: damaged messages, requests before the login, connections without a sign of life, and clients that
/// ask for more than a server can give one of many.
/// </summary>
public sealed class PeerListener : IDisposable
{
    /// <summary>A client that has nothing to say sends a sign of life every ten seconds.</summary>
    private const int MostQuietRounds = 3;

    /// <summary>A login comes at once, also over a slow line.</summary>
    private const int MostRoundsBeforeLogin = 2;

    /// <summary>When so many have come after somebody who still hasn't logged in, he has to go.</summary>
    private const int MostStrangers = 1000;

    /// <summary>Bytes in memory for all clients together; those who don't read what they asked for take the most.</summary>
    private const long MostHeld = 128 * 1024 * 1024;

    private static readonly TimeSpan _round = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan _betweenWeighings = TimeSpan.FromMilliseconds(100);

    private readonly IPeerHandler _handler;
    private readonly TimeProvider _time;
    private readonly ITimer _rounds;
    private readonly ConcurrentQueue<Peer> _stirred = [];

    /// <summary>Those who send more than a person does. They are heard while nobody else waits.</summary>
    private readonly ConcurrentQueue<Peer> _strained = [];

    private readonly HashSet<Peer> _peers = [];
    private readonly Queue<Peer> _newcomers = [];
    private long _weighed;
    private volatile bool _roundIsOver;
    private int _isAwaited;

    public PeerListener(IPeerHandler handler, TimeProvider time)
    {
        _handler = handler;
        _time = time;
        _rounds = time.CreateTimer(_ => EndRound(), null, _round, _round);
    }

    /// <summary>Raised on any thread when <see cref="Service"/> has something to do, and once only until it is called.</summary>
    public event Action? Stirred;

    public bool HasWork => !_stirred.IsEmpty || !_strained.IsEmpty || _roundIsOver;

    /// <summary>Serves a connection that a host has accepted. May be called on any thread.</summary>
    /// <param name="address">Where the client is, for the log.</param>
    /// <param name="isSafe">Nobody on the way can read along. Otherwise the client is one from before that was asked for, and has to be renewed.</param>
    /// <returns>Ends, without an exception, when the connection is over.</returns>
    public Task Accept(IDuplexPipe connection, string address, bool isSafe = true)
    {
        Peer? peer = null;
        var link = new NetworkLink(
            _ => Task.FromResult(connection),
            () => peer is { IsLoggedIn: true } ? Limits.RequestBytes : Limits.LoginBytes,
            hasLastWord: true,
            mostWaiting: Budget.Burst);
        peer = Accept(link, address);
        peer.IsSafe = isSafe;
        return link.Run();
    }

    /// <inheritdoc cref="Accept(IDuplexPipe, string, bool)"/>
    public Task Accept(Stream connection, string address) => Accept(new StreamPipe(connection), address);

    /// <summary>
    /// Hands what has arrived until now to the handler. Of those who send more than a person one is heard, if nobody else
    /// waits: the server may have other work, too. An exception of the handler comes out here; the next call goes on behind
    /// the message that caused it.
    /// </summary>
    public void Service()
    {
        Interlocked.Exchange(ref _isAwaited, 0);
        try
        {
            for (var left = Math.Max(1, _stirred.Count); left > 0 && (_stirred.TryDequeue(out var peer) || _strained.TryDequeue(out peer)); left--)
                Look(peer);

            if (_roundIsOver)
                DropTheSilent();
            if (_time.GetElapsedTime(_weighed) > _betweenWeighings)
                DropTheGreedy();
        }
        finally
        {
            if (HasWork)
                Call();
        }
    }

    /// <summary>Says goodbye to everybody.</summary>
    public void Dispose()
    {
        _rounds.Dispose();
        foreach (var peer in _peers)
            peer.Drop("The server is closing.");
    }

    internal Peer Accept(ILink link, string address)
    {
        var peer = new Peer(link, address, _time);
        link.Stirred = () => Stir(peer);
        Stir(peer);
        return peer;
    }

    private void Stir(Peer peer)
    {
        if (!peer.JoinsQueue())
            return;
        (peer.Budget.IsStrained ? _strained : _stirred).Enqueue(peer);
        Call();
    }

    private void Call()
    {
        if (Stirred is { } stirred && Interlocked.Exchange(ref _isAwaited, 1) == 0)
            stirred();
    }

    /// <summary>One message of each peer in turn: who sends much waits for the others, not they for him. His end is the last.</summary>
    private void Look(Peer peer)
    {
        peer.LeavesQueue();
        try
        {
            LookOnce(peer);
        }
        finally
        {
            if (!peer.IsOver && (peer.HasMore || !peer.IsOpen))
                Stir(peer);
        }
    }

    private void LookOnce(Peer peer)
    {
        if (peer.IsOver)
            return;

        if (_peers.Add(peer))
            MakeRoomFor(peer);
        if (peer.HasFlooded)
            peer.Drop("It was too much at once.");
        if (!peer.HasFlooded && peer.TryTake(out var message))
        {
            Hear(peer, message);
        }
        else if (!peer.IsOpen)
        {
            peer.IsOver = true;
            _peers.Remove(peer);
            _handler.Closed(peer, peer.CloseReason);
        }
    }

    private void Hear(Peer peer, byte[] message)
    {
        if (peer.IsLoggedIn)
            peer.QuietRounds = 0;
        if (message.Length == 0)
            return;

        // Looked at before the rest is read: a stranger costs next to nothing.
        var (isFirst, isLogin) = (!peer.HasAsked, message[0] == Login.Number);
        peer.HasAsked = true;
        if (isLogin != isFirst || (!isFirst && !peer.IsLoggedIn))
            peer.Drop("A connection begins with one login, and nothing else is asked before its answer.");
        else if (message is [Login.Number, > Login.ProtocolVersion, ..])
            peer.Send(new LoginRefused(LoginRefused.ServerIsOlder));
        else if (message is [Login.Number, not Login.ProtocolVersion, ..] || !peer.IsSafe)
            peer.Send(new LoginRefused(LoginRefused.VersionNotAllowed));
        else if (Read(peer, message) is { } request)
            _handler.Received(peer, request);
    }

    private static Request? Read(Peer peer, byte[] message)
    {
        try
        {
            return Request.Read(message);
        }
        catch (ProtocolException error)
        {
            peer.Drop(error.Message);
            return null;
        }
    }

    private void EndRound()
    {
        _roundIsOver = true;
        Call();
    }

    private void DropTheSilent()
    {
        _roundIsOver = false;
        foreach (var peer in _peers)
        {
            if (++peer.QuietRounds > (peer.IsLoggedIn ? MostQuietRounds : MostRoundsBeforeLogin))
                peer.Drop("There was no sign of life.");
        }
    }

    private void MakeRoomFor(Peer newcomer)
    {
        // Who has gone is no stranger any more, and would be kept with all that he had.
        while (_newcomers.TryPeek(out var first) && first.IsOver)
            _newcomers.Dequeue();
        _newcomers.Enqueue(newcomer);
        if (_newcomers.Count > MostStrangers && _newcomers.Dequeue() is { IsLoggedIn: false } stranger)
            stranger.Drop("Others are waiting to log in.");
    }

    private void DropTheGreedy()
    {
        _weighed = _time.GetTimestamp();
        var held = _peers.Sum(peer => peer.Held);
        if (held <= MostHeld)
            return;
        foreach (var peer in _peers.OrderByDescending(peer => peer.Held).ToArray())
        {
            held -= peer.Held;
            peer.GiveUp("The client does not read what it has asked for.");
            if (held <= MostHeld)
                break;
        }
    }
}
