using Protocol;

namespace Server.Lobby.Requests;

/// <summary>A request with an answer, both described by the records that the client shares.</summary>
internal abstract class LobbyRequest<TAsked, TAnswer> : ILobbyRequest
    where TAsked : class
    where TAnswer : class
{
    public byte Code { get; } = TableRecord.Kind<TAsked, RequestAttribute>().Code;

    public Table Answer(Session session, Table content) => TableRecord.ToTable(Answer(session, TableRecord.Read<TAsked>(content)));

    /// <inheritdoc cref="ILobbyRequest.Answer"/>
    protected abstract TAnswer Answer(Session session, TAsked asked);
}

/// <summary>A request whose answer says no more than that it was heard. What comes of it is told by events.</summary>
internal abstract class LobbyRequest<TAsked> : ILobbyRequest
    where TAsked : class
{
    public byte Code { get; } = TableRecord.Kind<TAsked, RequestAttribute>().Code;

    public Table Answer(Session session, Table content)
    {
        Hear(session, TableRecord.Read<TAsked>(content));
        return new Table();
    }

    protected abstract void Hear(Session session, TAsked asked);
}
