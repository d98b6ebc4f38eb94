namespace Engine;

// Where a node stands. y points up, angles are degrees counter-clockwise, lengths are canvas units.
public sealed partial class Node
{
    private Anchors _anchors = Anchors.Middle;
    private Vector2 _pivot = new(0.5f, 0.5f);
    private Vector2 _anchored;
    private Vector2 _sizeDelta;
    private Vector2 _scale = Vector2.One;
    private float _angle;

    private Vector2 _size;
    private Matrix3x2 _matrix;
    private bool _sizeIsKnown;
    private bool _matrixIsKnown;

    public Anchors Anchors
    {
        get => _anchors;
        set { if (_anchors != value) { _anchors = value; InvalidateSize(); } }
    }

    /// <summary>The point about which it turns and grows, as a share of its size. Setting it moves the picture; see <see cref="MovePivot"/>.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set { if (_pivot != value) { _pivot = value; InvalidateSize(); } }
    }

    /// <summary>Place of the pivot, measured from the anchors.</summary>
    public Vector2 Anchored
    {
        get => _anchored;
        set { if (_anchored != value) { _anchored = value; InvalidateMatrix(); } }
    }

    /// <summary>Its size, where the anchors are one point; else what it is larger than the part of the parent between them.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set { if (_sizeDelta != value) { _sizeDelta = value; InvalidateSize(); } }
    }

    /// <summary>The lower left corner, measured from the lower left anchor.</summary>
    public Vector2 EdgeMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set
        {
            var moved = value - EdgeMin;
            SizeDelta -= moved;
            Anchored += moved * (Vector2.One - _pivot);
        }
    }

    /// <summary>The upper right corner, measured from the upper right anchor.</summary>
    public Vector2 EdgeMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var moved = value - EdgeMax;
            SizeDelta += moved;
            Anchored += moved * _pivot;
        }
    }

    public Vector2 Scale
    {
        get => _scale;
        set { if (_scale != value) { _scale = value; InvalidateMatrix(); } }
    }

    /// <summary>Turn about the pivot in degrees, from 0 up to 360.</summary>
    public float Angle
    {
        get => _angle;
        set
        {
            value %= 360;
            if (value < 0)
                value += 360;
            // A tiny turn backwards rounds up to the full circle.
            if (value >= 360)
                value = 0;
            if (_angle != value) { _angle = value; InvalidateMatrix(); }
        }
    }

    public Vector2 Size
    {
        get
        {
            if (!_sizeIsKnown)
            {
                _size = (_anchors.Max - _anchors.Min) * (Parent?.Size ?? Vector2.Zero) + _sizeDelta;
                _sizeIsKnown = true;
            }
            return _size;
        }
        set => SizeDelta += value - Size;
    }

    /// <summary>Its rectangle as seen from its own pivot.</summary>
    public Rect Rect => new(-_pivot * Size, (Vector2.One - _pivot) * Size);

    /// <summary>Place of its pivot, measured from the parent's pivot.</summary>
    public Vector2 Local
    {
        get => _anchored + Fastening;
        set => Anchored = value - Fastening;
    }

    /// <summary>Place of its pivot in canvas units, measured from the middle of the window; the same for all scenes.</summary>
    public Vector2 World
    {
        get => Matrix.Translation;
        set
        {
            if (Parent == null)
                Local = value;
            else if (Matrix3x2.Invert(Parent.Matrix, out var back))
                Local = Vector2.Transform(value, back);
        }
    }

    /// <summary>Leads from its own space, with the pivot as origin, to the window's.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (!_matrixIsKnown)
            {
                var own = LocalMatrix;
                _matrix = Parent == null ? own : own * Parent.Matrix;
                _matrixIsKnown = true;
            }
            return _matrix;
        }
    }

    internal Matrix3x2 LocalMatrix
    {
        get
        {
            var at = Local;
            if (_angle == 0)
                return new Matrix3x2(_scale.X, 0, 0, _scale.Y, at.X, at.Y);
            var (sin, cos) = MathF.SinCos(_angle * MathF.PI / 180);
            return new Matrix3x2(_scale.X * cos, _scale.X * sin, -_scale.Y * sin, _scale.Y * cos, at.X, at.Y);
        }
    }

    /// <summary>Changes the pivot and leaves the rectangle where it is.</summary>
    public void MovePivot(Vector2 pivot)
    {
        var moved = Vector2.TransformNormal((pivot - _pivot) * Size, LocalMatrix);
        var local = Local + moved;
        Pivot = pivot;
        Local = local;
    }

    public Vector2 ToWorld(Vector2 point) => Vector2.Transform(point, Matrix);

    public Vector2 FromWorld(Vector2 point) =>
        Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    /// <summary>A point of this node's space as the other node sees it.</summary>
    public Vector2 PointTo(Node other, Vector2 point) => other.FromWorld(ToWorld(point));

    /// <summary>The upright rectangle that this node takes in the other's space, with all active nodes below it if wished.</summary>
    public Rect BoundsIn(Node other, bool withChildren)
    {
        var bounds = Matrix3x2.Invert(other.Matrix, out var back) ? Rect.Transform(Matrix * back) : default;
        if (withChildren)
            foreach (var child in _children)
                if (child._active)
                    bounds = bounds.Join(child.BoundsIn(other, true));
        return bounds;
    }

    /// <summary>Where the point (0, 0) of the anchored place lies, measured from the parent's pivot.</summary>
    private Vector2 Fastening => Parent == null
        ? Vector2.Zero
        : (_anchors.Min + (_anchors.Max - _anchors.Min) * _pivot - Parent._pivot) * Parent.Size;

    private void InvalidateSize()
    {
        // A child whose size is known has a parent whose size is known, so an unknown one ends the walk.
        if (_sizeIsKnown)
        {
            _sizeIsKnown = false;
            foreach (var child in _children)
                child.InvalidateSize();
            foreach (var component in _components)
                component.RunResized();
            Layout?.Mark();
            Parent?.Layout?.Mark();
        }
        InvalidateMatrix();
    }

    private void InvalidateMatrix()
    {
        Redraw();
        if (!_matrixIsKnown)
            return;
        _matrixIsKnown = false;
        foreach (var child in _children)
            child.InvalidateMatrix();
    }

    private readonly record struct PlaceOnScreen(Vector2 World, Vector2 Size, Vector2 Scale, float Angle);

    private PlaceOnScreen ReadPlace() => new(World, Size, FullScale, FullAngle);

    private void WritePlace(PlaceOnScreen place)
    {
        var around = Parent?.FullScale ?? Vector2.One;
        Scale = new Vector2(around.X == 0 ? 1 : place.Scale.X / around.X, around.Y == 0 ? 1 : place.Scale.Y / around.Y);
        Angle = place.Angle - (Parent?.FullAngle ?? 0);
        Size = place.Size;
        World = place.World;
    }

    private Vector2 FullScale => Parent == null ? _scale : _scale * Parent.FullScale;
    private float FullAngle => Parent == null ? _angle : _angle + Parent.FullAngle;
}
