using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class RendererTests : IDisposable
{
    private static readonly Colour _red = new(200, 0, 0), _green = new(0, 200, 0), _blue = new(0, 0, 200);

    private readonly Screen _screen = new();

    public void Dispose() => _screen.Dispose();

    /// <summary>
    /// Pieces are drawn kind by kind. Whatever lies on whatever, each point must show the last piece put there.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Drawing_kind_by_kind_changes_nothing(int seed)
    {
        var random = new Random(seed);
        var pieces = new List<(SKRect Place, SKColor Colour)>();
        for (var i = 0; i < 120; i++)
        {
            var place = SKRect.Create(random.Next(900), random.Next(1600), 40 + random.Next(250), 40 + random.Next(250));
            var colour = new Colour((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256));
            pieces.Add((place, colour));
            _screen.Add(place.Left, place.Top, place.Width, place.Height, node =>
            {
                if (i % 3 == 0)
                    node.Panel(colour);
                else if (i % 3 == 1)
                    node.Panel(new Shape().Fill(colour));
                else
                    node.Add(new Blot(colour));
            });
        }
        _screen.Draw(2);
        for (var i = 0; i < 3000; i++)
        {
            var (x, y) = (random.Next(Screen.Width), random.Next(Screen.Height));
            // Not at an edge, where two pieces share the pixel.
            if (pieces.Exists(p => Math.Abs(p.Place.Left - x) < 2 || Math.Abs(p.Place.Right - x) < 2 || Math.Abs(p.Place.Top - y) < 2 || Math.Abs(p.Place.Bottom - y) < 2))
                continue;
            var last = pieces.FindLast(p => p.Place.Contains(x, y));
            Assert.Equal(last.Place.IsEmpty ? SKColors.Black : last.Colour, _screen[x, y]);
        }
    }

    [Fact]
    public void Canvases_lie_in_the_order_of_their_layers_and_of_being_shown()
    {
        var high = _screen.AddCanvas(5);
        var low = _screen.AddCanvas(2);
        var sameAsLow = _screen.AddCanvas(2);
        foreach (var (canvas, colour) in new[] { (high, _red), (low, _green), (sameAsLow, _blue) })
            _screen.AddTo(canvas.Page, 100, 100, 100, 100, node => node.Panel(colour));
        _screen.Draw();
        Assert.Equal(_red, _screen[150, 150]);

        high.Shown = false;
        _screen.Draw();
        Assert.Equal(_blue, _screen[150, 150]);

        low.Shown = false;
        low.Shown = true;
        _screen.Draw();
        Assert.Equal(_green, _screen[150, 150]);
    }

    [Fact]
    public void The_frame_of_the_keyboard_goes_with_the_popup_that_held_its_control()
    {
        var popup = _screen.AddCanvas(5);
        _screen.AddTo(popup.Page, 300, 300, 200, 100, node => node.Add<Button>());
        _screen.Game.Input.KeyDown(Key.Tab);
        _screen.Draw();
        Assert.Equal(SKColors.White, _screen[292, 350]);

        popup.Shown = false;
        _screen.Draw();
        Assert.Equal(SKColors.Black, _screen[292, 350]);
    }

    [Fact]
    public void A_new_size_is_filled_at_once_with_what_is_there_and_then_drawn_well()
    {
        var drawn = 0;
        _screen.Add(100, 100, 400, 400, node => node.Panel(new Shape().Draw((canvas, _) =>
        {
            canvas.DrawColor(_red);
            drawn++;
        })));
        _screen.Game.View.Resize(Screen.Width / 2, Screen.Height / 2);
        _screen.Draw(2);
        Assert.Equal(1, drawn);

        _screen.Game.View.Resize(Screen.Width, Screen.Height);
        _screen.Draw();
        Assert.Equal(1, drawn);
        Assert.Equal(_red, _screen[300, 300]);
        Assert.True(_screen.Game.Stage.NeedsDrawing);
        _screen.Draw();
        Assert.Equal(2, drawn);
    }

    [Fact]
    public void What_an_opaque_canvas_covers_is_left_out_while_it_covers_all()
    {
        var seen = 0;
        _screen.Add(0, 0, Screen.Width, Screen.Height, node => node.Add(new Witness(() => seen++)));
        var cover = _screen.AddCanvas(5);
        (cover.IsOpaque, cover.FollowsView) = (true, true);
        var group = _screen.Loop.Run(() => cover.Node.Add(new Group()));
        _screen.Draw();
        Assert.Equal(0, seen);

        group.Alpha = 0.5f;
        _screen.Draw();
        Assert.Equal(1, seen);
        group.Alpha = 1;
        _screen.Game.View.X = 300;
        _screen.Draw();
        Assert.Equal(2, seen);
    }

    [Fact]
    public void Groups_fade_what_lies_below_them()
    {
        var outer = _screen.Add(0, 0, 500, 500, _ => { });
        var inner = _screen.AddTo(outer, 0, 0, 400, 400, node => node.Panel(Colour.White));
        _screen.Loop.Run(() => outer.Add(new Group { Alpha = 0.5f }));
        _screen.Loop.Run(() => inner.Add(new Group { Alpha = 0.5f }));
        _screen.Draw();
        Assert.InRange(_screen[100, 100].Red, 62, 66);

        inner.Group!.Alpha = 0;
        _screen.Draw();
        Assert.Equal(SKColors.Black, _screen[100, 100]);

        // A group above the canvas counts as well.
        inner.Group.Alpha = 1;
        _screen.Loop.Run(() => _screen.Loop.Root.Add(new Group { Alpha = 0.5f }));
        _screen.Draw();
        Assert.InRange(_screen[100, 100].Red, 62, 66);
    }

    [Fact]
    public void Clips_hide_what_lies_outside_all_of_them()
    {
        var window = _screen.Add(100, 100, 200, 200, node => node.Add(new Clip { Radius = 60 }));
        var strip = _screen.AddTo(window, -50, 50, 400, 100, node => node.Add<Clip>());
        _screen.AddTo(strip, 0, -100, 400, 400, node => node.Panel(_red));
        _screen.Add(310, 100, 50, 50, node => node.Panel(_green));
        _screen.Draw();
        Assert.Equal(_red, _screen[200, 200]);
        Assert.Equal(SKColors.Black, _screen[200, 140]);
        Assert.Equal(SKColors.Black, _screen[90, 200]);
        Assert.Equal(_green, _screen[320, 120]);

        // Without the inner clip the corners of the outer one show.
        strip.Get<Clip>()!.Enabled = false;
        _screen.Draw();
        Assert.Equal(_red, _screen[200, 104]);
        Assert.Equal(SKColors.Black, _screen[104, 104]);
        Assert.Equal(SKColors.Black, _screen[296, 296]);
    }

    [Fact]
    public void A_frame_without_a_change_is_not_drawn_and_takes_no_memory()
    {
        var puppet = new Mover();
        var moving = _screen.Add(0, 0, 100, 100, node => node.Add(puppet));
        _screen.Add(200, 200, 300, 300, node => node.Label("Some text", new TextStyle(40, Weight.Bold, Colour.White, Outline: _blue)));
        _screen.Add(200, 600, 300, 300, node => node.Panel(new Shape(40).Shadow(Colour.Black, 20, 9).Fill(_red)));
        _screen.Draw(3);
        Assert.True(_screen.Game.Stage.NeedsDrawing);

        moving.Active = false;
        _screen.Draw(2);
        Assert.False(_screen.Game.Stage.NeedsDrawing);
        Assert.Equal(0, Taken(() => _screen.Game.Frame(0.01)));
        Assert.False(_screen.Game.Stage.NeedsDrawing);

        // Drawn again, for another's sake, it takes nothing either, but for the canvas that Skia hands out.
        Assert.InRange(Taken(_screen.Redraw), 0, 40 * 100);

        // Bytes for a hundred frames. Other tests run in this process, and once in a while a frame pays some kilobytes for
        // them; what it takes for itself is taken in every round.
        static long Taken(Action frame)
        {
            frame();
            return Enumerable.Range(0, 5).Min(_ =>
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                for (var i = 0; i < 100; i++)
                    frame();
                return GC.GetAllocatedBytesForCurrentThread() - before;
            });
        }
    }

    /// <summary>Also one whose size is no whole number of pixels.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(40.3f)]
    [InlineData(40.7f)]
    public void A_picture_is_turned_into_pixels_once(float side)
    {
        var drawn = 0;
        var picture = new Drawn(() => drawn++);
        _screen.Add(0, 0, side, side, node => node.Picture(picture));
        _screen.Draw();
        for (var i = 0; i < 10; i++)
            _screen.Redraw();
        Assert.Equal(1, drawn);
    }

    [Fact]
    public void Pictures_no_longer_needed_give_their_memory_back()
    {
        _screen.Draw();
        var piece = _screen.Add(0, 0, 400, 400, node => node.Add<Image>()).Need<Image>();
        var most = 0L;
        for (var i = 0; i < 300; i++)
        {
            piece.Sprite = new Shape(40).Fill(new Colour((byte)i, 0, 0)).Draw((canvas, size) => canvas.DrawCircle(size.Width / 2, 9, 5, new SKPaint()));
            _screen.Draw();
            most = Math.Max(most, _screen.Game.Renderer.PictureBytes);
        }
        Assert.InRange(most, 1, 100 << 20);
    }

    [Fact]
    public void The_ground_between_ever_new_screens_is_not_drawn_anew()
    {
        var drawn = 0;
        var ground = _screen.Add(0, 0, 1000, 1000, node => node.Picture(new Drawn(() => drawn++)));
        var screen = _screen.Add(0, 0, 1000, 1000, node => node.Add<Image>()).Need<Image>();
        for (var i = 0; i < 60; i++)
        {
            ground.Active = !ground.Active;
            screen.Sprite = ground.Active ? null : new Drawn(() => { });
            _screen.Draw(3);
        }
        Assert.Equal(1, drawn);
    }

    [Fact]
    public void Pictures_are_kept_while_they_are_shown_however_much_memory_all_take()
    {
        var drawn = 0;
        _screen.Add(0, 0, 50, 50, node => node.Picture(new Drawn(() => Interlocked.Increment(ref drawn))));
        for (var i = 0; i < 30; i++)
            _screen.Add(0, 0, 1000, 1000, node => node.Picture(new Drawn(() => Interlocked.Increment(ref drawn))));
        _screen.Draw(10);
        Assert.Equal(31, drawn);
    }

    [Fact]
    public void A_picture_that_comes_into_sight_on_its_way_to_another_tone_is_not_drawn_for_each()
    {
        var drawn = 0;
        var tone = new Tone();
        var piece = _screen.Add(0, 0, 100, 100, node =>
        {
            node.Picture(new Drawn(() => drawn++));
            node.Add(tone);
        });
        _screen.Draw(2);
        piece.Active = false;
        _screen.Draw();
        piece.Active = true;
        for (tone.Grey = 1; tone.Grey > 0; tone.Grey = Math.Max(0, tone.Grey - 0.3f))
            _screen.Draw();
        _screen.Draw(2);
        Assert.Equal(1, drawn);

        // One that stays is kept with the picture.
        tone.Grey = 1;
        _screen.Draw(5);
        Assert.Equal(2, drawn);
    }

    private sealed class Blot(Colour colour) : Visual, IPaint
    {
        public void Paint(SKCanvas canvas, float alpha)
        {
            using var paint = new SKPaint { Color = colour };
            canvas.DrawRect(0, 0, Node.Size.X, Node.Size.Y, paint);
        }

        protected override void Draw(Painter painter) => painter.Free(this, painter.Place);
    }

    private sealed class Drawn(Action onDraw) : Sprite
    {
        public override Vector2 Size => new(40, 40);
        protected override void Paint(SKCanvas canvas, SKSize size) => onDraw();
    }

    private sealed class Mover : Visual
    {
        protected override void Draw(Painter painter) => painter.Moves();
    }

    private sealed class Witness(Action saw) : Visual
    {
        protected override void Draw(Painter painter) => saw();
    }
}
