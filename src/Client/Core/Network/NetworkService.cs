using Protocol.Realtime;

namespace Core;

/// <summary>Once a frame, lets the realtime client tell what has happened since; the log learns how connections end.</summary>
public sealed class NetworkService : ITick, IConnectionWatcher
{
    private readonly RealtimeClient _client;
    private readonly GameLoop _game;
    private readonly Log _log;

    public NetworkService(RealtimeClient client, GameLoop game, Log log)
    {
        (_client, _game, _log) = (client, game, log);
        // The dozen messages after a login would hold up a frame.
        if (game.HasHelpers)
            client.LongestTurn = TimeSpan.FromMilliseconds(5);
        client.Failed += Debug.LogExceptionForReport;
        client.Register(this);
        // A game in which nothing moves sleeps between its frames; a message wakes it.
        client.Stirred += () => game.Post(static () => { });
    }

    public void Tick()
    {
        // Hearing and building in one frame would be seen.
        if (_game is { HasHelpers: true, Scenes.HasBuilt: true })
            _game.Post(static () => { });
        else
            _client.Service();
    }

    public void Disconnected(DisconnectCause cause)
    {
        var line = $"[Network] Disconnected, {cause}: {_client.DisconnectReason}";
        // While there is no server, this is tried again every few seconds.
        if (cause == DisconnectCause.ConnectFailed)
            _log.Debug(line);
        else
            _log.Info(line);
    }
}
