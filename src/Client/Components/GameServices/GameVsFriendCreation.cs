namespace Components.GameServices;

/// <summary>The challenge that the player is about to send.</summary>
public interface IGameVsFriendCreation
{
    int Bet { get; set; }
}

public sealed class GameVsFriendCreation : IGameVsFriendCreation
{
    public int Bet { get; set; }
}
