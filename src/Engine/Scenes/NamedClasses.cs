using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The classes of an assembly that are made by name: scenes, and the views of blueprints.</summary>
public static class NamedClasses
{
    private static readonly ConcurrentDictionary<Assembly, Lazy<Type[]>> _known = new();

    /// <summary>Looks through all classes, which takes a while. May be called on any thread, ahead of whoever needs them.</summary>
    public static void Prepare(Assembly assembly) => _ = In(assembly);

    internal static IEnumerable<Type> Of<T>(Assembly assembly) => In(assembly).Where(type => type.IsSubclassOf(typeof(T)));

    private static Type[] In(Assembly assembly) => _known.GetOrAdd(assembly, one => new Lazy<Type[]>(() =>
        [.. one.GetTypes().Where(type => type is { IsAbstract: false } && (type.IsSubclassOf(typeof(Scene)) || type.IsSubclassOf(typeof(BlueprintView))))])).Value;
}
