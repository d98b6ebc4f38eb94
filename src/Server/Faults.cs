namespace Server;

/// <summary>Refusals on demand, to see what a client makes of them. Each happens once and is then forgotten.</summary>
public sealed class Faults
{
    /// <summary>The message with which the next new room is refused.</summary>
    public string? RoomRefusal { get; set; }

    /// <summary>The game request that is refused next, and the error that its player is told.</summary>
    public (short Request, int Error)? GameRefusal { get; set; }

    /// <summary>The code of a request that is heard next time and never answered.</summary>
    public short? UnansweredRequest { get; set; }
}
