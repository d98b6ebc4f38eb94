using SkiaSharp;

namespace Engine;

/// <summary>A die that rolls: its node's square is the room in which it turns, 1.7 times its edge.</summary>
public sealed class Die(DieSkin skin) : Body, IPaint
{
    private static readonly float _quarter = MathF.PI / 2;

    public DieSkin Skin { get; set => Set(ref field, value); } = skin;

    protected override Model? Shape => Skin.Model.Value;
    protected override bool IsQuick => true;

    /// <summary>A die at rest: this value up, turned about its upright axis, then leaned back so that its sides show.</summary>
    public static Quaternion Resting(int value, float degrees, float lean = 30)
    {
        var up = value switch
        {
            1 => Quaternion.Identity,
            6 => Quaternion.CreateFromAxisAngle(Vector3.UnitY, 2 * _quarter),
            2 => Quaternion.CreateFromAxisAngle(Vector3.UnitX, _quarter),
            5 => Quaternion.CreateFromAxisAngle(Vector3.UnitX, -_quarter),
            3 => Quaternion.CreateFromAxisAngle(Vector3.UnitY, -_quarter),
            4 => Quaternion.CreateFromAxisAngle(Vector3.UnitY, _quarter),
            _ => throw new ArgumentOutOfRangeException(nameof(value), value, "A die shows 1 to 6."),
        };
        var turned = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180) * up;
        return Quaternion.CreateFromAxisAngle(Vector3.UnitX, -lean * MathF.PI / 180) * turned;
    }

    protected internal override void Draw(Painter painter)
    {
        if (painter.IsOnGpu)
            painter.Free(this, Square(painter.Size));
        else
            base.Draw(painter);
    }

    void IPaint.Paint(SKCanvas canvas, float alpha) =>
        Skin.Paint(canvas, Square(Node.Size), Turn, canvas.TotalMatrix.MapRadius(1), alpha);
}
