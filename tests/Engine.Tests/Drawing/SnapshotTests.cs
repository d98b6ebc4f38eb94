using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class SnapshotTests : IDisposable
{
    private readonly Screen _screen = new();

    public void Dispose() => _screen.Dispose();

    [Fact]
    public void A_snapshot_holds_what_lies_below_and_is_taken_at_once()
    {
        var popup = _screen.AddCanvas(3);
        var message = _screen.AddCanvas(6);
        var below = _screen.Add(0, 0, 1080, 960, node => node.Panel(new Colour(200, 0, 0)));
        _screen.AddTo(popup.Page, 0, 0, 1080, 1920, node => node.Panel(new Colour(0, 200, 0)));
        _screen.AddTo(message.Page, 0, 0, 1080, 1920, node => node.Panel(new Colour(0, 0, 200)));
        _screen.Draw();

        using var behind = _screen.Loop.Run(() => _screen.Game.View.Snapshot(below: popup));
        using var with = _screen.Loop.Run(() => _screen.Game.View.Snapshot(including: popup));
        // What is hidden afterwards is in it all the same.
        below.Active = popup.Shown = message.Shown = false;
        var shown = _screen.Add(0, 0, 1080, 1920, node => node.Picture(behind)).Need<Image>();
        _screen.Draw();
        Assert.Equal(new SKColor(200, 0, 0), _screen[540, 300]);
        Assert.Equal(SKColors.Black, _screen[540, 1500]);
        // Blurred: the edge between the two is soft.
        Assert.InRange(_screen[540, 960].Red, 60, 140);

        shown.Sprite = with;
        _screen.Draw();
        Assert.Equal(new SKColor(0, 200, 0), _screen[540, 300]);

        shown.Sprite = behind;
        // Its last canvas is in it even while it is hidden.
        using var hidden = _screen.Loop.Run(() => _screen.Game.View.Snapshot(including: popup));
        shown.Sprite = hidden;
        _screen.Draw();
        Assert.Equal(new SKColor(0, 200, 0), _screen[540, 300]);
    }

    [Fact]
    public void What_moves_behind_a_snapshot_is_not_drawn()
    {
        var sparks = new SparkStyle(Sprite.Plain) { Rate = 10, Seconds = 100 };
        var below = _screen.Add(0, 0, 1080, 1920, node => node.Add(new Sparks(sparks))).Need<Sparks>();
        _screen.Loop.Run(below.Play);
        _screen.Draw(20);
        Assert.True(_screen.Game.Stage.NeedsDrawing);

        using var snapshot = _screen.Loop.Run(() => _screen.Game.View.Snapshot());
        var popup = _screen.AddCanvas(3);
        var shown = _screen.AddTo(popup.Page, 0, 0, 1080, 1920, node => node.Panel(snapshot)).Need<Image>();
        _screen.Draw(3);
        Assert.False(_screen.Game.Stage.NeedsDrawing);

        // As soon as it fades, the moving screen is seen again.
        shown.Alpha = 0.9f;
        _screen.Draw(3);
        Assert.True(_screen.Game.Stage.NeedsDrawing);
    }
}
