using System.Globalization;
using Protocol.Lobby;
using Protocol.Web;

namespace Components.InviteFriends;

/// <summary>Links by which players invite others: they name the player, and his server where others can reach it.</summary>
public sealed class InvitationLinks(ClientOptions options, IResponseCache responses)
{
    public const string Beginning = "dobrix://invite";

    /// <summary>What is longer is no invitation.</summary>
    public const int Longest = 2000;

    private const string Path = "/deeplink";

    /// <summary>The server's name for other machines. Who plays on the machine where it runs knows it from the server.</summary>
    private ServerAddress? Here =>
        options.IsEncrypted ? ServerAddress.Of(options.Host, options.Port())
        : responses.Last<ServerName>() is { Host.Length: > 0 } told ? ServerAddress.Of(told.Host, told.Port) : null;

    /// <summary>Escaped: the player sends it on, and a stranger's server may say anything.</summary>
    private string Mark => Uri.EscapeDataString(responses.Last<ServerName>()?.Mark ?? "");

    /// <summary>A link from here is of use on other machines. The server that the game starts by itself lets in nobody from there.</summary>
    public bool ReachOthers => Here != null;

    public string Of(int playerId) => $"{options.InvitationHost}{(Here is { } here ? $"/{here}" : "")}{Path}?{FollowedLink.InvitedBy}={playerId}&inviteCampaign=ordinary&{FollowedLink.From}={Mark}";

    /// <summary>
    /// Whether the inviter plays on this server. Once the player is there, a link that was copied here says so itself, whatever the
    /// inviter calls the server. Where it names none, that is the one of this machine.
    /// </summary>
    public bool LeadsHere(string link) => TryRead(link, out var server, out _, options.InvitationHost)
        && ((Mark.Length > 0 && FollowedLink.Read(link, FollowedLink.From) == Mark)
            || (server == null ? !options.IsEncrypted : Here is { } here && (server == here || options.IsAlso(server))));

    public static bool IsInvitation(string link) => TryRead(link, out _, out _);

    /// <summary>Whether that player of this server has sent it. On others somebody else has his number.</summary>
    public bool IsFrom(string link, int playerId) =>
        TryRead(link, out _, out var inviter) && inviter == playerId.ToString(CultureInfo.InvariantCulture) && (FollowedLink.Read(link, FollowedLink.From) ?? Mark) == Mark;

    /// <summary>The server that a link names, or null.</summary>
    public static ServerAddress? ServerOf(string link) => TryRead(link, out var server, out _) ? server : null;

    /// <summary>Anybody can write a link. One that names a server, but not as a link of ours does, is none.</summary>
    private static bool TryRead(string link, out ServerAddress? server, out string inviter, string beginning = Beginning)
    {
        (server, inviter) = (null, "");
        if (link.Length > Longest || FollowedLink.Read(link, FollowedLink.InvitedBy) is not { } invitedBy)
            return false;
        (inviter, var address) = (invitedBy, link.Split('?')[0]);
        var place = address.StartsWith(beginning, StringComparison.OrdinalIgnoreCase) ? address[beginning.Length..].TrimEnd('/') : "";
        if (place.EndsWith(Path, StringComparison.Ordinal))
            place = place[..^Path.Length];
        if (place.Length == 0)
            return true;
        server = place[0] == '/' ? ServerAddress.Read(Uri.UnescapeDataString(place[1..])) : null;
        return server != null;
    }
}
