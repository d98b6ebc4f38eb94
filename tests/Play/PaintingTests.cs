using SkiaSharp;

namespace Play;

/// <summary>Where the processor draws, it paints only what has changed. Nobody may see that.</summary>
public sealed class PaintingTests : IDisposable
{
    /// <summary>Of 255: where the curves of a figure are cut, a few pixels on the way are a little lighter or darker.</summary>
    private const int Unseen = 60;

    private readonly Watched _whole = new(isKept: false), _parts = new(isKept: true);

    public void Dispose()
    {
        _whole.Dispose();
        _parts.Dispose();
    }

    [Fact]
    public void The_way_from_the_lobby_to_the_first_throw_looks_the_same()
    {
        Both(player => player.Waits(SceneNames.Lobby_Main));
        Watch(1);
        Both(player => player.Taps("Lobby_Main/Play"));
        Watch(1);
        Both(player =>
        {
            player.Waits(SceneNames.SelectGameScene);
            player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
            player.Waits(SceneNames.FindOpponent);
        });
        Watch(1);
        Both(player => player.BeginsDuel());
        Watch(2);
        Both(player => player.Presses(Key.R));
        Watch(2);
    }

    private void Both(Action<TestPlayer> does)
    {
        does(_whole.Player);
        does(_parts.Player);
    }

    private void Watch(double seconds)
    {
        for (var end = _whole.Player.World.Now + seconds; _whole.Player.World.Now < end;)
            if (Difference(_whole.NextFrame(), _parts.NextFrame()) > Unseen)
                Assert.Fail($"It looks different after {_whole.Player.World.Now:0.00} s; see {_whole.Player.Picture("whole.png")} and {_parts.Player.Picture("parts.png")}.");
    }

    private static int Difference(ReadOnlySpan<byte> a, ReadOnlySpan<byte> b)
    {
        var most = 0;
        for (var i = a.CommonPrefixLength(b); i < a.Length; i++)
            most = Math.Max(most, Math.Abs(a[i] - b[i]));
        return most;
    }

    private sealed class Watched(bool isKept) : IDisposable
    {
        private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(540, 960));

        public TestPlayer Player { get; } = TestPlayer.Start();

        public ReadOnlySpan<byte> NextFrame()
        {
            Player.Passes(World.Step);
            Player.Game.Renderer.Draw(_surface, isKept);
            return _surface.PeekPixels().GetPixelSpan();
        }

        public void Dispose()
        {
            Player.Dispose();
            _surface.Dispose();
        }
    }
}
