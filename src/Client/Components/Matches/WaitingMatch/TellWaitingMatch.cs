using Components.GameVsFriend;
using Protocol.Lobby;
using Message = Core.SystemMessageConfigurationSignal;

namespace Components.WaitingMatch;

/// <summary>Whoever comes to the lobby while his match goes on is told so, and can return to it at once.</summary>
public sealed class TellWaitingMatch(
    IResponseCache responses, IContextManager contexts, IConnectionTasks connection, SceneTransitionController scenes, TellMatchIsOver tellIsOver, Signals signals, Clock clock)
    : TellServerTrouble<MatchWaits>(responses, contexts, signals, clock)
{
    private const double Patience = 10;

    private readonly IContextManager _contexts = contexts;
    private readonly Signals _signals = signals;
    private readonly Clock _clock = clock;
    private bool _returns;

    public override LobbyTurn Turn => LobbyTurn.WaitingMatch;

    public override async Task Execute(CancellationToken token)
    {
        _returns = false;
        await base.Execute(token);
        // It may have ended while he was reading, and then he is told how.
        if (!_returns || News == null)
            return;
        scenes.LoadAndActivate(SceneNames.Reconnect);
        await scenes.Prepare(_signals, _clock, Patience, SceneNames.Game);
        var isTold = Task.CompletedTask;
        using var refusal = _signals.On<JoinRoomFailedSignal>(_ => isTold = StayHere(token));
        _signals.Fire<MatchWaitsSignal>();
        connection.RejoinRoom();
        // Nothing else is shown before the table is.
        await _clock.Until(() => !connection.IsRoomWanted, token);
        await isTold;
    }

    protected override Message MessageOf(MatchWaits match) => Message.GetWarning(Captions.Message.MatchWaits, Message.Type.Warning) with
    {
        GreenButtonText = Captions.Message.KeepPlaying,
        GreenButtonCallback = () => _returns = true,
    };

    /// <summary>It has ended just now.</summary>
    private Task StayHere(CancellationToken token)
    {
        connection.JoinLobby();
        // The table was made ready for nothing.
        _contexts.DeactivateContext(ExecutionContext.Game);
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        return tellIsOver.Execute(token);
    }
}

/// <summary>Every way back goes by the room's name. Whose connection broke as he was given the room has never heard it, and is about to ask for another.</summary>
public sealed class RememberWaitingMatch(Prefs prefs) : MessageCommand<MatchWaits>
{
    public override void Hear(MatchWaits news) => prefs.Set(PersistentStorageKeys.LastGameRoom, news.Room);
}
