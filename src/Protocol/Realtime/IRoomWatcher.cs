namespace Protocol.Realtime;

/// <summary>Hears what happens in the room. Each part may be left out.</summary>
public interface IRoomWatcher
{
    /// <summary>Somebody took a seat, or came back to his own.</summary>
    void PlayerEntered(Player player)
    {
    }

    /// <summary>Somebody is gone for good, or <see cref="Player.IsInactive"/> and expected back.</summary>
    void PlayerLeft(Player player)
    {
    }

    /// <param name="changed">The changed properties only; null where one was taken away.</param>
    void PlayerPropertiesChanged(Player player, Table changed)
    {
    }

    /// <inheritdoc cref="PlayerPropertiesChanged"/>
    void RoomPropertiesChanged(Table changed)
    {
    }
}
