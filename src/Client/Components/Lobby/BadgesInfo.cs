namespace Components.Lobby;

/// <summary>How many new things wait behind the lobby's buttons.</summary>
public interface IBadgesInfo
{
    int CollectionBadge { get; set; }
    int FriendshipBadge { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IReactiveBadgesInfo
{
    ILive<int> CollectionBadge { get; }
    ILive<int> FriendshipBadge { get; }
}

public sealed class BadgesInfo : IBadgesInfo, IReactiveBadgesInfo
{
    private readonly Live<int> _collectionBadge = new();
    private readonly Live<int> _friendshipBadge = new();

    public int CollectionBadge { get => _collectionBadge.Value; set => _collectionBadge.Value = value; }
    public int FriendshipBadge { get => _friendshipBadge.Value; set => _friendshipBadge.Value = value; }

    ILive<int> IReactiveBadgesInfo.CollectionBadge => _collectionBadge;
    ILive<int> IReactiveBadgesInfo.FriendshipBadge => _friendshipBadge;
}
