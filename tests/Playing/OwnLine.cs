using Protocol.Serving;
using Protocol.Wire;

namespace Playing;

/// <summary>One player's way to the server, also after a restart. It can fail while those of the others hold.</summary>
/// <param name="delay">Lets what is sent arrive later, and in order.</param>
/// <param name="links">Learns of those that are opened.</param>
public sealed class OwnLine(PeerListener server, Action<Action> delay, List<ILink> links) : IDialer
{
    private LocalNetwork _network = new(server) { Delay = delay };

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

    public ILink Dial(string host, int port)
    {
        var link = _network.Dial(host, port);
        links.Add(link);
        return link;
    }

    /// <inheritdoc cref="LocalNetwork.Break"/>
    public void Breaks() => _network.Break();

    internal void Carry(Action arrives) => _network.Carry(arrives);

    internal void LeadsTo(PeerListener another) => _network = new(another) { IsDown = IsDown, IsSilent = IsSilent, Delay = delay };
}
