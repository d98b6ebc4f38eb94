namespace Server.Lobby;

/// <summary>The logged-in players.</summary>
public sealed class OnlinePlayers
{
    private readonly Dictionary<int, Session> _sessions = [];

    public int Count => _sessions.Count;

    public Session? Find(int playerId) => _sessions.GetValueOrDefault(playerId);

    /// <summary>Tells a player something that matters only to a client that is there; what must reach him is an <see cref="ILobbyNews"/>.</summary>
    public void Tell<T>(int playerId, T told) where T : class => Find(playerId)?.Tell(told);

    /// <summary>The same for all of them. Meant for what hardly ever happens.</summary>
    public void Tell<T>(T told) where T : class
    {
        foreach (var session in _sessions.Values)
            session.Tell(told);
    }

    internal void Add(Session session) => _sessions.Add(session.PlayerId, session);

    internal void Remove(Session session) => _sessions.Remove(session.PlayerId);
}
