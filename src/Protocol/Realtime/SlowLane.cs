using System.Diagnostics.CodeAnalysis;

namespace Protocol.Realtime;

/// <summary>Holds messages back, each for its own time. None overtakes another.</summary>
internal sealed class SlowLane(TimeProvider time)
{
    private readonly Queue<Held> _held = [];

    public bool IsEmpty => _held.Count == 0;

    public void Add(byte[] message, TimeSpan delay) => _held.Enqueue(new(message, time, delay));

    public bool TryTake([NotNullWhen(true)] out byte[]? message)
    {
        message = null;
        if (!_held.TryPeek(out var next) || !next.IsDue)
            return false;

        message = _held.Dequeue().Message;
        return true;
    }

    private sealed class Held
    {
        private readonly Limit _delay;

        public Held(byte[] message, TimeProvider time, TimeSpan delay)
        {
            Message = message;
            _delay = new Limit(time);
            _delay.Start(delay);
        }

        public byte[] Message { get; }

        public bool IsDue => _delay.IsOver;
    }
}
