using Components.AdsManagement;
using Components.InviteFriends;
using Components.Shop;
using Protocol.Web;
using Protocol.Wire;

namespace Core;

/// <summary>What the program tells its client before it starts.</summary>
public sealed record ClientOptions
{
    public string Host { get; init; } = "localhost";

    /// <summary>Where the server speaks the realtime protocol. This machine's own one may do so elsewhere each time.</summary>
    public Func<int> Port { get; init; } = () => ServerPorts.Usual;

    /// <summary>Where it answers HTTP: pages, pictures and the web back end.</summary>
    public int WebPort => ServerPorts.WebOf(Port());

    /// <summary>The way to the server; a test has one of its own.</summary>
    public IDialer Dialer { get; init; } = new TcpDialer();

    /// <summary>What the program knows when there is no way to the server.</summary>
    public Func<ServerTrouble> Trouble { get; init; } = () => ServerTrouble.None;

    /// <summary>The player wants to play on the server that shows another key.</summary>
    public Action TrustNewKey { get; init; } = () => { };

    /// <summary>Puts a new server in the place of this machine's own one, which is older than the game. Null where that isn't the player's to do.</summary>
    public Action? RenewServer { get; init; }

    /// <summary>What becomes of adverts at first; tests try out the rest.</summary>
    public AdvertOutcome Adverts { get; init; } = AdvertOutcome.Shown;

    /// <summary>The same for purchases.</summary>
    public PurchaseOutcome Purchases { get; init; } = PurchaseOutcome.Asked;

    /// <summary>Offers of the shop show themselves in the lobby now and then.</summary>
    public bool FeaturesOffers { get; init; } = true;

    /// <summary>Where a newer version of the game is had. Never a page of the server's: a stranger's could offer anything for it.</summary>
    public string? StorePage => RatedIn?.Page;

    /// <summary>The store in which players may tell others of the game. None where it isn't in any.</summary>
    public RatingStore? RatedIn { get; init; }

    /// <summary>Where players can write for help, or null.</summary>
    public string? SupportAddress { get; init; }

    /// <summary>The beginning of the links by which players invite others.</summary>
    public string InvitationHost { get; init; } = InvitationLinks.Beginning;

    /// <summary>The link by which the player has come, or nothing.</summary>
    public string Link { get; init; } = "";

    /// <summary>Whether the server is that one, too, though the player has another name for it.</summary>
    public Func<ServerAddress, bool> IsAlso { get; init; } = _ => false;

    /// <summary>Where a link leads if the player agrees, or has led him before. Nothing else happens then but that he is asked.</summary>
    public ServerAddress? Elsewhere { get; init; }

    /// <summary>Hears whether he wants to play there. The client ends after it.</summary>
    public Action<bool> GoesElsewhere { get; init; } = _ => { };

    /// <summary>Ends the client and takes the player back to where he was before an invitation led him here. Null for all others.</summary>
    public Action? GoesHome { get; init; }

    public string TermsPage => WebAddress(WebPaths.Terms);
    public string PolicyPage => WebAddress(WebPaths.Policy);

    /// <summary>The way to its web pages; a test has one of its own here too.</summary>
    public HttpMessageHandler Web { get; init; } = new SocketsHttpHandler();

    /// <summary>What the client sends leaves this machine and has to be encrypted. Pictures and pages are no secrets.</summary>
    public bool IsEncrypted { get; init; }

    /// <summary>Where to send something.</summary>
    /// <param name="path">With its first slash.</param>
    public string PostAddress(string path) => $"{(IsEncrypted ? "https" : "http")}://{Host}:{WebPort}{path}";

    /// <summary>Where to fetch a picture or a page.</summary>
    /// <inheritdoc cref="PostAddress"/>
    public string WebAddress(string path) => $"http://{Host}:{WebPort}{path}";
}

/// <param name="Page">The game's own there.</param>
public sealed record RatingStore(string Name, string Page);
