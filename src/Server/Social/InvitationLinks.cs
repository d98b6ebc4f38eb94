using System.Globalization;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;
using Server.Rewards;
using Server.Settings;

namespace Server.Social;

/// <summary>Links by which players bring others into the game. A new player is a friend then, and there is a reward for him; others ask for friendship.</summary>
internal sealed class InvitationLinks(AccountBook accounts, Friendships friendships, ServerLoop loop)
{
    public const string Command = "process_dynamic_link";

    private const string Inviter = "invitedBy=";

    /// <summary>Whoever has played for longer came without the link.</summary>
    private static readonly TimeSpan _new = TimeSpan.FromDays(1);

    /// <param name="player">Who has followed the link.</param>
    public void Follow(Account player, string address)
    {
        if (Read(address) is not { } id || id == player.Id || accounts.Find(id) is null)
            return;
        // Ids are easily guessed: who isn't new can't make himself anybody's friend.
        if (player.Friends.WasInvited || loop.Today - player.Created > _new)
        {
            friendships.Ask(player.Id, id);
            return;
        }

        friendships.Befriend(player.Id, id);
        accounts.ChangeBoth(player.Id, id, (one, _) => one with
        {
            Friends = one.Id == player.Id ? one.Friends with { WasInvited = true } : one.Friends with { Newcomers = one.Friends.Newcomers + 1 },
        });
    }

    private static int? Read(string address)
    {
        var query = address.Split('?') is [_, var part, ..] ? part : "";
        var inviter = query.Split('&').FirstOrDefault(one => one.StartsWith(Inviter, StringComparison.Ordinal));
        return int.TryParse(inviter?[Inviter.Length..], NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : null;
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
        session.News.SeesLobby();
        accounts.Change(session.PlayerId, player => treasury.Book(
            player with { Friends = player.Friends with { Newcomers = 0 } },
            Enumerable.Repeat(settings.Chests.Invitation, newcomers)).Account);
        return true;
    }
}
