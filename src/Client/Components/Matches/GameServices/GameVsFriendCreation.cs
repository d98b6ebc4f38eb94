using Protocol.Lobby;

namespace Components.GameServices;

/// <summary>The challenge that the player is about to send.</summary>
public interface IGameVsFriendCreation
{
    int Bet { get; set; }
    Person? Opponent { get; set; }
}

public sealed class GameVsFriendCreation : IGameVsFriendCreation
{
    public int Bet { get; set; }
    public Person? Opponent { get; set; }
}
