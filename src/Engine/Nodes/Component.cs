namespace Engine;

/// <summary>Hears words sent with <see cref="Node.Tell"/>.</summary>
public interface IHear
{
    void Hear(string message);
}

/// <summary>For the few components that must look every frame; most react instead.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Called after tweens have moved and scroll views have reported.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>
/// A part of a node. Its moments, in order: services through methods marked [Inject], <see cref="Wake"/> once, also
/// under an inactive node; <see cref="On"/> and <see cref="Off"/> whenever the node becomes active or inactive in the
/// tree; <see cref="Start"/> once, at the next frame after it was first active; <see cref="Destroyed"/> at the end.
/// </summary>
public abstract class Component
{
    private CancellationTokenSource? _life;
    private CancellationTokenSource? _whileOn;
    private bool _enabled = true;
    private bool _woken;
    private bool _gone;

    public Node Node { get; private set; } = null!;

    internal bool IsListed { get; set; }
    internal bool IsStarted { get; private set; }

    /// <summary>On means: enabled, and its node is active in the tree.</summary>
    public bool IsOn { get; private set; }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Node?.Redraw();
            if (Node is not { IsAwake: true, ActiveInTree: true })
                return;
            if (value)
                RunOn();
            else
                SwitchOff();
        }
    }

    /// <summary>Cancelled when the component is destroyed.</summary>
    public CancellationToken Life => Token(ref _life, _gone);

    /// <summary>Cancelled when the component is turned off; a new one begins when it is turned on again.</summary>
    public CancellationToken WhileOn => Token(ref _whileOn, !IsOn);

    protected virtual void Wake() { }
    protected virtual void On() { }
    protected virtual void Start() { }
    protected virtual void Off() { }
    protected virtual void Destroyed() { }

    /// <summary>The node's size has changed; read it when needed, not here.</summary>
    protected virtual void Resized() { }

    protected virtual void Joined() { }

    internal void Join(Node node)
    {
        if (Node != null)
            throw new InvalidOperationException($"This {GetType().Name} stands on '{Node.Path}' already.");
        Node = node;
        Joined();
    }

    internal void RunWake()
    {
        if (_woken || _gone)
            return;
        _woken = true;
        Guard(nameof(Wake), Wake);
    }

    internal void RunOn()
    {
        if (IsOn || !_enabled || _gone)
            return;
        IsOn = true;
        Node.Stage?.TurnedOn(this);
        Guard(nameof(On), On);
    }

    internal void RunOff() => SwitchOff();

    internal void RunStart()
    {
        if (IsStarted || _gone)
            return;
        IsStarted = true;
        Guard(nameof(Start), Start);
    }

    internal void RunResized() => Resized();

    internal void RunDestroyed()
    {
        if (_gone)
            return;
        _gone = true;
        Guard(nameof(Life), () => _life?.Cancel());
        if (_woken)
            Guard(nameof(Destroyed), Destroyed);
    }

    private void SwitchOff()
    {
        if (!IsOn)
            return;
        IsOn = false;
        var whileOn = _whileOn;
        _whileOn = null;
        if (whileOn != null)
            Guard(nameof(WhileOn), whileOn.Cancel);
        Guard(nameof(Off), Off);
    }

    private static CancellationToken Token(ref CancellationTokenSource? source, bool over) =>
        over ? new CancellationToken(true) : (source ??= new CancellationTokenSource()).Token;

    private void Guard(string moment, Action action)
    {
        try
        {
            action();
        }
        catch (OperationCanceledException)
        {
            // Its work was cancelled with it.
        }
        catch (Exception error)
        {
            GameLoop.Current.Log.Error($"Failed: {GetType().Name}.{moment} of '{Node.Path}'", error);
        }
    }
}
