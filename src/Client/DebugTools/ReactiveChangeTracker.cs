using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace DebugTools;

/// <summary>Writes every change of a model's live values and lists to the log, until the client ends.</summary>
public static class ReactiveChangeTracker
{
    [UnconditionalSuppressMessage("AOT", "IL3050", Justification = "No published program has it.")]
    public static void Add(object target)
    {
        var type = target.GetType();
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (!property.PropertyType.IsGenericType)
                continue;
            var kind = property.PropertyType.GetGenericTypeDefinition();
            var tracker = kind == typeof(Live<>) || kind == typeof(ILive<>) ? nameof(TrackPropertyChanges)
                : kind == typeof(LiveList<>) ? nameof(TrackCollectionChanges) : null;
            if (tracker != null)
                typeof(ReactiveChangeTracker).GetMethod(tracker)!.MakeGenericMethod(property.PropertyType.GetGenericArguments())
                    .Invoke(null, [property.GetValue(target), $"{type.Name}.{property.Name}"]);
        }
    }

    public static void TrackPropertyChanges<T>(this ILive<T> property, string name) =>
        property.Subscribe(value => Debug.Log($"ModelTracker {name}: {value}"));

    public static void TrackCollectionChanges<T>(this LiveList<T> collection, string name)
    {
        collection.Added.Subscribe(item => Debug.Log($"ModelTracker {name}_Add: {item}"));
        collection.Removed.Subscribe(item => Debug.Log($"ModelTracker {name}_Remove: {item}"));
        collection.Cleared.Subscribe(_ => Debug.Log($"ModelTracker {name}_Reset"));
    }
}
