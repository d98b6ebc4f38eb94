using System.Globalization;
using Protocol.Lobby;
using Protocol.Web;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;
using Server.Matches;
using Server.Rewards;
using Server.Settings;

namespace Server.Social;

/// <summary>
/// Links by which players bring others into the game. A new player is a friend at once. The reward for him waits until he
/// has played a duel to its end, since anybody can make accounts by the hundred. Others ask for friendship.
/// </summary>
internal sealed class InvitationLinks(AccountBook accounts, Friendships friendships, ServerLoop loop) : ICountsMatches
{
    /// <summary>Whoever has played for longer came without the link.</summary>
    private static readonly TimeSpan _new = TimeSpan.FromDays(1);

    /// <summary>Ids are easily guessed, and new accounts cost nothing: of those who come by one's link in a day so many are friends at once.</summary>
    private const int MostFriends = 10;

    private static readonly TimeSpan _day = TimeSpan.FromDays(1);

    /// <param name="player">Who has followed the link.</param>
    /// <returns>Who is his friend now has a name. Ids that nobody has are answered like those of strangers.</returns>
    public (LinkOutcome Outcome, string Name) Follow(Account player, string address)
    {
        if (!int.TryParse(FollowedLink.Read(address, FollowedLink.InvitedBy), NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            return (LinkOutcome.Nothing, "");
        if (FollowedLink.Read(address, FollowedLink.From) is { Length: > 0 } mark && mark != accounts.Mark)
            return (LinkOutcome.NotHere, "");
        if (id == player.Id)
            return (LinkOutcome.Own, "");
        if (accounts.Find(id) is not { } inviter)
            return (LinkOutcome.Asked, "");
        if (!friendships.AreFriends(player.Id, id))
        {
            var lately = inviter.Friends.ByLink.Where(at => (loop.Today - at).Duration() < _day).ToList();
            if (player.Friends.WasInvited || loop.Today - player.Created > _new || lately.Count >= MostFriends)
            {
                friendships.Ask(player.Id, id);
            }
            else
            {
                friendships.Befriend(player.Id, id);
                accounts.ChangeBoth(player.Id, id, (one, other) => one with
                {
                    Friends = other == id ? one.Friends with { WasInvited = true, InvitedBy = id } : one.Friends with { ByLink = [.. lately, loop.Today] },
                });
                RewardInviter(player.Id);
            }
        }

        return friendships.AreFriends(player.Id, id) ? (LinkOutcome.Friends, inviter.Name) : (LinkOutcome.Asked, "");
    }

    public Account Count(Account player, MatchResult match) => player;

    public void Counted(Account player, MatchResult match) => RewardInviter(player.Id);

    private void RewardInviter(int newcomer)
    {
        if (accounts.Get(newcomer) is not { Duels.Finished: > 0, Friends.InvitedBy: { } inviter } || accounts.Find(inviter) is null)
            return;
        accounts.ChangeBoth(newcomer, inviter, (one, _) => one with
        {
            Friends = one.Id == newcomer ? one.Friends with { InvitedBy = null } : one.Friends with { Newcomers = one.Friends.Newcomers + 1 },
        });
    }
}

/// <summary>The reward for the players who came by one's links.</summary>
internal sealed class InvitationMail(AccountBook accounts, Treasury treasury, ServerSettings settings) : IMail
{
    public MailType Type => MailType.Invitation;

    public bool Claim(Session session)
    {
        var newcomers = accounts.Get(session.PlayerId).Friends.Newcomers;
        if (newcomers == 0)
            return false;
        accounts.Change(session.PlayerId, player => treasury.Book(
            player with { Friends = player.Friends with { Newcomers = 0 } },
            Enumerable.Repeat(settings.Chests.Invitation, newcomers)).Account);
        return true;
    }
}
