using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Rooms;

namespace Server.Social;

/// <summary>Who is whose friend, and who would like to be.</summary>
internal sealed class Friendships(AccountBook accounts, OnlinePlayers players)
{
    public bool AreFriends(int one, int other) =>
        accounts.Find(one)?.Friends.All.Contains(other) == true && accounts.Find(other)?.Friends.All.Contains(one) == true;

    /// <summary>Somebody asks the one across the table, who may have left it after the match.</summary>
    public void AskOpponent(Seat from, Table content)
    {
        if (content[0] is int id && (from.Room.Seats.Any(seat => seat != from && seat.AccountId == id) || accounts.Get(from.AccountId).Friends.Opponents.Contains(id)))
            Ask(from.AccountId, id);
    }

    /// <summary>Asks for friendship. Two who ask each other are friends.</summary>
    public void Ask(int from, int to)
    {
        if (from == to || accounts.Find(to) is not { } asked || AreFriends(from, to))
            return;
        if (asked.Friends.Asked.Contains(from))
        {
            Befriend(from, to);
            return;
        }

        if (asked.Friends.Requests.Any(request => request.From == from))
            return;
        foreach (var oldest in asked.Friends.Requests.Skip(Friends.MostRequests - 1).Select(request => request.From).ToList())
            Withdraw(oldest, to);
        foreach (var oldest in accounts.Get(from).Friends.Asked.SkipLast(Friends.MostRequests - 1).ToList())
            Withdraw(from, oldest);
        Change(from, to, (friends, other) => other == to
            ? friends with { Asked = [.. friends.Asked, to] }
            : friends with { Requests = [new FriendRequest(from, IsNew: true), .. friends.Requests] });
    }

    /// <summary>Answers a request; nothing happens when there is none.</summary>
    public void Answer(int player, int from, bool agrees)
    {
        if (accounts.Get(player).Friends.Requests.All(request => request.From != from) || accounts.Find(from) is null)
            return;
        if (agrees)
            Befriend(player, from);
        else
            Change(player, from, (friends, other) => friends.Without(other));
    }

    /// <param name="one">By whose doing; the other one is told.</param>
    public void Befriend(int one, int other)
    {
        if (one == other || accounts.Find(other) is null || AreFriends(one, other))
            return;
        Change(one, other, (friends, friend) => friends.With(friend));
        Show(one, other, areFriends: true);
    }

    /// <summary>The service where both have signed in says that they know each other. Who was parted since stays so.</summary>
    public void Import(int one, int other)
    {
        if (one == other || accounts.Get(one).Friends.Imported.Contains(other))
            return;
        var areNew = !AreFriends(one, other);
        // In one step, or a friend who is removed could come back after a power cut.
        Change(one, other, (friends, friend) => friends.With(friend) with { Imported = [.. friends.Imported, friend] });
        if (areNew)
            Show(one, other, areFriends: true);
    }

    /// <inheritdoc cref="Befriend"/>
    public void Part(int one, int other)
    {
        if (!AreFriends(one, other))
            return;
        Change(one, other, (friends, friend) => friends.Without(friend));
        Show(one, other, areFriends: false);
    }

    /// <summary>The account is about to be deleted.</summary>
    public void Forget(Account gone)
    {
        var friends = gone.Friends;
        foreach (var id in friends.All.Concat(friends.Asked).Concat(friends.Requests.Select(request => request.From)).Distinct())
            if (accounts.Find(id) is not null)
                accounts.Change(id, other => other with { Friends = other.Friends.Without(gone.Id) });
    }

    private void Change(int one, int other, Func<Friends, int, Friends> change) =>
        accounts.ChangeBoth(one, other, (player, id) => player with { Friends = change(player.Friends, id) });

    private void Withdraw(int from, int to)
    {
        if (accounts.Find(from) is not null && accounts.Find(to) is not null)
            Change(from, to, (friends, other) => friends.Without(other));
    }

    /// <summary>The other one sees it in his list, and two who sit at one table see it there.</summary>
    private void Show(int one, int other, bool areFriends)
    {
        players.Tell(other, new FriendsChanged());
        if (players.Find(one)?.Seat is not { } seat || players.Find(other)?.Seat is not { } opposite || seat.Room != opposite.Room)
            return;
        foreach (var each in new[] { seat, opposite })
            each.SetProperties(new Table { { PlayerCustomPropertyNames.Relations, areFriends } });
    }
}
