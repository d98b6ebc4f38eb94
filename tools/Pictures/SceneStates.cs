using System.Reflection;

namespace Pictures;

/// <summary>The states in which a scene is drawn: what each is called, and how the client gets there. Every static field of this type is found by itself.</summary>
internal sealed record SceneStates(string Scene, params IReadOnlyList<(string Name, Action<Studio> Pose)> States)
{
    public static IReadOnlyList<SceneStates> All { get; } =
    [
        .. typeof(SceneStates).Assembly.GetTypes()
            .OrderBy(type => type.Name)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public))
            .Where(field => field.FieldType == typeof(SceneStates))
            .Select(field => (SceneStates)field.GetValue(null)!),
    ];
}
