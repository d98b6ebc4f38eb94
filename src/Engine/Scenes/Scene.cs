namespace Engine;

/// <summary>Gives a scene its name, and the scene in whose container its own lives; without one, the root's.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SceneAttribute(string name, string? within = null) : Attribute
{
    public string Name => name;
    public string? Within => within;
}

/// <summary>One screen, popup or shared part: the tree it shows and the objects behind it.</summary>
public abstract class Scene
{
    public string Name { get; internal set; } = "";
    public Node Root { get; internal set; } = null!;
    public Container Container { get; internal set; } = null!;
    public GameLoop Game { get; internal set; } = null!;

    /// <summary>Builds the tree, asleep; it reads from top to bottom like the screen.</summary>
    protected internal abstract void Build(Node root);

    protected internal virtual void Install(Bindings bind) { }
}
