using SkiaSharp;

namespace Engine;

/// <summary>Pictures that are shown one after the other, in the order of their names.</summary>
/// <param name="Speed">How many a second.</param>
public sealed record MovingPicture(SpriteSet Sprites, float Speed)
{
    private static readonly float[] _squash = [1, 0.95f, 1.04f, 1];

    /// <summary>Lets a still picture hop and sway.</summary>
    internal static MovingPicture Of(Sprite picture, int frames, float speed) => new(new SpriteSet(Enumerable.Range(0, frames).Select(frame =>
        (frame.ToString("00"), (Sprite)new Swayed(picture, _squash[frame % _squash.Length], 4 * MathF.Sin(frame * 2 * MathF.PI / frames))))), speed);

    private sealed class Swayed(Sprite picture, float squash, float degrees) : Sprite
    {
        /// <summary>Leaves it room to move.</summary>
        private const float Share = 0.92f;

        public override Vector2 Size => picture.Size;

        protected internal override void Paint(SKCanvas canvas, SKSize size)
        {
            // It stands on its feet and keeps its volume.
            canvas.Translate(size.Width / 2, size.Height * (1 + Share) / 2);
            canvas.RotateDegrees(degrees);
            canvas.Scale(Share / squash, Share * squash);
            canvas.Translate(-size.Width / 2, -size.Height);
            picture.Paint(canvas, size);
        }
    }
}
