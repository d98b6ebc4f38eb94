using System.Diagnostics.CodeAnalysis;
using Protocol.Wire;

namespace Protocol.Realtime;

/// <summary>The client's link, made worse by the simulation while that is enabled.</summary>
internal sealed class Line(ILink link, NetworkSimulation simulation, TimeProvider time)
{
    private readonly Queue<byte[]> _arrived = [];
    private readonly SlowLane _incoming = new(time);
    private readonly SlowLane _outgoing = new(time);

    public bool IsOpen => link.State == LinkState.Open;

    /// <summary>The connection is gone and everything that came before is taken.</summary>
    public bool IsOver => link.State == LinkState.Closed && !HasWork;

    public string? Fault => link.Fault;

    public bool HasWork => link.Waiting > 0 || _arrived.Count > 0 || !_incoming.IsEmpty || !_outgoing.IsEmpty;

    /// <summary>Moves on what the simulation holds back, and lets what has arrived until now be taken.</summary>
    public void Service()
    {
        while (_outgoing.TryTake(out var message))
            link.Send(message);

        for (var left = link.Waiting; left > 0 && link.TryTake(out var message); left--)
        {
            if (simulation.IsEnabled || !_incoming.IsEmpty)
                _incoming.Add(message, simulation.NextIncomingDelay());
            else
                _arrived.Enqueue(message);
        }

        while (_incoming.TryTake(out var message))
            _arrived.Enqueue(message);
    }

    public bool TryTake([NotNullWhen(true)] out byte[]? message) => _arrived.TryDequeue(out message);

    public void Send(byte[] message)
    {
        if (simulation.IsEnabled || !_outgoing.IsEmpty)
            _outgoing.Add(message, simulation.NextOutgoingDelay());
        else
            link.Send(message);
    }

    public void Close() => link.Close();
}
