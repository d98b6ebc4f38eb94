using Protocol.Messages;

namespace Protocol.Lobby;

public enum FriendStatusType { Offline = 0, Online = 1, Busy = 2 }

public enum FriendRelationType { ImportedFriends = 0, FriendRequest = 1, Friendship = 2, RecentOpponent = 5 }

/// <summary>What came of an invitation link that the player has followed.</summary>
public enum LinkOutcome { Nothing = 0, Friends = 1, Asked = 2, Own = 3, NotHere = 4 }

/// <summary>One person in one of a player's lists.</summary>
/// <param name="New">A request that he hasn't looked at yet.</param>
/// <param name="Stars">Of the league season.</param>
public sealed record Person(
    int Id,
    string Username = "",
    string Avatar = "",
    bool New = false,
    int Stars = 0,
    FriendStatusType Status = FriendStatusType.Offline,
    FriendRelationType RelationType = FriendRelationType.ImportedFriends);

/// <summary>Asks for the beginning of each list. Whoever the player knows from the service where he signed in becomes a friend.</summary>
/// <param name="SocialIds">Their ids at that service.</param>
[Request(NetworkCodes.Master.ImportFriends)]
public sealed record AskForFriends(int AccountType, IReadOnlyList<string> SocialIds);

/// <param name="Totals">How many there are of each, in the same order.</param>
[Answer(NetworkCodes.Master.ImportFriends)]
public sealed record FriendLists(
    [Key(1), Json] IReadOnlyList<Person> Friends,
    [Key(2), Json] IReadOnlyList<Person> Requests,
    [Key(3), Json] IReadOnlyList<Person> Opponents,
    [Key(4)] FriendTotals Totals);

[Row]
public readonly record struct FriendTotals(int Friends, int Requests, int Opponents);

/// <param name="Page">Page 0 came with the lists.</param>
[Request(NetworkCodes.Master.LoadMoreItems)]
public sealed record AskForMoreFriends(FriendRelationType Relation, int Page);

[Answer(NetworkCodes.Master.LoadMoreItems)]
public sealed record MoreFriends([Key(1), Json] IReadOnlyList<Person> People, [Key(2)] FriendRelationType Relation, [Key(3)] int Page);

/// <summary>Asks a recent opponent to become a friend.</summary>
[Request(NetworkCodes.Master.SendFriendRequest)]
public sealed record AskForFriendship(int PlayerId);

[Request(NetworkCodes.Master.ResponseFriendRequest)]
public sealed record AnswerFriendRequest(int PlayerId, bool Agrees);

[Request(NetworkCodes.Master.RemoveFriend)]
public sealed record EndFriendship(int PlayerId);

[Request(NetworkCodes.Master.MarkAsReadFriendRequest)]
public sealed record FriendRequestsSeen(IReadOnlyList<int> Players);

/// <summary>Asks a friend to the room for two in which the player waits.</summary>
/// <param name="Reasons">One for each friend; 1 is a duel.</param>
[Request((byte)NetworkCodes.Game.InviteFriend)]
public sealed record InviteToPlay(IReadOnlyList<int> Players, IReadOnlyList<int> Reasons);

/// <summary>A friend waits for the player. It comes as a <see cref="PushNotification"/>, whose numbers may be texts.</summary>
/// <param name="Kind"><see cref="Invite"/>.</param>
/// <param name="Guest">Whom the friend has invited.</param>
public sealed record InvitationToPlay(
    [Key(PushNotification.Kind)] string Kind,
    [Key("r")] string Room,
    [Key("a")] string Host,
    [Key("ava")] string Avatar,
    [Key("bet")] [AnyWidth(OrText = true)] int Bet,
    [Key("pl")] [AnyWidth(OrText = true)] int Guest)
{
    public const string Invite = "invite";
}

/// <summary>"Not now" to a friend who waits in this room. An invitation that is left alone is answered by nobody.</summary>
[Request(NetworkCodes.Master.DeclineInvitation)]
public sealed record DeclineInvitation(string Room);

/// <summary>Somebody else has made the player his friend, or is none any more.</summary>
[Event(NetworkCodes.Master.FriendsChanged)]
public sealed record FriendsChanged;

/// <summary>Where other machines find this server. Who plays on the same machine has no name for it, and needs one for those whom he invites.</summary>
/// <param name="Host">Nothing where they can't.</param>
/// <param name="Mark">Tells it from all other servers, whose players have the same numbers.</param>
[Event(NetworkCodes.Master.ServerName)]
public sealed record ServerName(string Host, int Port, string Mark = "");

/// <summary>Nobody comes to the friends' room any more.</summary>
/// <param name="IsBetTooHigh">The friend can't pay it, or hasn't the level for it, and so wasn't asked.</param>
[Event(NetworkCodes.OpponentKicked.EventCode)]
public sealed record FriendsRoomClosed(bool IsBetTooHigh = false);
