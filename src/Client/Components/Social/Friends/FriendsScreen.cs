namespace Components.Friends;

public sealed class FriendsScreen
{
    public required Tabs Tabs { get; init; }
    public required ScrollView Scroll { get; init; }
    public required FriendsCategoryView FriendsCategory { get; init; }
    public required FriendsCategoryView RequestsCategory { get; init; }
    public required FriendsCategoryView OpponentsCategory { get; init; }

    /// <summary>The host says what can be done about an empty list.</summary>
    public required Node Empty { get; init; }
    public required Label EmptyText { get; init; }
    public required Node Spinner { get; init; }
    public required PushButton InviteFriendsButton { get; init; }

    public IEnumerable<FriendsCategoryView> Categories => [RequestsCategory, FriendsCategory, OpponentsCategory];
}
