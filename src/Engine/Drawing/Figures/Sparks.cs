namespace Engine;

/// <summary>Small things that fly: coins, stars, confetti. Nothing is computed while they can't be seen.</summary>
public sealed class Sparks : Visual
{
    public Sprite? Sprite { get; set => Set(ref field, value); }

    /// <summary>Whether new ones come; those that fly finish either way.</summary>
    public bool Emitting { get; set => Set(ref field, value); }

    public void Play() => Emitting = true;
    public void Stop() => Emitting = false;

    /// <summary>Nothing flies any more.</summary>
    public void Clear() => Emitting = false;

    protected internal override void Draw(Painter painter) { }
}
