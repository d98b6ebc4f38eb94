namespace Engine;

/// <summary>
/// One running game: its clock, its tree and its services. <see cref="Frame"/> is the order in which everything
/// happens; nothing of the game runs outside it.
/// </summary>
public sealed class Game : IDisposable
{
    [ThreadStatic] private static Game? _current;

    private readonly LoopContext _context;
    private bool _closed;

    public Game(Func<DateTimeOffset>? calendar = null, int seed = 1)
    {
        Log = new Log();
        Clock = new Clock(Log, calendar);
        Chance = new Chance(seed);
        Stage = new Stage(Log);
        View = new View(Stage);
        Input = new Input(Stage, View, Clock, Log);
        Tweens = new Tweens(Clock, Log);
        Scenes = new Scenes(this);
        Services = new Container("Game", null, Log);
        _context = new LoopContext(Log);
        Services.Start(bind =>
        {
            bind.Instance(this);
            bind.Instance(Log);
            bind.Instance(Clock).As(typeof(Clock), typeof(TimeProvider));
            bind.Instance(Chance);
            bind.Instance(Stage);
            bind.Instance(View);
            bind.Instance(Input);
            bind.Instance(Tweens);
            bind.Instance(Scenes);
        });
    }

    /// <summary>The game whose code is running now. Two games may live in one process, so there is no other static state.</summary>
    public static Game Current => _current ?? throw new InvalidOperationException("No game is running here: game code runs on the main loop only.");

    public static bool IsRunning => _current != null;

    public Log Log { get; }
    public Clock Clock { get; }
    public Chance Chance { get; }
    public Stage Stage { get; }
    public View View { get; }
    public Input Input { get; }
    public Tweens Tweens { get; }
    public Scenes Scenes { get; }

    /// <summary>The container above all scenes' containers.</summary>
    public Container Services { get; }

    /// <summary>Nothing on screen or behind it moves, so that a test may let the clock jump to the next timer.</summary>
    public bool IsStill => !Tweens.IsMoving && !Stage.IsScrolling && !Scenes.IsBusy && !Input.HasEvents && _context.IsEmpty;

    /// <summary>Runs an action on the main loop, in the next frame. The only call that other threads may make.</summary>
    public void Post(Action action) => _context.Post(static a => ((Action)a!)(), action);

    /// <summary>Runs code of this game now, as part of it: how a host or a test talks to it.</summary>
    public void Run(Action action)
    {
        var (before, context) = (_current, SynchronizationContext.Current);
        _current = this;
        SynchronizationContext.SetSynchronizationContext(_context);
        try
        {
            action();
        }
        finally
        {
            _current = before;
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    public T Run<T>(Func<T> question)
    {
        var answer = default(T);
        Run(() => { answer = question(); });
        return answer!;
    }

    /// <summary>One step of everything but drawing.</summary>
    public void Frame(double seconds) => Run(() =>
    {
        Clock.Advance(seconds);
        _context.RunPosted();
        Scenes.RunLoads();
        Input.Run();
        Stage.RunStarts();
        Clock.RunFrameWaits();
        Clock.RunDue();
        Stage.RunUpdates();
        Scenes.TickAll();
        Tweens.Run();
        Stage.RunLateUpdates(Clock.Step);
        Stage.RunLayouts();
        Clock.RunEndOfFrame();
        Scenes.RunUnloads();
        Stage.RunLayouts();
    });

    public void Dispose()
    {
        if (_closed)
            return;
        _closed = true;
        Run(() =>
        {
            Scenes.CloseAll();
            Services.Dispose();
        });
    }
}
