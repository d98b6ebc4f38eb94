using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Serving;
using Server.Rooms;

namespace Server.Lobby;

/// <summary>A logged-in player's connection.</summary>
public sealed class Session
{
    private readonly string _assets;

    /// <summary>The gifts and chests of which the player was told.</summary>
    private readonly HashSet<string> _toldGifts = [];

    /// <param name="assets">The address under which this client finds the server's pictures, without a slash at its end.</param>
    internal Session(Peer peer, int playerId, string assets, Func<Session, InfoNews> news)
    {
        _assets = assets;
        Peer = peer;
        PlayerId = playerId;
        News = news(this);
    }

    public Peer Peer { get; }

    public int PlayerId { get; }

    /// <summary>Where the player sits, or null while he is in no room.</summary>
    public Seat? Seat { get; internal set; }

    internal InfoNews News { get; }

    /// <summary>The level of whose rewards the player was told last.</summary>
    internal int ToldLevel { get; set; }

    /// <summary>How much mail of each type waited for him when he was last told of one.</summary>
    internal Dictionary<MailType, int> ToldMail { get; } = [];

    /// <summary>What the player was last told of the shop, in short; null before he asked.</summary>
    internal string? KnownShop { get; set; }

    /// <summary>The same of the timed events.</summary>
    internal string? KnownEvents { get; set; }

    /// <summary>The same of the tournaments, while he isn't looking at them.</summary>
    internal string? KnownTournaments { get; set; }

    /// <summary>What the player was last told of the season pass; null before that.</summary>
    internal Seasons.KnownSeason? KnownSeason { get; set; }

    /// <summary>The lists that the player was last shown the beginning of, in their order.</summary>
    internal Social.ShownFriends? ShownFriends { get; set; }

    /// <summary>The address of a picture for this client, where it stands inside a text.</summary>
    public string AddressOf(string picture) => AssetAddress.Resolve(picture, _assets);

    /// <summary>All countdowns that the client was told of are wrong.</summary>
    internal void ForgetTimes()
    {
        (KnownSeason, KnownEvents, KnownTournaments) = (null, null, null);
        if (KnownShop != null)
            KnownShop = "";
    }

    public void Send(Notice notice) => Peer.Send(AssetAddress.Resolve(notice, _assets));

    /// <summary>Tells the player something as an event.</summary>
    public void Tell<T>(T told) where T : class => Send(ServerEvent.Of(told));

    /// <summary>Says which gift or chest is told of next, unless this client knows of it.</summary>
    /// <param name="again">Also if it does.</param>
    /// <returns>Whether it is to be told.</returns>
    internal bool Announce(string gift, bool again = false)
    {
        if (!_toldGifts.Add(gift) && !again)
            return false;
        Tell(new GiftComes(gift));
        return true;
    }

    public void Raise(byte eventCode, Table? content = null) => Send(new ServerEvent(eventCode, content ?? Table.Empty));
}
