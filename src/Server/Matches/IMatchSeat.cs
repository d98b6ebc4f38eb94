using Protocol;

namespace Server.Matches;

/// <summary>One player's place in a room, the same object from joining until the seat is freed.</summary>
public interface IMatchSeat
{
    /// <summary>1 or 2.</summary>
    int ActorNumber { get; }

    /// <summary>The account, or the negative id of a player run by the server.</summary>
    int AccountId { get; }

    /// <summary>False while the player has dropped out but may still return.</summary>
    bool IsConnected { get; }

    /// <summary>The player's property "ready".</summary>
    bool IsReady { get; }

    /// <summary>Sends an event to this player alone, if he is connected. Nobody changes the table afterwards.</summary>
    void Send(byte eventCode, Table content);

    /// <summary>
    /// Answers a raised event with a refusal: operation response 253, return code 32752, {0: request, 1: error}.
    /// </summary>
    void Refuse(short request, int error);

    /// <summary>Changes this player's properties and tells everybody in the room just the changes.</summary>
    void SetProperties(Table changes);

    /// <summary>
    /// Brings the player's properties up to date with his account, changes them, and tells everybody in the room the
    /// whole table: some properties are read from such an update alone.
    /// </summary>
    void Announce(Table changes);
}
