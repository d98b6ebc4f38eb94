namespace Engine;

/// <summary>Lets the image crumble away.</summary>
public sealed class Dissolve : Effect
{
    /// <summary>0 is whole, 1 is gone.</summary>
    public float Gone { get; set => Set(ref field, value); }
}
