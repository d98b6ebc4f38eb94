using Engine;

namespace Playing;

/// <summary>
/// A game on the test's own thread: nothing moves but by a call from the test. It holds one empty scene, "Test", whose
/// root is as large as the window.
/// </summary>
public sealed class TestLoop : IDisposable
{
    public const double Step = 1 / 60.0;

    private readonly List<string> _errors = [];

    public TestLoop(int seed = 1, Profile? profile = null, Action<Bindings>? install = null)
    {
        Game = new GameLoop(seed: seed, profile: profile);
        Game.Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error)
                _errors.Add(line.Error == null ? line.Text : $"{line.Text}: {line.Error}");
        };
        EmptyScene.Installs = install;
        Game.Scenes.Register("Test", typeof(EmptyScene));
        Load("Test");
        Root = Game.Scenes.Root("Test")!;
    }

    public GameLoop Game { get; }
    public Clock Clock => Game.Clock;
    public Node Root { get; }
    public Container Container => Game.Scenes.Get("Test")!.Container;

    /// <summary>One frame, or several. An error that the game logged meanwhile fails the test.</summary>
    public void Frame(int count = 1, double step = Step)
    {
        for (var i = 0; i < count; i++)
            Game.Frame(step);
        if (_errors.Count > 0)
            throw new InvalidOperationException("The game logged an error. " + string.Join(Environment.NewLine, TakeErrors()));
    }

    /// <summary>Frames of a sixtieth of a second, until that much time has passed.</summary>
    public void Passes(double seconds) => Frame((int)Math.Round(seconds / Step));

    /// <summary>One frame for a test that provokes errors; they are its answer.</summary>
    public IReadOnlyList<string> FrameWithErrors(double step = Step)
    {
        Game.Frame(step);
        return TakeErrors();
    }

    public IReadOnlyList<string> TakeErrors()
    {
        var errors = _errors.ToArray();
        _errors.Clear();
        return errors;
    }

    /// <summary>Runs code as the game's own, between two frames.</summary>
    public void Run(Action action) => Game.Run(action);
    public T Run<T>(Func<T> question) => Game.Run(question);

    public void Load(string scene)
    {
        var loading = Run(() => Game.Scenes.Load(scene));
        for (var i = 0; i < 10 && !loading.IsCompleted; i++)
            Game.Frame(Step);
        loading.GetAwaiter().GetResult();
    }

    public void Dispose() => Game.Dispose();

    private sealed class EmptyScene : Scene
    {
        [ThreadStatic] public static Action<Bindings>? Installs;

        protected override void Build(Node root) { }
        protected override void Install(Bindings bind) => Installs?.Invoke(bind);
    }
}
