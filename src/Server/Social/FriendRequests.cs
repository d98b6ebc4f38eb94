using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Social;

internal sealed class ImportFriends(AccountBook accounts, Friendships friendships, Acquaintances acquaintances, People people) : LobbyRequest<AskForFriends, FriendLists>
{
    protected override FriendLists Answer(Session session, AskForFriends asked)
    {
        var player = accounts.Get(session.PlayerId);
        // Whom he names he may have made up: a friend he would get without asking.
        foreach (var id in asked.SocialIds.Intersect(asked.SocialIds.Count == 0 ? [] : acquaintances.By(player.Type)))
            if (accounts.Known(player.Type, id) is { } known)
                friendships.Import(player.Id, known.Id);

        var shown = people.For(accounts.Get(player.Id));
        session.ShownFriends = shown;
        return new FriendLists(
            people.Page(session, FriendRelationType.Friendship, 0),
            people.Page(session, FriendRelationType.FriendRequest, 0),
            people.Page(session, FriendRelationType.RecentOpponent, 0),
            new FriendTotals(shown.Friends.Count, shown.Requests.Count, shown.Opponents.Count));
    }
}

internal sealed class LoadMoreItems(People people) : LobbyRequest<AskForMoreFriends, MoreFriends>
{
    protected override MoreFriends Answer(Session session, AskForMoreFriends asked) =>
        new(people.Page(session, asked.Relation, asked.Page), asked.Relation, asked.Page);
}

/// <summary>Only somebody whom the player has met can be asked.</summary>
internal sealed class SendFriendRequest(AccountBook accounts, Friendships friendships) : LobbyRequest<AskForFriendship>
{
    protected override void Hear(Session session, AskForFriendship asked)
    {
        if (accounts.Get(session.PlayerId).Friends.Opponents.Contains(asked.PlayerId))
            friendships.Ask(session.PlayerId, asked.PlayerId);
    }
}

internal sealed class ResponseFriendRequest(Friendships friendships) : LobbyRequest<AnswerFriendRequest>
{
    protected override void Hear(Session session, AnswerFriendRequest asked) => friendships.Answer(session.PlayerId, asked.PlayerId, asked.Agrees);
}

internal sealed class RemoveFriend(Friendships friendships) : LobbyRequest<EndFriendship>
{
    protected override void Hear(Session session, EndFriendship asked) => friendships.Part(session.PlayerId, asked.PlayerId);
}

internal sealed class MarkAsReadFriendRequest(AccountBook accounts) : LobbyRequest<FriendRequestsSeen>
{
    protected override void Hear(Session session, FriendRequestsSeen asked)
    {
        var seen = asked.Players.ToHashSet();
        if (accounts.Get(session.PlayerId).Friends.Requests.Any(request => request.IsNew && seen.Contains(request.From)))
            accounts.Change(session.PlayerId, player => player with
            {
                Friends = player.Friends with { Requests = [.. player.Friends.Requests.Select(request => seen.Contains(request.From) ? request with { IsNew = false } : request)] },
            });
    }
}
