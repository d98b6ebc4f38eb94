namespace Engine;

/// <summary>A figure whose animations are named by the markers of its file. Nothing blends: a new one cuts in.</summary>
public sealed class Puppet : Visual
{
    /// <summary>Name of the file below the animations' folder: "mascot".</summary>
    public string File { get; set => Set(ref field, value); } = "";

    /// <summary>Another file with the same markers: "happy" leads from "score" to "score.happy".</summary>
    public string Skin { get; set => Set(ref field, value); } = "";

    /// <summary>0 keeps the pose and the place in the animation.</summary>
    public float Speed { get; set => Set(ref field, value); } = 1;

    public void Play(string name, bool loop = false, Action? ended = null) { }

    /// <summary>The last pose of an animation, at once.</summary>
    public void Rest(string name) { }

    /// <summary>The pose before any animation; what plays goes on from there.</summary>
    public void Setup() { }

    /// <summary>The pose before any animation, and no animation.</summary>
    public void Clear() { }

    /// <summary>Length of an animation in seconds.</summary>
    public double Length(string name) => 0;

    protected internal override void Draw(Painter painter) { }
}
