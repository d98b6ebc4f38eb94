using Protocol.Lobby;

namespace Components.ShopRewards;

/// <summary>
/// The gifts and chests of which the server has told. It tells of each again at every visit until it hears that the player
/// has closed it, so what is known here isn't shown a second time.
/// </summary>
public sealed class ToldGifts(ServerTalk server)
{
    /// <summary>So many gifts wait to be seen, and so many chests. The server tells of all others at the next visit, or never stops.</summary>
    public const int Most = 40;

    private readonly HashSet<string> _waiting = [];
    private readonly HashSet<string> _closed = [];

    /// <summary>The id of what comes next; empty for something that nobody wants to hear of again.</summary>
    public string Next { private get; set; } = "";

    /// <summary>Something has come.</summary>
    /// <returns>False when it is waiting already, or was closed while nobody could be told.</returns>
    public bool Take(out string id)
    {
        (id, Next) = (Next, "");
        if (_closed.Contains(id))
            server.Tell(new GiftClosed(id));
        return id.Length == 0 || (!_closed.Contains(id) && _waiting.Add(id));
    }

    /// <summary>The player has closed it.</summary>
    public void Close(string id)
    {
        if (_waiting.Remove(id) && _closed.Add(id))
            server.Tell(new GiftClosed(id));
    }

    /// <summary>Something else took it from the screen, or it never came there. It will be told again.</summary>
    public void Forget(string id) => _waiting.Remove(id);
}

public sealed class HandleGiftComesCommand(ToldGifts gifts) : MessageCommand<GiftComes>
{
    public override void Hear(GiftComes gift) => gifts.Next = gift.Id;
}
