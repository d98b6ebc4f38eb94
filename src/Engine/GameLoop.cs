using System.Diagnostics;

namespace Engine;

/// <summary>
/// One running game: its clock, its tree and its services. <see cref="Frame"/> is the order in which everything
/// happens; nothing of the game runs outside it.
/// </summary>
public sealed class GameLoop : IDisposable
{
    /// <summary>So many seconds an open window waits for its first picture. A server that never stops talking could put it off for ever.</summary>
    private const double LongestUnseen = 1;

    [ThreadStatic] private static GameLoop? _current;

    private readonly LoopContext _context;
    private readonly Action _steps;
    private double _seconds;
    private bool _closed;

    // What an observer throws is logged where it happens; the one who told it goes on.
    static GameLoop() => ObservableSystem.RegisterUnhandledExceptionHandler(static error =>
    {
        if (_current is { } game)
            game.Log.Error("Failed: an observer", error);
        else
            Console.Error.WriteLine(error);
    });

    /// <param name="profile">The player's folder; the game closes it. Without one nothing outlives the game.</param>
    /// <param name="assets">Folder of the pictures, animations, fonts, texts and sounds; the one beside the program, if not given.</param>
    public GameLoop(Func<DateTimeOffset>? calendar = null, int seed = 1, Profile? profile = null, Log? log = null, string? assets = null)
    {
        assets ??= Path.Combine(AppContext.BaseDirectory, "assets");
        Log = log ?? new Log();
        Profile = profile ?? Profile.Passing();
        Prefs = new Prefs(Log, Profile.PrefsFile);
        App = new App(Prefs, Log);
        Clock = new Clock(Log, calendar);
        Chance = new Chance(seed);
        Stage = new Stage(Log);
        View = new View(Stage);
        Input = new Input(Stage, View, Clock, Log);
        Tweens = new Tweens(Clock, Log);
        Audio = new Audio(Path.Combine(assets, "sounds"), Clock, Log);
        Scenes = new Scenes(this);
        Pictures = new Pictures(Path.Combine(assets, "pictures"), Log);
        Puppets = new Puppets(Path.Combine(assets, "animations"));
        Dice = new Dice(Path.Combine(assets, "dice"));
        Fonts = new Fonts(Path.Combine(assets, "fonts"));
        Terms = new Terms(Path.Combine(assets, "texts"), Log);
        Renderer = new Renderer(this);
        Catalogue = new Catalogue(this, Path.Combine(assets, "catalogue.json"));
        Services = new Container("Game", null, Log);
        _context = new LoopContext(Log);
        _steps = RunSteps;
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
            bind.Instance(Pictures);
            bind.Instance(Puppets);
            bind.Instance(Dice);
            bind.Instance(Fonts);
            bind.Instance(Terms);
            bind.Instance(Renderer);
            bind.Instance(Catalogue);
            bind.Instance(Profile);
            bind.Instance(Prefs);
            bind.Instance(App);
            bind.Instance(Audio);
        });
    }

    /// <summary>The game whose code is running now. Two games may live in one process, so there is no other static state.</summary>
    public static GameLoop Current => _current ?? throw new InvalidOperationException("No game is running here: game code runs on the main loop only.");

    public static bool IsRunning => _current != null;

    public Log Log { get; }
    public Clock Clock { get; }
    public Chance Chance { get; }
    public Stage Stage { get; }
    public View View { get; }
    public Input Input { get; }
    public Tweens Tweens { get; }
    public Scenes Scenes { get; }
    public Pictures Pictures { get; }
    public Puppets Puppets { get; }
    public Dice Dice { get; }
    public Fonts Fonts { get; }
    public Terms Terms { get; }
    public Renderer Renderer { get; }
    public Catalogue Catalogue { get; }
    public Profile Profile { get; }
    public Prefs Prefs { get; }
    public App App { get; }
    public Audio Audio { get; }

    /// <summary>The container above all scenes' containers.</summary>
    public Container Services { get; }

    /// <summary>Other threads may help, see <see cref="Aside{T}"/>. Off in tests, which then go the same way every time.</summary>
    public bool HasHelpers
    {
        get;
        set => field = Pictures.HasHelpers = value;
    }

    /// <summary>Nothing on screen or behind it moves, so that a test may let the clock jump to the next timer.</summary>
    public bool IsStill => !Tweens.IsMoving && !Stage.IsScrolling && !Scenes.IsBusy && !Input.HasEvents && _context.IsEmpty && !Renderer.IsPreparing;

    /// <summary>
    /// What has arrived, or is being built, needs further frames but no time between them. Whoever turns the loop lets them
    /// follow at once: on the way into a screen there are a dozen.
    /// </summary>
    public bool IsUrgent => Scenes.IsBusy || !_context.IsEmpty || Clock.HasNewWaits;

    /// <summary>Work for the next frame has arrived. Raised on any thread.</summary>
    public event Action? Woken
    {
        add => _context.Woken += value;
        remove => _context.Woken -= value;
    }

    /// <summary>Runs an action on the main loop, in the next frame. The only call that other threads may make.</summary>
    public void Post(Action action) => _context.Post(static a => ((Action)a!)(), action);

    /// <summary>Reads or decodes something that would hold up a frame. Without helpers it is done in the next one.</summary>
    public Task<T> Aside<T>(Func<T> work)
    {
        if (HasHelpers)
            return Task.Run(work);
        var done = new TaskCompletionSource<T>();
        Post(() =>
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
        return done.Task;
    }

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
    public void Frame(double seconds)
    {
        _seconds = seconds;
        Run(_steps);
    }

    /// <summary>Plays until the window is there, and its first picture is ready.</summary>
    public void PlayUnseen(Task opening)
    {
        var last = Stopwatch.GetTimestamp();
        var left = LongestUnseen;
        while (!opening.IsCompleted || left > 0 && (IsUrgent || Renderer.IsPreparing))
        {
            var isOpen = opening.IsCompleted;
            var now = Stopwatch.GetTimestamp();
            var passed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
            Frame(passed);
            last = now;
            if (isOpen)
                left -= passed;
            if (!IsUrgent)
                Thread.Sleep(1);
        }
    }

    private void RunSteps()
    {
        Clock.Advance(_seconds);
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
        Renderer.Look();
    }

    public void Dispose()
    {
        if (_closed)
            return;
        _closed = true;
        Run(() =>
        {
            App.End();
            Scenes.CloseAll();
            foreach (var left in Stage.Roots.ToArray())
                left.Destroy();
            Services.Dispose();
            Renderer.Dispose();
            Prefs.Save();
            Audio.Dispose();
            Fonts.Dispose();
            Puppets.Dispose();
        });
        Profile.Dispose();
    }
}
