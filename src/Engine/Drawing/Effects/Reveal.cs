namespace Engine;

/// <summary>Draws the image in, from left to right with a soft edge.</summary>
public sealed class Reveal : Effect
{
    /// <summary>1 is whole, 0 is hidden.</summary>
    public float Seen { get; set => Set(ref field, value); } = 1;
}
