using SkiaSharp;

namespace Engine;

/// <summary>How far an image's four corners are moved from those of its rectangle.</summary>
public readonly record struct Corners(Vector2 BottomLeft, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomRight);

public enum FillKind { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise, AntiClockwise }

/// <summary>From where a partly filled image fills up.</summary>
public readonly record struct Fill(FillKind Kind, float Origin = 0)
{
    public static readonly Fill None = new(FillKind.None);
    public static readonly Fill FromLeft = new(FillKind.FromLeft);
    public static readonly Fill FromRight = new(FillKind.FromRight);
    public static readonly Fill FromBottom = new(FillKind.FromBottom);
    public static readonly Fill FromTop = new(FillKind.FromTop);

    /// <param name="origin">Where the sector begins, in degrees clockwise from the top.</param>
    public static Fill Clockwise(float origin = 0) => new(FillKind.Clockwise, origin);
    public static Fill AntiClockwise(float origin = 0) => new(FillKind.AntiClockwise, origin);
}

/// <summary>Shows a sprite in its node's rectangle. Without one it shows nothing.</summary>
public sealed class Image : Visual
{
    private Warped? _warped;
    private SKColorFilter? _tint;

    public Sprite? Sprite { get; set => Set(ref field, value); }

    /// <summary>Keeps the picture's form, in the middle of the rectangle.</summary>
    public bool KeepAspect { get; set => Set(ref field, value); }

    /// <summary>Fills the rectangle and lets the picture run over two of its edges: for backdrops, below a clip.</summary>
    public bool Covers { get; set => Set(ref field, value); }

    public Fill Fill { get; set => Set(ref field, value); }

    /// <summary>How much of it is filled, from 0 to 1.</summary>
    public float FillAmount { get; set => Set(ref field, value); } = 1;

    public Corners Offsets { get; set => Set(ref field, value); }

    protected override void Destroyed() => _warped?.Dispose();

    protected internal override void Draw(Painter painter)
    {
        if (Sprite is not { } sprite)
            return;
        var place = Place(painter.Size, sprite);
        var part = Part();
        if (part is { Width: <= 0 } or { Height: <= 0 })
            return;
        if (Offsets == default && Fill.Kind is not (FillKind.Clockwise or FillKind.AntiClockwise) && IsSimple(out var filter))
        {
            var tint = filter ?? Tints.Of(Colour);
            painter.Sprite(sprite, place, Colour with { A = 255 }, filter, part, isTinting: painter.IsKnown && tint != _tint);
            _tint = tint;
        }
        else
        {
            (_warped ??= new Warped()).Draw(painter, this, sprite, place);
        }
    }

    /// <summary>Where the picture lies in a node of this size.</summary>
    internal SKRect Place(Vector2 room, Sprite sprite)
    {
        if (!KeepAspect && !Covers)
            return new SKRect(0, 0, room.X, room.Y);
        return Fitted(sprite.Size, room, Covers);
    }

    /// <summary>In the middle of the room, as large as it can be without being distorted.</summary>
    /// <param name="covers">It fills the room, and is larger one way.</param>
    internal static SKRect Fitted(Vector2 own, Vector2 room, bool covers = false)
    {
        var (x, y) = (room.X / own.X, room.Y / own.Y);
        var size = own * (covers ? Math.Max(x, y) : Math.Min(x, y));
        return SKRect.Create((room.X - size.X) / 2, (room.Y - size.Y) / 2, size.X, size.Y);
    }

    /// <summary>The filled part, in shares of the picture.</summary>
    private SKRect? Part()
    {
        var amount = Math.Clamp(FillAmount, 0, 1);
        return Fill.Kind switch
        {
            FillKind.None => null,
            _ when amount == 1 => null,
            FillKind.FromLeft => new SKRect(0, 0, amount, 1),
            FillKind.FromRight => new SKRect(1 - amount, 0, 1, 1),
            FillKind.FromBottom => new SKRect(0, 1 - amount, 1, 1),
            FillKind.FromTop => new SKRect(0, 0, 1, amount),
            _ => null,
        };
    }

    /// <summary>No effect, or only a tone, which costs no shader.</summary>
    private bool IsSimple(out SKColorFilter? filter)
    {
        filter = null;
        var components = Node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Effect { IsOn: true, IsVisible: true } effect)
                continue;
            if (effect is not Tone tone || filter != null || Colour is not { R: 255, G: 255, B: 255 })
                return false;
            filter = tone.Filter;
        }
        return true;
    }
}
