namespace Core;

/// <summary>
/// What the activities have in common. A change that is done at once is reported only when the scene's components have
/// started; a new change first brings the running one to its end, so that the reports come in order. Put it on the
/// scene's root: on a node that it turns off itself it would never start.
/// </summary>
public abstract class SceneActivity : Component, ISceneActivity
{
    private const double LongestPreparation = 0.25;

    private Action? _onStart;
    private Tween? _animation;
    private int _changes;
    private bool _didStart;

    public abstract void SetActivity(bool value, Action? onComplete = null, bool immediately = false);

    protected override void Start()
    {
        _didStart = true;
        var report = _onStart;
        _onStart = null;
        report?.Invoke();
    }

    /// <summary>Switches the canvas on which a node stands. Shown, it lies above the others of its layer.</summary>
    protected static void SwitchCanvas(Node node, bool shown)
    {
        if (node.Above<Canvas>() is not { } canvas)
            return;
        canvas.Shown = shown;
        if (shown)
            canvas.Raise();
    }

    /// <summary>Ends when what will be seen is drawn: coming a moment later is better than halting on the way.</summary>
    protected async Task BeReady(params Canvas[] canvases)
    {
        var game = GameLoop.Current;
        foreach (var canvas in canvases)
            game.Renderer.Prepare(canvas);
        if (game.Renderer.IsPreparing)
            await game.Clock.Comes(() => !game.Renderer.IsPreparing, within: LongestPreparation, Life);
    }

    /// <summary>Reports a change that took no time.</summary>
    protected void ReportAtOnce(Action? onComplete)
    {
        if (_didStart)
            onComplete?.Invoke();
        else
            _onStart = onComplete;
    }

    protected void Animate(Tween animation) => _animation = animation;

    /// <summary>
    /// Ends the running change, which reports then, before another begins. False when somebody who heard that report
    /// has asked for a change himself: his is the newer one.
    /// </summary>
    protected bool BeginChange()
    {
        var change = ++_changes;
        var running = _animation;
        _animation = null;
        if (running != null)
            GameLoop.Current.Log.Guard($"the report of '{Node.Path}'", () => running.Stop(StopAt.End));
        return change == _changes;
    }
}
