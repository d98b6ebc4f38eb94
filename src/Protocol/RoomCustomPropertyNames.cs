namespace Protocol;

/// <summary>Keys of a room's properties beside those of <see cref="NetworkCodes.RoomCreation"/>.</summary>
public static class RoomCustomPropertyNames
{
    /// <summary>Asset name of the timed event whose skin the match wears.</summary>
    public const string ActiveEvent = "eventName";
}
