namespace Core;

/// <summary>Speaks with the server in the records that both ends share.</summary>
public sealed class ServerTalk(ISender sender, INetworkEventsHub events, IResponseCache responses, Clock clock, Log log)
{
    /// <summary>Seconds after which an answer isn't waited for any more.</summary>
    public const double Patience = 10;

    /// <summary>Sends a request. What comes of it is heard by a <see cref="MessageCommand{T}"/>.</summary>
    public void Tell<TRequest>(TRequest request) where TRequest : class
    {
        if (log.TellsAll)
            log.Debug($"[Network] Asked: {typeof(TRequest).Name}");
        sender.OpCustomCommand(TableRecord.Kind<TRequest, RequestAttribute>().Code, TableRecord.ToTable(request));
    }

    /// <summary>Sends a request and waits for what comes of it, an answer or an event.</summary>
    /// <returns>Null when the server refused, when what it said can't be read, and when it said nothing in time.</returns>
    public async Task<TAnswer?> Ask<TRequest, TAnswer>(TRequest request, CancellationToken token, double patience = Patience)
        where TRequest : class where TAnswer : class
    {
        using var waits = Token.Link(token);
        var key = MessageKey.Of<TAnswer>();
        var answer = new WaitForNetworkEvent(events, key).Execute(waits.Token);
        try
        {
            Tell(request);
            await Wait.First(waits.Token, answer, clock.Seconds(patience, waits.Token));
            return answer.IsCompletedSuccessfully ? responses.GetEventResponse(key)?.Read<TAnswer>() : null;
        }
        finally
        {
            waits.Cancel();
        }
    }
}
