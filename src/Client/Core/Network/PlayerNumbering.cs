namespace Core;

public static class PlayerNumbering
{
    /// <summary>Of whoever opened the room.</summary>
    public const int FirstPlayerActorNumber = 1;
}
