using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Rooms;
using Server.Settings;

namespace Server.Social;

/// <summary>Brings invitations to a duel to whoever is invited: at once to the lobby, and whenever he comes back there while the room still waits.</summary>
internal sealed class Invitations(AccountBook accounts, OnlinePlayers players, Seats seats, Friendships friendships, ServerSettings settings, ServerLoop loop) : ILobbyNews
{
    /// <summary>Each invitation lies over the whole lobby. So many reach a player in half a minute, whoever they are from; with more he could do nothing else.</summary>
    private const int MostLately = 3;

    /// <summary>So many of them may be from one friend, so that another one gets through as well.</summary>
    private const int MostFromOne = 2;

    private static readonly TimeSpan _lately = TimeSpan.FromSeconds(30);

    private readonly Queue<(int Host, int Guest, TimeSpan At)> _sent = [];

    /// <summary>Rooms to which somebody is invited.</summary>
    private readonly List<Room> _open = [];

    public bool IsKept => true;

    /// <returns>Null when the friend is invited; else the one who invites needn't wait, and is told this.</returns>
    public FriendsRoomClosed? Invite(Session host, int friend)
    {
        if (host.Seat?.Room is not { IsForFriend: true, IsOpen: true, Guest: null } room || !friendships.AreFriends(host.PlayerId, friend))
            return new FriendsRoomClosed();
        if (!CanPlay(friend, room))
            return new FriendsRoomClosed(IsBetTooHigh: true);

        // Whose match goes on without him is led back to that first.
        var guest = players.Find(friend);
        var place = (guest?.Seat ?? seats.Awaiting(friend))?.Room;

        // In a room of his own to which nobody is invited yet, he is about to have the same thought. The first invitation counts,
        // and whoever has sent the second one hears of it when he is back in the lobby.
        if (place is not null and not { IsForFriend: true, IsOpen: true, Guest: null })
            return new FriendsRoomClosed();
        while (_sent.TryPeek(out var old) && loop.Now - old.At > _lately)
            _sent.Dequeue();
        var lately = _sent.Where(one => one.Guest == friend).ToList();
        if (lately.Count >= MostLately || lately.Count(one => one.Host == host.PlayerId) >= MostFromOne)
            return new FriendsRoomClosed();
        _sent.Enqueue((host.PlayerId, friend, loop.Now));
        room.Guest = friend;
        _open.RemoveAll(one => one.Guest is not { } invited || !one.Awaits(invited));
        _open.Add(room);
        if (guest is not null && place is null)
            Deliver(guest, room);
        return null;
    }

    /// <summary>The friend has said that he doesn't come.</summary>
    public void Decline(int guest, string name)
    {
        if (_open.Find(one => one.Name == name && one.Awaits(guest)) is not { } room)
            return;
        _open.Remove(room);
        room.Guest = null;
        room.Seats[0].Session?.Tell(new FriendsRoomClosed());
    }

    public void Tell(Session session, bool isEntering)
    {
        // Who has lost his connection doesn't see any more what he was asked.
        if (isEntering && _open.FindLast(one => one.Awaits(session.PlayerId)) is { } room)
            Deliver(session, room);
    }

    private void Deliver(Session guest, Room room)
    {
        var host = accounts.Get(room.Seats[0].AccountId);
        guest.Send(new PushNotification(TableRecord.ToTable(
            new InvitationToPlay(InvitationToPlay.Invite, room.Name, host.Name, host.Avatar, BetOf(room), guest.PlayerId))));
    }

    private bool CanPlay(int friend, Room room)
    {
        var player = accounts.Get(friend);
        return player.Chips >= BetOf(room) && settings.Tables.Duel.Tables.Any(table => table.Bet == BetOf(room) && table.Level <= player.Level);
    }

    private static int BetOf(Room room) => room.Properties.Get<int>(NetworkCodes.RoomCreation.Bet);
}

internal sealed class InviteFriend(Invitations invitations) : LobbyRequest<InviteToPlay>
{
    protected override void Hear(Session session, InviteToPlay asked)
    {
        if ((asked.Players is [var friend] ? invitations.Invite(session, friend) : new FriendsRoomClosed()) is { } refusal)
            session.Tell(refusal);
    }
}

internal sealed class RefuseInvitation(Invitations invitations) : LobbyRequest<DeclineInvitation>
{
    protected override void Hear(Session session, DeclineInvitation asked) => invitations.Decline(session.PlayerId, asked.Room);
}
