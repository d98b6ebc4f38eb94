using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Social;

/// <summary>A player's three lists as he was last shown them. Pages are cut from these, so that nobody is missed or comes twice.</summary>
internal sealed record ShownFriends(IReadOnlyList<int> Friends, IReadOnlyList<int> Requests, IReadOnlyList<int> Opponents)
{
    public IReadOnlyList<int> Of(FriendRelationType relation) => relation switch
    {
        FriendRelationType.Friendship => Friends,
        FriendRelationType.FriendRequest => Requests,
        FriendRelationType.RecentOpponent => Opponents,
        _ => [],
    };
}

/// <summary>Describes the people whom a player knows.</summary>
internal sealed class People(AccountBook accounts, OnlinePlayers players)
{
    private const int PageSize = 30;

    /// <summary>Friends who are there come first, then by name; of the others the newest.</summary>
    public ShownFriends For(Account player)
    {
        var known = player.Friends;
        return new ShownFriends(
            [
                .. known.All.Select(accounts.Find).OfType<Account>()
                    .OrderBy(friend => players.Find(friend.Id) is null)
                    .ThenBy(friend => friend.Name, StringComparer.InvariantCultureIgnoreCase)
                    .ThenBy(friend => friend.Id)
                    .Select(friend => friend.Id),
            ],
            [.. known.Requests.Select(request => request.From).Where(Exists)],
            [.. known.Opponents.Where(id => !known.All.Contains(id) && !known.Asked.Contains(id) && known.Requests.All(request => request.From != id) && Exists(id))]);
    }

    /// <param name="page">From 0; there may be nobody on it.</param>
    public IReadOnlyList<Person> Page(Session session, FriendRelationType relation, int page)
    {
        var requests = accounts.Get(session.PlayerId).Friends.Requests;
        var ids = page < 0 ? [] : session.ShownFriends?.Of(relation).Skip((int)Math.Min(int.MaxValue, (long)page * PageSize)).Take(PageSize) ?? [];
        return
        [
            .. ids.Select(accounts.Find).OfType<Account>().Select(one => new Person(
                one.Id,
                one.Name,
                session.AddressOf(one.Avatar),
                relation == FriendRelationType.FriendRequest && requests.Any(request => request.From == one.Id && request.IsNew),
                one.Stars,
                StatusOf(one.Id),
                relation)),
        ];
    }

    private bool Exists(int id) => accounts.Find(id) is not null;

    private FriendStatusType StatusOf(int id) => players.Find(id) switch
    {
        null => FriendStatusType.Offline,
        { Seat: null } => FriendStatusType.Online,
        _ => FriendStatusType.Busy,
    };
}
