namespace Engine;

/// <summary>One line of an installer: what is made, under which types it answers, and how long it lives.</summary>
public sealed class Binding
{
    private static readonly Type[] _hooks = [typeof(IInitialize), typeof(ITick), typeof(IDisposable)];

    private readonly Type? _class;
    private readonly Func<Container, object>? _make;
    private object[] _arguments = [];
    private Dictionary<Type, Type>? _substitutes;
    private object? _instance;
    private bool _making;

    internal Binding(Type type, bool single)
    {
        _class = type;
        IsSingle = single;
        Contracts.Add(type);
    }

    internal Binding(Type contract, Func<Container, object> make, bool single)
    {
        _make = make;
        IsSingle = single;
        Contracts.Add(contract);
    }

    internal Binding(Type contract, object instance)
    {
        _instance = instance;
        IsSingle = true;
        Contracts.Add(contract);
    }

    internal List<Type> Contracts { get; } = [];
    internal bool IsSingle { get; }
    internal bool IsAtOnce { get; private set; }
    internal object? Made => _instance;
    internal string Name => (_class ?? Contracts[0]).Name;

    /// <summary>Answers to this type instead of its own.</summary>
    public Binding As<T>() => As(typeof(T));

    public Binding As(params Type[] contracts)
    {
        Contracts.Clear();
        Contracts.AddRange(contracts);
        return this;
    }

    /// <summary>Answers to each interface that the class implements, hooks included, and not to the class itself.</summary>
    public Binding AsInterfaces() => As(Class.GetInterfaces());

    /// <summary>Answers to its interfaces and to itself.</summary>
    public Binding AsAll() => As([.. Class.GetInterfaces(), Class]);

    /// <summary>Made while the container starts, not when first asked for.</summary>
    public Binding AtOnce()
    {
        IsAtOnce = true;
        return this;
    }

    /// <summary>Further constructor arguments, matched by type in the order given.</summary>
    public Binding With(params object[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    /// <summary>Where this one asks for the first type, it gets the second, a class of its own.</summary>
    public Binding Using<TContract, TClass>() where TClass : TContract
    {
        (_substitutes ??= [])[typeof(TContract)] = typeof(TClass);
        return this;
    }

    private Type Class => _class ?? _instance?.GetType() ?? Contracts[0];

    /// <summary>A hook that the class has and the line doesn't offer. Whoever names contracts himself leaves hooks out on purpose.</summary>
    internal Type? ForgottenHook => _class != null && IsSingle && Contracts is [var only] && only == _class
        ? _hooks.FirstOrDefault(hook => hook.IsAssignableFrom(_class))
        : null;

    internal bool Binds(Type contract) => Contracts.Contains(contract);

    /// <param name="owner">The container that holds this line.</param>
    /// <param name="asking">The container in which somebody asked; a new object gets its services from there.</param>
    internal object Resolve(Container owner, Container asking)
    {
        if (_instance != null)
            return _instance;
        if (!IsSingle)
            return Make(asking, null);
        if (_making)
            throw new CircleException($"{Name} needs itself to be made. Let one of the circle receive the other through an [Inject] method.");
        _making = true;
        try
        {
            return Make(owner, made => _instance = made);
        }
        finally
        {
            _making = false;
        }
    }

    private object Make(Container from, Action<object>? keep)
    {
        if (_make != null)
        {
            var made = _make(from);
            keep?.Invoke(made);
            return made;
        }
        return from.Make(_class!, _arguments, _substitutes, keep);
    }
}

/// <summary>Things that need each other to be made.</summary>
internal sealed class CircleException(string message) : InvalidOperationException(message);
