namespace Engine;

/// <summary>Shows one body that can be turned: a die, a cup.</summary>
public sealed class Showcase : Body
{
    public Model? Model { get; set => Set(ref field, value); }

    protected override Model? Shape => Model;

    /// <summary>Sets the pose by angles in degrees: about z, then x, then y.</summary>
    public void Pose(float x, float y, float z) =>
        Turn = Quaternion.CreateFromYawPitchRoll(y * MathF.PI / 180, x * MathF.PI / 180, z * MathF.PI / 180);
}
