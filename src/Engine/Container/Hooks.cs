namespace Engine;

/// <summary>Called once, when the container has finished installing, in binding order.</summary>
public interface IInitialize
{
    void Initialize();
}

/// <summary>Called once a frame, after the components' updates, in binding order.</summary>
public interface ITick
{
    void Tick();
}

/// <summary>
/// Marks a method through which an object receives its services after it was made, or the constructor to use where
/// a class has several.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Constructor)]
public sealed class InjectAttribute : Attribute;

/// <summary>One group of bindings that belong together.</summary>
public abstract class Installer
{
    public abstract void Install(Bindings bind);
}
