using System.Globalization;
using Server.Accounts;
using Server.Loop;

namespace Server.Social;

/// <summary>Links by which players bring others into the game. Both are friends then, and for a new player there is a reward.</summary>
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
        friendships.Befriend(player.Id, id);
        if (player.Friends.WasInvited || loop.Today - player.Created > _new)
            return;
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
