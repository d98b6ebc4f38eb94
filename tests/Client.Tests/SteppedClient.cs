namespace Client.Tests;

/// <summary>A client on the test's own thread. Time passes only when the test says so, and an error in the log fails it.</summary>
internal abstract class SteppedClient : IDisposable
{
    public const double Step = 1 / 60.0;

    private readonly List<string> _errors = [];

    protected SteppedClient() => Game.Log.Written += line =>
    {
        if (line.Level >= LogLevel.Error)
            _errors.Add($"{line.Text} {line.Error}");
    };

    public GameLoop Game { get; } = new();
    public Signals Signals => Game.Scenes.Get(SceneNames.Root)!.Container.Signals;
    public SceneTransitionController Director => Get<SceneTransitionController>();

    /// <summary>A service of the client, or of one scene.</summary>
    public T Get<T>(string scene = SceneNames.Root) => Run(() => Game.Scenes.Get(scene)!.Container.Get<T>());

    public void Run(Action action) => Game.Run(action);
    public T Run<T>(Func<T> question) => Game.Run(question);
    public void Fire(object signal) => Run(() => Signals.Fire(signal));

    public void Frame()
    {
        Game.Frame(Step);
        Assert.Empty(_errors);
    }

    public void Passes(double seconds)
    {
        for (var end = Game.Clock.Now + seconds; Game.Clock.Now < end - 1e-6;)
            Frame();
    }

    public string[] TakeErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    public void Dispose() => Game.Dispose();
}
