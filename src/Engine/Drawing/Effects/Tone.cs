namespace Engine;

/// <summary>Takes the colour out of the image, or leads it to another one.</summary>
public sealed class Tone : Effect
{
    /// <summary>0 is full colour, 1 is grey.</summary>
    public float Grey { get; set => Set(ref field, value); }

    /// <summary>0 leaves the image as it is, 1 fills it with <see cref="MixWith"/>.</summary>
    public float Mix { get; set => Set(ref field, value); }

    public Colour MixWith { get; set => Set(ref field, value); } = Colour.White;

    /// <summary>Below 1 the image is darker.</summary>
    public float Brightness { get; set => Set(ref field, value); } = 1;
}
