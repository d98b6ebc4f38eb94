using SkiaSharp;

namespace Engine;

/// <summary>A body in a square of its node. It is drawn anew only when it has turned.</summary>
public abstract class Body : Visual
{
    /// <summary>Pixels drawn, each way, for one on screen: triangles have hard edges.</summary>
    internal const int Fine = 2;

    /// <summary>A turn that nobody sees, in radians.</summary>
    private const float Unseen = 0.004f;

    private SKImage? _pixels;
    private (Quaternion Turn, int Side, Model Shape) _drawn;

    /// <summary>How it is turned from facing the viewer.</summary>
    public Quaternion Turn
    {
        get;
        set
        {
            field = value;
            if (Angle(value, _drawn.Turn) > Unseen)
                Redraw();
        }
    } = Quaternion.Identity;

    protected abstract Model? Shape { get; }

    /// <summary>It turns so fast that nobody can look at it closely until it rests.</summary>
    protected virtual bool IsQuick => false;

    /// <summary>Turns it further about an axis of the screen: x points right, y up, z to the viewer.</summary>
    public void TurnAbout(Vector3 axis, float degrees) =>
        Turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180) * Turn);

    protected override void Destroyed() => _pixels?.Dispose();

    protected internal override void Draw(Painter painter)
    {
        if (Shape is not { } shape)
            return;
        var place = Square(painter.Size);
        if (painter.IsPreparing)
        {
            var soon = place.Width * painter.Scale * Fine;
            painter.Ahead(() => shape.Prepare(soon));
            return;
        }
        var hasTurned = _drawn.Shape != shape || Angle(Turn, _drawn.Turn) > Unseen;
        // What whirls past needs no fine edges; they come when it rests.
        var isRough = IsQuick && hasTurned && _pixels != null;
        if (isRough)
            painter.Moves();
        var side = Math.Clamp((int)MathF.Ceiling(place.Width * painter.Scale), 1, 1024) * (isRough ? 1 : Fine);
        // While it only grows, it may lack a quarter of its pixels, as pictures may.
        var fits = painter.IsSteady ? _drawn.Side == side : _drawn.Side >= side * 0.75f;
        if (_pixels == null || !painter.IsGlance && (hasTurned || !fits))
        {
            _pixels?.Dispose();
            _pixels = painter.Make(side, canvas => shape.Draw(canvas, side, Turn));
            _drawn = (Turn, side, shape);
        }
        painter.Image(_pixels, place);
    }

    protected static SKRect Square(Vector2 room)
    {
        var side = Math.Min(room.X, room.Y);
        return SKRect.Create((room.X - side) / 2, (room.Y - side) / 2, side, side);
    }

    private static float Angle(Quaternion a, Quaternion b) => 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(a, b))));
}
