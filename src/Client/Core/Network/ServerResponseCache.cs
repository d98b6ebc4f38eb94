using Protocol.Messages;
using Protocol.Realtime;

namespace Core;

/// <summary>One message of the server, shared by everybody who reads it.</summary>
public sealed class ResponseWrapper(object? value, bool isSuccessful)
{
    private object? _read;

    /// <summary>The content; null when the answer had none.</summary>
    public object? Value => value;

    /// <summary>False when the server refused.</summary>
    public bool IsSuccessful => isSuccessful;

    /// <summary>Set by the one who has acted on the message, so that nobody acts on it twice.</summary>
    public bool DidProcess { get; set; }

    /// <summary>
    /// The message as its record, read once for all who ask; null when the server refused, when there is no content, and
    /// when it can't be read, which is reported.
    /// </summary>
    public T? Read<T>() where T : class
    {
        if (_read is T known)
            return known;
        if (!isSuccessful || value is not Table content)
            return null;
        try
        {
            var read = TableRecord.Read<T>(content);
            _read = read;
            return read;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
            return null;
        }
    }
}

public interface IResponseCache
{
    /// <summary>The last message of this kind; null when there was none. It may be from an earlier match or connection.</summary>
    ResponseWrapper? GetEventResponse(ResponseKey key);
}

public interface INetworkEventsHub
{
    /// <summary>Calls back at each message of this kind, when it can already be read.</summary>
    void SetEventListener(ResponseKey key, Action callback);

    void RemoveEventListener(ResponseKey key, Action callback);
}

public interface IClearResponseAction
{
    void ClearResponse(ResponseKey key);

    void ClearAll();
}

/// <summary>
/// Keeps the last message of each kind and tells its listeners, in the order in which they joined. A listener that
/// fails keeps nothing from the others.
/// </summary>
public sealed class ServerResponseCache : IEventWatcher, IResponseCache, INetworkEventsHub, IClearResponseAction
{
    private readonly Dictionary<ResponseKey, ResponseWrapper> _responsesCache = [];
    private readonly Dictionary<ResponseKey, Action?> _responseListeners = [];
    private readonly INetworkCommandsIdWatcher _idWatcher;
    private readonly Log _log;

    public ServerResponseCache(INetworkCommandsIdWatcher idWatcher, RealtimeClient client, Log log)
    {
        (_idWatcher, _log) = (idWatcher, log);
        client.Register(this);
        client.ResponseReceived += AnswerReceived;
    }

    public ResponseWrapper? GetEventResponse(ResponseKey key) => _responsesCache.GetValueOrDefault(key);

    public void SetEventListener(ResponseKey key, Action callback) =>
        _responseListeners[key] = _responseListeners.GetValueOrDefault(key) + callback;

    public void RemoveEventListener(ResponseKey key, Action callback)
    {
        if (_responseListeners.TryGetValue(key, out var listeners))
            _responseListeners[key] = listeners - callback;
    }

    public void ClearResponse(ResponseKey key) => _responsesCache.Remove(key);
    public void ClearAll() => _responsesCache.Clear();

    public void EventReceived(ServerEvent received)
    {
        var (code, content) = received;
        if (code != NetworkCodes.Game.EventCode)
            Store(ResponseKey.ForEvent(code), content);
        else if (!content.TryGet(0, out short action))
            return;
        else if (action == NetworkCodes.Game.ComposedResponse)
            StoreComposed(content);
        else
            Store(ResponseKey.ForEvent(code, action), content);
    }

    public void AnswerReceived(OperationResponse response)
    {
        var parameters = response.Parameters;
        switch (response.OperationCode)
        {
            case OperationCodes.Custom when parameters.ContainsKey(ParameterCodes.RequestCode):
                var code = (byte)parameters.Get<short>(ParameterCodes.RequestCode);
                Store(ResponseKey.ForOpCustom(code), parameters[ParameterCodes.Content], response.ReturnCode == ReturnCodes.Ok);
                break;
            case OperationCodes.Ping:
                Store(ResponseKey.ForPing(), null);
                break;
            case OperationCodes.RaiseEvent when response.ReturnCode == ReturnCodes.GameRequestRefused:
                Store(ResponseKey.ForEvent(NetworkCodes.Game.EventCode, parameters.Get<short>(0)), parameters, isSuccessful: false);
                break;
        }
    }

    /// <summary>Several things that happened in the match, in their order.</summary>
    private void StoreComposed(Table content)
    {
        var (lastId, events) = (content.Get<int>(1), content.Get<Table[]>(2));
        _idWatcher.LastIdReceived = lastId;
        foreach (var happened in events)
            if (happened.TryGet(0, out short action))
                Store(ResponseKey.ForEvent(NetworkCodes.Game.EventCode, action), happened);
            else
                _log.Error("[Network] Couldn't extract action code from composed response");
    }

    private void Store(ResponseKey key, object? value, bool isSuccessful = true)
    {
        _log.Debug($"[Network] Received: {key}{(isSuccessful ? "" : ", refused")}");
        _responsesCache[key] = new ResponseWrapper(value, isSuccessful);
        foreach (var listener in Delegate.EnumerateInvocationList(_responseListeners.GetValueOrDefault(key)))
            _log.Guard($"[Network] a listener of {key}", listener);
    }
}

public static class ResponseCacheExtensions
{
    /// <summary>The last message of the record's kind; null when there was none, or none that says anything.</summary>
    public static T? Last<T>(this IResponseCache cache) where T : class => cache.GetEventResponse(MessageKey.Of<T>())?.Read<T>();

    public static ResponseWrapper? GetMasterEventResponse(this IResponseCache cache, byte code) =>
        cache.GetEventResponse(ResponseKey.ForEvent(code));

    public static ResponseWrapper? GetOpCustomResponse(this IResponseCache cache, byte code) =>
        cache.GetEventResponse(ResponseKey.ForOpCustom(code));

    public static ResponseWrapper? GetGameEventResponse(this IResponseCache cache, byte code, short action) =>
        cache.GetEventResponse(ResponseKey.ForEvent(code, action));

    public static ResponseWrapper? GetSyncEventResponse(this IResponseCache cache) =>
        cache.GetMasterEventResponse(NetworkCodes.Sync.EventCode);
}
