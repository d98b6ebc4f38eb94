using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>
/// Leads to a server in the same process and thread, and can break down like a real network. Whatever the host name and
/// the port, the server answers.
/// </summary>
public sealed class LocalNetwork(PeerListener server) : IDialer
{
    private readonly List<LocalLink> _links = [];

    /// <summary>No new link can be opened.</summary>
    public bool IsDown { get; set; }

    /// <summary>Links stay open and everything sent is lost, as with a cable pulled out.</summary>
    public bool IsSilent { get; set; }

    public ILink Dial(string host, int port)
    {
        var (client, serverEnd) = LocalLink.Pair(this);
        if (IsDown)
        {
            client.Break();
            return client;
        }

        _links.Add(client);
        server.Accept(serverEnd, "this process");
        return client;
    }

    /// <summary>Breaks all open links.</summary>
    public void Break()
    {
        foreach (var link in _links)
            link.Break();
        _links.Clear();
    }
}
