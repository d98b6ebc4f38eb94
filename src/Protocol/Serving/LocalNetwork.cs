using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>
/// Leads to a server in the same process and thread, and can break down like a real network. Whatever the host name and
/// the port, the server answers.
/// </summary>
public sealed class LocalNetwork(PeerListener server) : IDialer
{
    private readonly List<LocalLink> _links = [];
    private readonly Queue<Action> _held = [];

    /// <summary>No new link can be opened.</summary>
    public bool IsDown { get; set; }

    /// <summary>As with a cable pulled out: links stay open, and what is sent arrives when the cable is back, unless they break before.</summary>
    public bool IsSilent
    {
        get;
        set
        {
            field = value;
            while (!IsSilent && _held.TryDequeue(out var arrives))
                arrives();
        }
    }

    /// <summary>Lets what is sent arrive later, and in order. Null where that takes no time.</summary>
    public Action<Action>? Delay { get; set; }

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

    /// <summary>Whatever goes from one end to the other, in order.</summary>
    public void Carry(Action arrives)
    {
        if (Delay == null)
            Arrive(arrives);
        else
            Delay(() => Arrive(arrives));
    }

    /// <summary>Breaks all open links. What was on its way is lost.</summary>
    public void Break()
    {
        _held.Clear();
        foreach (var link in _links)
            link.Break();
        _links.Clear();
    }

    private void Arrive(Action arrives)
    {
        if (IsSilent)
            _held.Enqueue(arrives);
        else
            arrives();
    }
}
