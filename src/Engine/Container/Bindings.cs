namespace Engine;

/// <summary>What an installer writes with; it reads line by line like a table of what the scene is made of.</summary>
public sealed class Bindings(Container container)
{
    internal List<Func<Container, IDisposable>> Subscriptions { get; } = [];

    /// <summary>Name of the container, which is that of its scene.</summary>
    public string SceneName => container.Name;
    public Container Container => container;

    /// <summary>One shared object, made when first asked for.</summary>
    public Binding Single<T>() => Add(new Binding(typeof(T), single: true));

    public Binding Single<TContract, TClass>() where TClass : TContract => Single<TClass>().As<TContract>();

    public Binding Single<T>(Func<Container, T> make) where T : notnull => Add(new Binding(typeof(T), c => make(c), single: true));

    /// <summary>A new object at every question.</summary>
    public Binding New<T>() => Add(new Binding(typeof(T), single: false));

    public Binding New<TContract, TClass>() where TClass : TContract => New<TClass>().As<TContract>();

    public Binding Instance<T>(T instance) where T : notnull => Add(new Binding(typeof(T), (object)instance));

    /// <summary>
    /// A delegate such as <c>delegate ScorePresenter Factory(Scoreboard board, ScoreView view)</c> for whoever makes several
    /// objects, written as <c>container => container.Make&lt;ScorePresenter&gt;</c> with what each of them is given.
    /// </summary>
    public Binding Factory<TDelegate>(Func<Container, TDelegate> make) where TDelegate : Delegate => Add(new Binding(typeof(TDelegate), make, single: false));

    /// <summary>Declares a signal here; handlers bound to it hear it in binding order.</summary>
    public SignalBinding<T> Signal<T>()
    {
        container.Signals.Declare(typeof(T));
        return new SignalBinding<T>(this, container);
    }

    /// <summary>Handlers for a signal that is declared here or above.</summary>
    public SignalBinding<T> On<T>() => new(this, container);

    public void Install<T>() where T : Installer, new() => new T().Install(this);
    public void Install(Installer installer) => installer.Install(this);

    private Binding Add(Binding binding)
    {
        container.Add(binding);
        return binding;
    }
}
