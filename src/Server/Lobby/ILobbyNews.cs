using Server.Accounts;

namespace Server.Lobby;

/// <summary>Something that a player hears only while he is in the lobby. What happens while he plays or is away waits until then.</summary>
public interface ILobbyNews
{
    /// <summary>The client keeps it until the player sees the lobby, so that it may be told as soon as he enters.</summary>
    bool IsKept => false;

    /// <summary>Tells the player what there is for him. It is called when he has come to the lobby, and there at each change of his account.</summary>
    /// <param name="isEntering">He has come just now; what he left unanswered earlier is told again.</param>
    void Tell(Session session, bool isEntering);

    /// <summary>The player has just joined the lobby, and may not see it yet: for what its screen shows from the start.</summary>
    void Greet(Session session) { }

    /// <summary>When there may be something new for him though nothing changes in his account; null for never.</summary>
    DateTimeOffset? NextAt(Account player) => null;
}
