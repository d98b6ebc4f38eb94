namespace Components.Lobby;

/// <summary>How many new things wait behind the lobby's buttons.</summary>
public sealed class BadgesInfo
{
    public Live<int> CollectionBadge { get; } = new();
    public Live<int> FriendshipBadge { get; } = new();
}
