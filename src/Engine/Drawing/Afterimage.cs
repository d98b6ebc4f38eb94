using SkiaSharp;

namespace Engine;

/// <summary>
/// What a canvas showed, in its place, while its scene is already hidden or gone. Only the eye meets it: it takes no
/// touches, and pictures of the screen don't have it.
/// </summary>
public sealed class Afterimage : Visual
{
    private SKImage? _pixels;
    private Vector2 _size;
    private Group _group = null!;

    /// <summary>Takes the picture now.</summary>
    public static Afterimage Of(Canvas canvas)
    {
        var game = GameLoop.Current;
        var root = new Node($"Afterimage of {canvas.Node.Path}") { Size = game.View.Size };
        var own = root.Canvas(canvas.Layer);
        var group = own.Node.Add<Group>();
        (group.Alpha, group.Sight, group.TakesInput) = (0, 1, false);
        var image = own.Node.Add(new Afterimage { _pixels = game.Renderer.Picture(canvas), _size = game.View.Pixels, _group = group });
        game.Stage.Add(root);
        root.Awaken();
        own.ShownAt = canvas.ShownAt;
        game.Stage.Reorder();
        return image;
    }

    /// <summary>Opacity from 0 to 1.</summary>
    public float Sight
    {
        get => _group.Sight ?? 0;
        set => _group.Sight = value;
    }

    /// <summary>Takes it away for good.</summary>
    public void Vanish() => Node.Parent!.Destroy();

    protected internal override void Draw(Painter painter)
    {
        // In a window of another size it would lie in the wrong place.
        if (_pixels != null && _size == GameLoop.Current.View.Pixels)
            painter.Image(_pixels, painter.Place);
    }

    protected override void Destroyed()
    {
        _pixels?.Dispose();
        _pixels = null;
    }
}
