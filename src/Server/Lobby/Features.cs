using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Server.Lobby;

/// <summary>
/// Finds the classes with which features take part in something, every request for example, and makes them. What a
/// constructor asks for is one of the services given here, or is made in the same way, once for all.
/// </summary>
internal sealed class Features(params IEnumerable<object> services)
{
    private static readonly Lazy<Type[]> _classes = new(() =>
        [.. typeof(Features).Assembly.GetTypes().Where(type => type is { IsAbstract: false, IsClass: true }).OrderBy(type => type.FullName, StringComparer.Ordinal)]);

    private readonly List<object> _services = [.. services];

    /// <summary>Looks through all classes, which takes a while. May be called on any thread.</summary>
    public static void Prepare() => _ = _classes.Value;

    /// <summary>One of each class of that type. A constructor gets them by asking for a list.</summary>
    public IReadOnlyList<T> All<T>() => [.. All(typeof(T)).Cast<T>()];

    public T Get<T>() => (T)Get(typeof(T));

    private IEnumerable<object> All(Type type) => _classes.Value.Where(one => one.IsAssignableTo(type)).Select(Get).ToList();

    private object Get(Type type)
    {
        if (_services.Find(type.IsInstanceOfType) is { } known)
            return known;
        var made = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>)
            ? ListOf(type.GetGenericArguments()[0])
            : Make(type);
        _services.Add(made);
        return made;
    }

    [UnconditionalSuppressMessage("AOT", "IL3050", Justification = "Features are objects, and their arrays are all alike.")]
    private Array ListOf(Type type)
    {
        var all = All(type).ToArray();
        var list = Array.CreateInstance(type, all.Length);
        all.CopyTo(list, 0);
        return list;
    }

    private object Make(Type type)
    {
        if (type.GetConstructors() is not [var constructor])
            throw new InvalidOperationException($"A feature of the lobby needs {type}, which is no service that GameServer hands over.");
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [.. constructor.GetParameters().Select(parameter => Get(parameter.ParameterType))], null);
    }
}
