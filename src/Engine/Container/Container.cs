/*
 * Builds objects from a list of bindings and connects them to one another. Install lets the
 * installers write bindings and then connects their signal handlers; Initialize makes the shared
 * objects that can't wait, collects the ticks and runs the initialise hooks, so it comes after
 * Install. A question goes through Find, which climbs from the asking container to its parents and
 * has the binding resolve itself. Make fills constructor and method parameters through Values,
 * which leads back to Find.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>
/// Makes objects with their services and keeps the shared ones. Every scene has a container whose parent is that of
/// the scene around it, or the root's. Hooks run in binding order, on the way in and on the way out.
/// </summary>
public sealed class Container : IDisposable
{
    private static readonly ConcurrentDictionary<Type, Recipe> _recipes = new();

    private readonly List<Binding> _bindings = [];
    private readonly Dictionary<Type, List<Binding>> _byContract = [];
    private readonly List<IDisposable> _subscriptions = [];
    private ITick[] _ticks = [];
    /// <summary>
    /// Used in the topmost container only, as is _making, because one making can pass through
    /// several containers.
    /// </summary>
    private readonly Queue<Action> _late = new();
    private int _indexed;
    private int _making;
    private bool _disposed;

    public Container(string name, Container? parent, Log log)
    {
        Name = name;
        Parent = parent;
        Log = log;
        Signals = new Signals(name, parent?.Signals, log);
    }

    public string Name { get; }
    public Container? Parent { get; }
    public Signals Signals { get; }
    internal Log Log { get; }

    public T Get<T>() => (T)Get(typeof(T));

    /// <summary>Null where nothing is bound under this type, here or above.</summary>
    public T? Find<T>() where T : class => (T?)Find(typeof(T), this);

    public object Get(Type contract) =>
        Find(contract, this) ?? throw new InvalidOperationException($"Nothing is bound as {Describe(contract)} in '{Name}' or above it.");

    /// <summary>Everything bound under this type: the parents' first, then one's own, each in binding order.</summary>
    public IReadOnlyList<T> All<T>() => [.. All(typeof(T), this).Cast<T>()];

    /// <summary>Makes an object that is bound nowhere, with its services and these further arguments.</summary>
    public T Make<T>(params object[] arguments) => (T)Make(typeof(T), arguments, null, null);

    /// <summary>Hands an existing object its services through its methods marked with <see cref="InjectAttribute"/>.</summary>
    public void Inject(object target) => Inject(target, Recipe.Of(target.GetType()), []);

    /// <summary>Installs and initialises.</summary>
    public void Start(Action<Bindings> install)
    {
        Install(install);
        Initialize();
    }

    /// <summary>Lets the installers bind, and connects their signals. From then on it answers.</summary>
    internal void Install(Action<Bindings> install)
    {
        var bindings = new Bindings(this);
        install(bindings);
        // Only now, when the installer is through: subscribing throws for an undeclared signal,
        // and so a line with On may stand before the line that declares its signal.
        foreach (var subscribe in bindings.Subscriptions)
            _subscriptions.Add(subscribe(this));
    }

    /// <summary>Makes what must be there from the start, then initialises it.</summary>
    internal void Initialize()
    {
        foreach (var binding in _bindings)
            if (binding.ForgottenHook is { } hook)
                Log.Warning($"{binding.Name} in '{Name}' has a {hook.Name}, but its line doesn't say AsInterfaces or AsAll, so nobody calls it");
        // Over a copy, because a constructor that runs here could add a binding, and a list that
        // grows under foreach throws. Ticks and initialise hooks are made even if nobody asks for
        // them, since Hooks finds only objects that exist.
        foreach (var binding in _bindings.ToArray())
            if (binding.IsSingle && (binding.IsAtOnce || binding.Binds(typeof(IInitialize)) || binding.Binds(typeof(ITick))))
                binding.Resolve(this, this);
        _ticks = [.. Hooks<ITick>()];
        foreach (var hook in Hooks<IInitialize>())
            hook.Initialize();
    }

    public void Tick()
    {
        foreach (var tick in _ticks)
            try
            {
                tick.Tick();
            }
            catch (Exception error)
            {
                Log.Error($"Failed: {tick.GetType().Name}.Tick", error);
            }
    }

    /// <summary>Ends the subscriptions and disposes, in binding order, the shared objects whose line says so.</summary>
    public void Dispose()
    {
        if (_disposed)
            return;
        // Set before anything is disposed: a hook that calls Dispose again returns at once, and
        // Make refuses from here on.
        _disposed = true;
        _ticks = [];
        foreach (var subscription in _subscriptions)
            subscription.Dispose();
        foreach (var hook in Hooks<IDisposable>())
            Log.Guard($"disposing {hook.GetType().Name}", hook.Dispose);
    }

    internal void Add(Binding binding) => _bindings.Add(binding);

    /// <summary>The contracts of a line are complete only when the next line begins, so they are read at the first question.</summary>
    private Dictionary<Type, List<Binding>> ByContract()
    {
        // Goes on where the last question stopped: with 5 bindings read and 2 added since, only
        // those at 5 and 6 are read. A line's contracts must therefore be complete before the
        // first question after it.
        for (; _indexed < _bindings.Count; _indexed++)
            foreach (var contract in _bindings[_indexed].Contracts)
            {
                if (!_byContract.TryGetValue(contract, out var list))
                    _byContract.Add(contract, list = []);
                list.Add(_bindings[_indexed]);
            }
        return _byContract;
    }

    /// <summary>
    /// For a parameter type, substitutes names the class to make instead of asking the bindings.
    /// The new object goes to keep before its marked methods run, so a caller that stores it there
    /// can hand it out while they are being served.
    /// </summary>
    internal object Make(Type type, object[] arguments, Dictionary<Type, Type>? substitutes, Action<object>? keep)
    {
        if (_disposed)
            throw new ObjectDisposedException(Name, $"'{Name}' is closed and makes no {type.Name} any more.");
        var recipe = Recipe.Of(type);
        if (recipe.Constructor == null)
            throw new InvalidOperationException($"{Describe(type)} can't be made: it has no public constructor.");
        var unused = new List<object>(arguments);
        var top = Top;
        object made;
        top._making++;
        try
        {
            made = recipe.Constructor.Invoke(Values(type, recipe.Parameters, unused, substitutes));
            keep?.Invoke(made);
            Inject(made, recipe, unused);
        }
        finally
        {
            // Also when a constructor throws, or the count would never return to 0 and postponed
            // injections would wait forever.
            top._making--;
        }
        // Only the outermost making empties the queue. If A's constructor needs B, the count is 2
        // while B is made and 1 when B is done, so B's postponed injection waits until A is
        // finished too.
        while (top._making == 0 && top._late.TryDequeue(out var inject))
            inject();
        return made;
    }

    private void Inject(object target, Recipe recipe, List<object> unused)
    {
        if (recipe.Methods.Length == 0)
            return;
        object?[][] values;
        // All values are found before the first method is called, so a postponed injection has not
        // touched the target yet. Within Make the target itself counts 1, so only above 1 is there
        // an outer making whose end could open the circle; otherwise the exception goes on to the
        // caller.
        try
        {
            // A copy, so that a postponed attempt starts again with the same arguments. The
            // methods share it: what one has taken, the next doesn't get.
            var left = new List<object>(unused);
            values = [.. recipe.Methods.Select(m => Values(target.GetType(), m.GetParameters(), left, null))];
        }
        catch (CircleException) when (Top._making > 1)
        {
            // It asks for something that waits for it. Once that one is made, there is no circle any more.
            Top._late.Enqueue(() => Inject(target, recipe, unused));
            return;
        }
        foreach (var (index, method) in recipe.Methods.Index())
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, values[index], null);
    }

    private Container Top => Parent?.Top ?? this;

    private object?[] Values(Type owner, ParameterInfo[] parameters, List<object> unused, Dictionary<Type, Type>? substitutes)
    {
        var values = new object?[parameters.Length];
        for (var i = 0; i < parameters.Length; i++)
        {
            var wanted = parameters[i].ParameterType;
            // Matched by type alone, in the order given: of two strings "a" and "b", the first
            // string parameter gets "a" and the next one "b". A null argument fits no parameter.
            var given = unused.FindIndex(wanted.IsInstanceOfType);
            if (given >= 0)
            {
                values[i] = unused[given];
                unused.RemoveAt(given);
            }
            else if (substitutes != null && substitutes.TryGetValue(wanted, out var substitute))
            {
                values[i] = Make(substitute, [], null, null);
            }
            else
            {
                values[i] = Find(wanted, this);
                if (values[i] == null)
                    values[i] = parameters[i].HasDefaultValue
                        ? parameters[i].DefaultValue
                        : throw new InvalidOperationException($"{Describe(owner)} needs {Describe(wanted)} {parameters[i].Name}, which is bound neither in '{Name}' nor above it.");
            }
        }
        return values;
    }

    /// <summary>
    /// The container where the question began is asking, and it stays the same on the way up, so a
    /// parent's binding learns who wants the object.
    /// </summary>
    private object? Find(Type contract, Container asking)
    {
        if (contract == typeof(Container))
            return asking;
        if (contract == typeof(Signals))
            return asking.Signals;
        // The nearest container that binds the type decides: one binding hides those above, and
        // two are an error even if a parent has exactly one.
        if (ByContract().TryGetValue(contract, out var bindings))
            return bindings.Count == 1
                ? bindings[0].Resolve(this, asking)
                : throw new InvalidOperationException($"{Describe(contract)} is bound {bindings.Count} times in '{Name}'. Ask for a list of them.");
        if (Parent != null && Parent.Find(contract, asking) is { } above)
            return above;
        // Lists are gathered only where the question began, and only if the list type itself is
        // bound nowhere. If a parent answered, its list would lack the bindings below it.
        return asking == this ? FindMany(contract) : null;
    }

    [UnconditionalSuppressMessage("AOT", "IL3050", Justification = "What is bound are objects, and their arrays are all alike.")]
    private Array? FindMany(Type contract)
    {
        var item = contract.IsArray ? contract.GetElementType()
            : contract.IsGenericType && contract.GetGenericTypeDefinition() is var open && (open == typeof(IReadOnlyList<>) || open == typeof(IEnumerable<>))
                ? contract.GetGenericArguments()[0] : null;
        if (item == null)
            return null;
        // With nothing bound this leads to an empty array, not null, so a parameter of such a type
        // doesn't fall back on its default value.
        var found = All(item, this);
        var array = Array.CreateInstance(item, found.Count);
        for (var i = 0; i < found.Count; i++)
            array.SetValue(found[i], i);
        return array;
    }

    private List<object> All(Type contract, Container asking)
    {
        var all = Parent?.All(contract, asking) ?? [];
        if (ByContract().TryGetValue(contract, out var bindings))
            all.AddRange(bindings.Select(b => b.Resolve(this, asking)));
        return all;
    }

    /// <summary>
    /// Only shared objects that exist already, each of them once even if several lines bind the
    /// same instance. The array is complete before the first hook runs, so a hook may add bindings.
    /// </summary>
    private IEnumerable<T> Hooks<T>() where T : class =>
        _bindings.Where(b => b.IsSingle && b.Binds(typeof(T))).Select(b => b.Made).OfType<T>().Distinct(ReferenceEqualityComparer.Instance).Cast<T>().ToArray();

    private static string Describe(Type type) =>
        type.IsGenericType ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(Describe))}>"
        : type.IsNested ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name;

    /// <summary>How a class is made: looked up once for the whole run.</summary>
    private sealed record Recipe(ConstructorInvoker? Constructor, ParameterInfo[] Parameters, MethodInfo[] Methods)
    {
        public static Recipe Of(Type type) => _recipes.GetOrAdd(type, static t =>
        {
            var constructors = t.IsAbstract ? [] : t.GetConstructors();
            var constructor = constructors.FirstOrDefault(c => c.IsDefined(typeof(InjectAttribute)))
                ?? constructors.OrderByDescending(c => c.GetParameters().Length).FirstOrDefault();
            var methods = new List<MethodInfo>();
            // Climbs from the class to its bases and puts each base's methods in front, so a base
            // gets its services before what derives from it.
            for (var at = t; at != null && at != typeof(object) && at != typeof(Component); at = at.BaseType)
                methods.InsertRange(0, at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(m => m.IsDefined(typeof(InjectAttribute), false)));
            // An overridden method is one method, called in its base's place.
            return new Recipe(constructor == null ? null : ConstructorInvoker.Create(constructor), constructor?.GetParameters() ?? [], [.. methods.DistinctBy(m => m.GetBaseDefinition())]);
        });
    }
}
