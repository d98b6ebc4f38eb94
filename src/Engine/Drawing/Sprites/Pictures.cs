using SkiaSharp;

namespace Engine;

/// <summary>The pictures that come with the game, by file name: "icons/gold". Each is read when it is first looked at, or by a helper before that.</summary>
public sealed class Pictures(string folder, Log log)
{
    private readonly Dictionary<string, Sprite?> _known = new(StringComparer.Ordinal);

    /// <summary>Other threads read what has been asked for, see <see cref="GameLoop.HasHelpers"/>.</summary>
    internal bool HasHelpers { get; set; }

    /// <summary>The picture of this name, which must be there; a missing one is a line in the log and an empty picture.</summary>
    public Sprite this[string name]
    {
        get
        {
            if (Find(name) is { } sprite)
                return sprite;
            log.WarnOnce($"There is no picture '{name}' in {folder}.");
            return Nothing.Instance;
        }
    }

    public Sprite? Find(string name)
    {
        if (_known.TryGetValue(name, out var sprite))
            return sprite;
        var file = Path.Combine(folder, name + ".skp");
        var picture = File.Exists(file) ? new VectorPicture(name, () => SKPicture.Deserialize(File.ReadAllBytes(file))) : null;
        if (HasHelpers && picture != null)
            Task.Run(picture.Prepare);
        return _known[name] = picture;
    }

    private sealed class Nothing : Sprite
    {
        public static readonly Nothing Instance = new();
        public override Vector2 Size => new(100, 100);
        protected internal override void Paint(SKCanvas canvas, SKSize size) { }
    }
}
