using Protocol.Messages;

namespace Protocol.Realtime;

/// <summary>Somebody with a seat in the room.</summary>
public sealed class Player
{
    internal Player(PlayerEntry entry, bool isLocal)
    {
        ActorNumber = entry.ActorNumber;
        IsInactive = entry.IsInactive;
        CustomProperties = entry.Properties;
        IsLocal = isLocal;
    }

    /// <summary>From 1 in the order of entering; it stays the same when the player drops out and comes back.</summary>
    public int ActorNumber { get; }

    public bool IsLocal { get; }

    /// <summary>Dropped out, with the seat kept.</summary>
    public bool IsInactive { get; internal set; }

    public Table CustomProperties { get; internal set; }
}
