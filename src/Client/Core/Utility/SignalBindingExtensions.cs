namespace Core;

/// <summary>What an installer can say of a signal beside the engine's own words. Filters come before what they filter.</summary>
public static class SignalBindingExtensions
{
    /// <summary>Only signals about the scene that this installer binds.</summary>
    public static SignalBinding<T> Here<T>(this SignalBinding<T> line) where T : SceneRelatedSignal => line.About(line.SceneName);

    public static SignalBinding<T> About<T>(this SignalBinding<T> line, string sceneName) where T : SceneRelatedSignal =>
        line.When(signal => signal.SceneName == sceneName);

    /// <summary>Only presses that may be meant for this scene, and that nobody has acted on yet. Whoever acts on one marks it.</summary>
    public static SignalBinding<HardwareBackPressSignal> Unhandled(this SignalBinding<HardwareBackPressSignal> line) =>
        line.When(signal => !signal.DidHandle && (signal.Beside ?? line.SceneName) == line.SceneName);

    /// <summary>The command closes a layer. If it may run, the press goes no further; that the layer isn't on top is no news.</summary>
    public static SignalBinding Closes<TCommand>(this SignalBinding<HardwareBackPressSignal> line) where TCommand : IRunnable =>
        line.Unhandled().Calls((container, press) =>
        {
            var command = container.Get<TCommand>();
            if (command is not IContextRestricted restricted || container.Get<IExecutionGuard>().IsAllowedToRun(restricted))
                command.Run(result => press.DidHandle = result.IsSuccess);
        });

    /// <summary>The press answers whoever waits for the player in this scene. Made while the scene still appears, it counts as soon as there is a question.</summary>
    public static void BackAnswers<TSource, TAnswer>(this Bindings bind, TAnswer answer) where TSource : ScopedCompletionSource<TAnswer> =>
        bind.On<HardwareBackPressSignal>().Unhandled().Calls((container, press) =>
        {
            // On its way out the scene must not swallow what is meant for others.
            var scope = container.Get<SceneScopeCancellationSource>();
            if (!scope.IsAlive)
                return;
            var answers = container.Get<TSource>();
            press.DidHandle = answers.TrySetResult(answer);
            // While it acts on an answer, the press may be meant for what it has put above itself.
            if (press.DidHandle || !container.Get<SceneTransitionController>().IsTopmost(container.Name))
                return;
            press.DidHandle = true;
            if (press.Beside == null)
                answers.AnswerEarly(answer, scope.Token);
        });

    public static SignalBinding Runs<TCommand>(this SignalBinding line) where TCommand : IRunnable =>
        line.Does(container => container.Get<TCommand>().Run());

    public static SignalBinding Executes<TCommand>(this SignalBinding line) where TCommand : IActionCommand =>
        line.Does(container => container.Get<TCommand>().Execute());
}
