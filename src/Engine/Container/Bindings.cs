using System.Reflection;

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
    /// A delegate that makes its result: what it is given goes to the constructor by type, services fill the rest.
    /// </summary>
    public Binding Factory<TDelegate>() where TDelegate : Delegate =>
        Add(new Binding(typeof(TDelegate), c => FactoryBuilder.Build(typeof(TDelegate), c), single: false));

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

/// <summary>Turns a delegate type such as <c>delegate ScorePresenter Factory(Scoreboard board, ScoreView view)</c> into a maker of its result.</summary>
internal static class FactoryBuilder
{
    public static Delegate Build(Type type, Container container)
    {
        var invoke = type.GetMethod("Invoke")!;
        var types = invoke.GetParameters().Select(p => p.ParameterType).Append(invoke.ReturnType).ToArray();
        var maker = typeof(Maker).GetMethods().SingleOrDefault(m => m.GetGenericArguments().Length == types.Length)
            ?? throw new InvalidOperationException($"A factory takes up to five arguments, {type.Name} has {types.Length - 1}.");
        return Delegate.CreateDelegate(type, new Maker(container), maker.MakeGenericMethod(types));
    }

    private sealed class Maker(Container container)
    {
        public T Make<T>() => container.Make<T>();
        public T Make<A, T>(A a) where A : notnull => container.Make<T>(a);
        public T Make<A, B, T>(A a, B b) where A : notnull where B : notnull => container.Make<T>(a, b);
        public T Make<A, B, C, T>(A a, B b, C c) where A : notnull where B : notnull where C : notnull => container.Make<T>(a, b, c);
        public T Make<A, B, C, D, T>(A a, B b, C c, D d) where A : notnull where B : notnull where C : notnull where D : notnull => container.Make<T>(a, b, c, d);
        public T Make<A, B, C, D, F, T>(A a, B b, C c, D d, F f) where A : notnull where B : notnull where C : notnull where D : notnull where F : notnull => container.Make<T>(a, b, c, d, f);
    }
}
