using System.Collections.Concurrent;
using System.Diagnostics;

namespace Bench.Network;

/// <summary>One direction of a line: packets wait their turn, take their time, and some never arrive.</summary>
internal sealed class Lane(Tunnel from, Tunnel to, Weather weather, double shift)
{
    /// <summary>A router that has more than this waiting throws away what comes.</summary>
    private const double LongestQueue = 1.5;

    private readonly BlockingCollection<(double Due, byte[] Packet)> _onTheWay = [];
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly Random _chance = new((int)(shift * 1000));
    private double _free;
    private double _lastDue;

    private double Now => _clock.Elapsed.TotalSeconds;

    /// <summary>Until the networks at its ends are gone.</summary>
    public Task Run() => Task.WhenAll(
        Task.Factory.StartNew(Take, TaskCreationOptions.LongRunning),
        Task.Factory.StartNew(Bring, TaskCreationOptions.LongRunning));

    private void Take()
    {
        var buffer = new byte[Tunnel.LongestPacket];
        for (int length; (length = from.Read(buffer)) > 0;)
        {
            var now = Now;
            if (weather.IsCut(now, shift) || _chance.NextDouble() < weather.Loss || _free - now > LongestQueue)
                continue;
            _free = Math.Max(now, _free) + length * 8 / (weather.Kilobits * 1000.0);

            // They stay in order, as on nearly every line.
            _lastDue = Math.Max(_lastDue, _free + (weather.Delay + _chance.NextDouble() * weather.Wavers) / 1000);
            _onTheWay.Add((_lastDue, buffer[..length]));
        }

        _onTheWay.CompleteAdding();
    }

    private void Bring()
    {
        foreach (var (due, packet) in _onTheWay.GetConsumingEnumerable())
        {
            if (due - Now is > 0 and var early)
                Thread.Sleep(TimeSpan.FromSeconds(early));
            if (!weather.IsCut(Now, shift))
                to.Write(packet);
        }
    }
}
