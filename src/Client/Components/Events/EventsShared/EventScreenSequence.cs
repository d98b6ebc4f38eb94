using Components.ShopRewards;

namespace Components.Events;

/// <summary>What becomes of an event's screen after something that the player did.</summary>
public enum EventStep
{
    Stay,
    Leave,

    /// <summary>He goes to the tables.</summary>
    Play,
}

/// <summary>
/// The life of an event's screen: it gets its contents ready, shows itself, and then takes one action after the other until
/// one of them ends it. What the player does while an action goes on is dropped. However it ends, the scene goes with it.
/// </summary>
public abstract class EventScreenSequence<TAction> : IEventScreenSequence
{
    private string _scene = "";
    private ScopedCompletionSource<TAction> _actions = null!;
    private SceneScopeCancellationSource _scope = null!;
    private SceneTransitionController _scenes = null!;
    private ActivateLoadedSceneAsyncChain _show = null!;
    private DeactivateLoadedSceneAsyncChain _hide = null!;
    private ActiveEvents _events = null!;
    private ILoadingIndicator _loading = null!;
    private Clock _clock = null!;

    /// <summary>The event as the list has it.</summary>
    protected ActiveEvent Event { get; private set; } = null!;

    /// <summary>The screen closes when another run begins: what it shows is over then.</summary>
    protected virtual bool EndsWithRun => false;

    [Inject]
    public void Construct(
        Container container, ScopedCompletionSource<TAction> actions, SceneScopeCancellationSource scope, ActiveEvents events,
        SceneTransitionController scenes, ActivateLoadedSceneAsyncChain show, DeactivateLoadedSceneAsyncChain hide, ILoadingIndicator loading, Clock clock) =>
        (_scene, _actions, _scope, _events, _scenes, _show, _hide, _loading, _clock) = (container.Name, actions, scope, events, scenes, show, hide, loading, clock);

    /// <returns>Whether the player wants to play.</returns>
    public async Task<bool> Execute(CancellationToken token)
    {
        using var life = Token.Link(token);
        var moves = _scenes.Moves;
        Event = _events.SelectedEvent ?? throw new InvalidOperationException("No event is selected.");
        using var nextRun = Event.UniqueId.Changes.Skip(1).Subscribe(_ =>
        {
            if (EndsWithRun)
                life.Cancel();
        });
        try
        {
            if (!await _loading.During(Prepare(life.Token), _clock))
                return false;
            await _scenes.UntilGiftsAreSeen(_clock, life.Token);
            // Who was led elsewhere meanwhile doesn't want it any more.
            if (_scenes.Moves != moves)
                return false;
            await _show.Execute(_scene, life.Token);
            // It may have been sent away again at once.
            if (!_scope.IsAlive)
                return false;
            using var shown = Token.Link(life.Token, _scope.Token);
            await Opened(shown.Token);
            while (true)
            {
                _actions.Initialize(shown.Token);
                var step = await Handle(await _actions.Task, shown.Token);
                if (step != EventStep.Stay)
                    return step == EventStep.Play;
            }
        }
        finally
        {
            // What it has begun ends with it.
            life.Cancel();
            if (_scenes.IsInSight(_scene))
                await _hide.Execute(_scene, CancellationToken.None);
            _scenes.UnloadWhenHidden(_scene);
        }
    }

    /// <summary>Asks the server, loads what must be there, and puts everything in its place. The scene isn't seen yet.</summary>
    /// <returns>False when there is nothing to show.</returns>
    protected abstract Task<bool> Prepare(CancellationToken token);

    /// <summary>The screen is shown, and the player can't do anything yet: the moment for explanations and for what has changed since his last visit.</summary>
    protected virtual Task Opened(CancellationToken token) => Task.CompletedTask;

    protected abstract Task<EventStep> Handle(TAction action, CancellationToken token);
}
