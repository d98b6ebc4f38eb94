namespace Engine;

/// <summary>Shows one body that can be turned: a die, a cup.</summary>
public sealed class Showcase : Body
{
    public Model? Model { get; set => Set(ref field, value); }

    protected override Model? Shape => Model;
}
