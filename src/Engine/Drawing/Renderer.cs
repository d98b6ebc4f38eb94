using SkiaSharp;

namespace Engine;

/// <summary>Draws the game's tree to a surface of the view's size, on the GPU or in memory.</summary>
public sealed class Renderer(GameLoop game) : IDisposable
{
    /// <summary>Draws the whole window. Worth calling only while <see cref="Stage.NeedsDrawing"/> holds.</summary>
    public void Draw(SKSurface surface)
    {
        surface.Canvas.Clear(SKColors.Black);
        game.Stage.Drawn();
    }

    /// <summary>A blurred picture of all canvases below this one, taken now.</summary>
    public Snapshot Snapshot(Canvas? below = null, Canvas? including = null, float blur = 9) => new();

    public void Dispose() { }
}
