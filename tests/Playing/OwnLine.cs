using Protocol.Serving;
using Protocol.Wire;

namespace Playing;

/// <summary>One player's way to the server, also after a restart. It can fail while those of the others hold.</summary>
/// <param name="links">Learns of those that are opened.</param>
public sealed class OwnLine(PeerListener server, List<ILink> links) : IDialer
{
    private LocalNetwork _network = new(server);

    /// <inheritdoc cref="LocalNetwork.IsDown"/>
    public bool IsDown
    {
        get => _network.IsDown;
        set => _network.IsDown = value;
    }

    /// <inheritdoc cref="LocalNetwork.IsSilent"/>
    public bool IsSilent
    {
        get => _network.IsSilent;
        set => _network.IsSilent = value;
    }

    /// <inheritdoc cref="LocalNetwork.Delay"/>
    public Action<Action>? Delay
    {
        get => _network.Delay;
        set => _network.Delay = value;
    }

    public ILink Dial(string host, int port)
    {
        var link = _network.Dial(host, port);
        links.Add(link);
        return link;
    }

    /// <inheritdoc cref="LocalNetwork.Break"/>
    public void Breaks() => _network.Break();

    internal void Carry(Action arrives) => _network.Carry(arrives);

    internal void LeadsTo(PeerListener another) => _network = new(another) { IsDown = IsDown, IsSilent = IsSilent, Delay = Delay };
}
