namespace Core;

/// <summary>
/// A popup from its showing until it is closed. It runs by itself when somebody shows the scene; whoever wants to wait for
/// its end runs it instead, and it shows the scene. However it ends, the scene goes with it, unless it is opened anew meanwhile.
/// </summary>
public abstract class PopupSequence<TAnswer> : IActionCommandAsync
{
    private string _scene = "";
    private Signals _signals = null!;
    private ScopedCompletionSource<TAnswer> _answers = null!;
    private SceneScopeCancellationSource _scope = null!;
    private SceneTransitionController _scenes = null!;
    private LoadAndActivateSceneChain _show = null!;
    private DeactivateLoadedSceneAsyncChain _hide = null!;
    private TaskCompletionSource? _open;

    [Inject]
    public void Construct(
        Container container, ScopedCompletionSource<TAnswer> answers, SceneScopeCancellationSource scope,
        SceneTransitionController scenes, LoadAndActivateSceneChain show, DeactivateLoadedSceneAsyncChain hide) =>
        (_scene, _signals, _answers, _scope, _scenes, _show, _hide) = (container.Name, container.Signals, answers, scope, scenes, show, hide);

    /// <summary>For a scene that somebody else has shown. One that was hidden while it still appeared reports that it is shown, too.</summary>
    internal void Begin()
    {
        // Whoever runs it shows the scene, which then reports that it is shown.
        if (_scope.IsAlive && _open == null)
            Execute(CancellationToken.None).Detach();
    }

    /// <summary>Whoever runs one that is open already waits for the same end.</summary>
    public async Task Execute(CancellationToken token)
    {
        if (_open != null)
        {
            await _open.Task.WaitAsync(token);
            return;
        }
        var open = _open = new TaskCompletionSource();
        var shown = CancellationToken.None;
        CancellationTokenSource? life = null;
        try
        {
            if (!_scenes.IsInSight(_scene))
                await _show.Execute(_scene, token);
            shown = _scope.Token;
            life = Token.Link(token, shown);
            await Open(life.Token);
            do
                _answers.Initialize(life.Token);
            while (await Handle(await _answers.Task, life.Token));
        }
        finally
        {
            // What it has begun may still wait for the server.
            Token.End(ref life);
            _open = null;
            // Once its scope has ended, somebody else hides it, or has shown it again.
            if (!shown.IsCancellationRequested)
            {
                _signals.Fire(new DeactivateContextForSceneSignal(_scene));
                await _hide.Execute(_scene, CancellationToken.None);
            }
            _scenes.UnloadWhenHidden(_scene);
            open.SetResult();
        }
    }

    /// <summary>What the popup shows before the player may answer. One that has nothing to say any more throws an <see cref="OperationCanceledException"/>.</summary>
    protected virtual Task Open(CancellationToken token) => Task.CompletedTask;

    /// <summary>Acts on what the player chose.</summary>
    /// <returns>True when the popup stays and waits for the next answer.</returns>
    protected virtual Task<bool> Handle(TAnswer answer, CancellationToken token) => Task.FromResult(false);
}

public static class PopupBinding
{
    /// <summary>All that a popup with a sequence needs. Views and presenters have lines of their own.</summary>
    /// <param name="closed">What Escape and a tap beside the popup answer; the cross should answer the same.</param>
    public static void Popup<TSequence, TSource, TAnswer>(this Bindings bind, TAnswer closed)
        where TSequence : PopupSequence<TAnswer>
        where TSource : ScopedCompletionSource<TAnswer>
    {
        bind.Single<TSequence>();
        bind.Answers<TSequence, TSource, TAnswer>(closed);
    }

    /// <summary>The same for one that other scenes may run and wait for, under its shared name.</summary>
    /// <inheritdoc cref="Popup{TSequence, TSource, TAnswer}"/>
    public static void Popup<TShared, TSequence, TSource, TAnswer>(this Bindings bind, TAnswer closed)
        where TSequence : PopupSequence<TAnswer>, TShared
        where TSource : ScopedCompletionSource<TAnswer>
    {
        bind.Single<TSequence>().As(typeof(TSequence), typeof(TShared));
        bind.Provides<TShared>();
        bind.Answers<TSequence, TSource, TAnswer>(closed);
    }

    private static void Answers<TSequence, TSource, TAnswer>(this Bindings bind, TAnswer closed)
        where TSequence : PopupSequence<TAnswer>
        where TSource : ScopedCompletionSource<TAnswer>
    {
        bind.Single<TSource>().As(typeof(TSource), typeof(ScopedCompletionSource<TAnswer>));
        bind.On<SceneActivatedSignal>().Here().Calls<TSequence>((sequence, _) => sequence.Begin());
        bind.BackAnswers<TSource, TAnswer>(closed);
    }
}
