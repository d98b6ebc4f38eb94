using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class ImageTests : IDisposable
{
    private static readonly Colour _red = new(200, 0, 0);

    private readonly Screen _screen = new();

    public void Dispose() => _screen.Dispose();

    private Image Add(Sprite sprite, float width = 200, float height = 200) =>
        _screen.Add(100, 100, width, height, node => node.Panel(sprite)).Need<Image>();

    /// <summary>Which of nine points of the rectangle show the picture: rows from the top, each from the left.</summary>
    [Theory]
    [InlineData(FillKind.None, 0, 0, "111111111")]
    [InlineData(FillKind.FromLeft, 0, 0.5f, "110110110")]
    [InlineData(FillKind.FromRight, 0, 0.5f, "011011011")]
    [InlineData(FillKind.FromTop, 0, 0.5f, "111111000")]
    [InlineData(FillKind.FromBottom, 0, 0.5f, "000111111")]
    [InlineData(FillKind.Clockwise, 0, 0.25f, "001000000")]
    [InlineData(FillKind.AntiClockwise, 0, 0.25f, "100000000")]
    [InlineData(FillKind.Clockwise, 90, 0.25f, "000000001")]
    [InlineData(FillKind.Clockwise, 0, 0, "000000000")]
    [InlineData(FillKind.Clockwise, 0, 1, "111111111")]
    [InlineData(FillKind.FromLeft, 0, 0, "000000000")]
    public void Pictures_fill_up(FillKind kind, float origin, float amount, string shown)
    {
        var image = Add(new Shape().Fill(_red));
        (image.Fill, image.FillAmount) = (new Fill(kind, origin), amount);
        _screen.Draw();
        // The middle points lie just inside the half that is filled first.
        var inset = kind switch { FillKind.FromRight => 6, FillKind.FromBottom => 6, _ => -6 };
        var (x, y) = (200 + (kind is FillKind.FromLeft or FillKind.FromRight ? inset : 20), 200 + (kind is FillKind.FromTop or FillKind.FromBottom ? inset : 20));
        var points = new[] { (110, 110), (x, 110), (290, 110), (110, y), (x, y), (290, y), (110, 290), (x, 290), (290, 290) };
        var found = string.Concat(points.Select(p => _screen[p.Item1, p.Item2].Red > 100 ? '1' : '0'));
        if (kind is FillKind.Clockwise or FillKind.AntiClockwise && amount is > 0 and < 1)
            // Of a sector only the corners tell.
            found = string.Concat(found.Select((c, i) => i is 0 or 2 or 6 or 8 ? c : '0'));
        Assert.Equal(shown, found);
    }

    [Fact]
    public void Tones_lead_from_colour_to_grey_and_to_another_colour()
    {
        var image = Add(new Shape().Fill(_red));
        var tone = _screen.Loop.Run(() => image.Node.Add(new Tone { MixWith = new Colour(0, 0, 100) }));
        _screen.Draw();
        Assert.Equal(_red, _screen[200, 200]);

        tone.Grey = 1;
        _screen.Draw();
        var grey = _screen[200, 200];
        Assert.InRange(grey.Red, 30, 60);
        Assert.Equal((grey.Red, grey.Red), (grey.Green, grey.Blue));

        (tone.Grey, tone.Mix) = (0, 1);
        _screen.Draw();
        Assert.Equal(new SKColor(0, 0, 100), _screen[200, 200]);
    }

    /// <summary>At which factor the picture is whole, and where none of it is left.</summary>
    [Fact]
    public void Dissolving_and_revealing_run_opposite_ways()
    {
        var image = Add(new Shape().Fill(_red));
        var dissolve = _screen.Loop.Run(() => image.Node.Add<Dissolve>());
        var reveal = _screen.Loop.Run(() => image.Node.Add<Reveal>());
        Assert.Equal(1, Seen());
        dissolve.Gone = 0.5f;
        Assert.InRange(Seen(), 0.1f, 0.9f);
        dissolve.Gone = 1;
        Assert.Equal(0, Seen());
        (dissolve.Gone, reveal.Seen) = (0, 0.5f);
        Assert.InRange(Seen(), 0.1f, 0.9f);
        reveal.Seen = 0;
        Assert.Equal(0, Seen());

        float Seen()
        {
            _screen.Draw();
            return Enumerable.Range(0, 400).Count(i => _screen[105 + i % 20 * 10, 105 + i / 20 * 10].Red > 100) / 400f;
        }
    }

    [Fact]
    public void A_shine_runs_over_the_picture_and_leaves_nothing()
    {
        var image = Add(new Shape().Fill(_red));
        var shine = _screen.Loop.Run(() => image.Node.Add<Shine>());
        _screen.Loop.Run(() => shine.Play());
        var brightest = 0;
        for (var i = 0; i < 60; i++)
        {
            _screen.Draw();
            brightest = Math.Max(brightest, _screen[200, 200].Green);
        }
        Assert.InRange(brightest, 60, 200);
        Assert.Equal(_red, _screen[200, 200]);
        Assert.Equal(1, shine.Factor);

        _screen.Loop.Run(() => shine.Play());
        _screen.Draw(10);
        _screen.Loop.Run(() => shine.Stop());
        Assert.Equal(0, shine.Factor);
    }

    [Fact]
    public void Corners_can_be_moved()
    {
        var image = Add(new Shape().Fill(_red));
        image.Offsets = new Corners(default, new Vector2(100, 0), new Vector2(0, 60), default);
        _screen.Draw();
        Assert.Equal(SKColors.Black, _screen[110, 110]);
        Assert.Equal(_red, _screen[290, 70]);
        Assert.Equal(_red, _screen[110, 295]);
    }

    [Fact]
    public void Pictures_keep_their_form_or_cover_their_place()
    {
        var wide = new Wide();
        var image = Add(wide);
        image.KeepAspect = true;
        _screen.Draw();
        Assert.Equal(SKColors.Black, _screen[200, 120]);
        Assert.Equal(SKColors.Orange, _screen[110, 200]);

        (image.KeepAspect, image.Covers) = (false, true);
        _screen.Draw();
        Assert.Equal(SKColors.Orange, _screen[200, 105]);
        Assert.Equal(SKColors.Orange, _screen[20, 200]);
    }

    [Fact]
    public void Sparks_fly_alike_for_the_same_chance_and_end()
    {
        var style = new SparkStyle(new Shape().Fill(_red)) { Burst = 12, Rate = 20, Seconds = 0.5f, Life = (0.4f, 0.8f), Speed = (300, 500), Weight = 400 };
        Assert.Equal(Fly(), Fly());

        string Fly()
        {
            using var screen = new Screen();
            var sparks = screen.Add(500, 800, 100, 100, node => node.Add(new Sparks(style))).Need<Sparks>();
            screen.Loop.Run(sparks.Play);
            screen.Draw(20);
            var seen = string.Concat(Enumerable.Range(0, 2400).Select(i => screen[i % 40 * 27, i / 40 * 32].Red > 60 ? 'x' : '.'));
            Assert.InRange(seen.Count(c => c == 'x'), 3, 200);
            Assert.True(screen.Game.Stage.NeedsDrawing);
            screen.Loop.Passes(1.1);
            screen.Draw(2);
            Assert.False(screen.Game.Stage.NeedsDrawing);
            Assert.Equal(SKColors.Black, screen[550, 850]);
            return seen;
        }
    }

    private sealed class Wide : Sprite
    {
        public override Vector2 Size => new(100, 50);
        protected override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { Color = SKColors.Orange };
            canvas.DrawRect(0, 0, size.Width, size.Height, paint);
        }
    }
}
