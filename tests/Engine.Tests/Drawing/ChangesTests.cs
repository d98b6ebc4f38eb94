namespace Engine.Tests.Drawing;

public sealed class ChangesTests : IDisposable
{
    private static readonly Colour _red = new(200, 0, 0), _blue = new(0, 0, 200);

    private readonly Screen _whole = new(), _parts = new(isKept: true), _together = new(isKept: true) { Game = { HasHelpers = true } };

    public void Dispose()
    {
        _whole.Dispose();
        _parts.Dispose();
        _together.Dispose();
    }

    /// <summary>Whatever happens on a screen, painting only what has changed shows the same picture, also when several threads do it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Painting_only_what_has_changed_shows_the_same(int seed)
    {
        var painted = 0L;
        var scenes = new[] { new Pieces(_whole, seed), new Pieces(_parts, seed), new Pieces(_together, seed) };
        for (var frame = 0; frame < 50; frame++)
        {
            foreach (var scene in scenes)
                scene.Change();
            _whole.Draw();
            _parts.Draw();
            _together.Draw();
            painted += _parts.Game.Renderer.Painted.Sum(part => (long)part.Width * part.Height);
            Assert.True(_whole.Pixels.SequenceEqual(_parts.Pixels), $"Frame {frame} differs.");
            Assert.True(Difference(_whole.Pixels, _together.Pixels) <= 1, $"Frame {frame} differs where several have painted it.");
        }
        Assert.InRange(painted / 50, 1, Screen.Width * Screen.Height / 2);
    }

    [Fact]
    public void A_snapshot_between_two_frames_disturbs_neither()
    {
        foreach (var screen in new[] { _whole, _parts })
        {
            screen.Add(100, 100, 300, 300, node => node.Panel(_red));
            var moving = screen.Add(600, 100, 300, 300, node => node.Panel(_blue));
            screen.Draw(2);
            using var snapshot = screen.Loop.Run(() => screen.Game.View.Snapshot());
            moving.Anchored += new Vector2(50, -50);
            screen.Draw();
        }
        Assert.True(_whole.Pixels.SequenceEqual(_parts.Pixels));
    }

    /// <summary>The largest of all pixels. Where one's strip ends and the next begins, soft edges may be rounded another way.</summary>
    private static int Difference(ReadOnlySpan<byte> a, ReadOnlySpan<byte> b)
    {
        var most = 0;
        for (var i = 0; i < a.Length; i++)
            most = Math.Max(most, Math.Abs(a[i] - b[i]));
        return most;
    }

    /// <summary>Pieces of every kind, a few of which change with each frame.</summary>
    private sealed class Pieces
    {
        private readonly Screen _screen;
        private readonly Random _random;
        private readonly List<Node> _nodes = [];

        public Pieces(Screen screen, int seed)
        {
            (_screen, _random) = (screen, new Random(seed));
            for (var i = 0; i < 60; i++)
                Add();
        }

        public void Change()
        {
            for (var i = _random.Next(4); i > 0; i--)
                _screen.Loop.Run(() => Change(_nodes[_random.Next(_nodes.Count)]));
        }

        private void Change(Node node)
        {
            switch (_random.Next(8))
            {
                case 0: node.Anchored += new Vector2(_random.Next(-60, 60), _random.NextSingle() * 20); break;
                case 1: node.Scale = new Vector2(0.7f + _random.NextSingle()); break;
                case 2: node.Active = !node.Active; break;
                case 3: node.Need<Group>().Alpha = _random.NextSingle(); break;
                case 4: node.Index = _random.Next(_nodes.Count); break;
                case 5: node.Need<Clip>().Enabled ^= true; break;
                case 6 when node.Get<Label>() is { } label: label.Number(_random.Next(1000)); break;
                case 7:
                    _nodes.Remove(node);
                    node.Destroy();
                    Add();
                    break;
            }
        }

        private void Add() => _nodes.Add(_screen.Add(_random.Next(900), _random.Next(1700), 30 + _random.Next(200), 30 + _random.Next(200), node =>
        {
            var colour = new Colour((byte)_random.Next(256), (byte)_random.Next(256), (byte)_random.Next(256));
            node.Add<Group>();
            node.Add(new Clip { Radius = _random.Next(2) * 30 }).Enabled = false;
            switch (_random.Next(4))
            {
                case 0: node.Panel(colour); break;
                case 1: node.Panel(new Shape(30).Shadow(Colour.Black, 10, 8).Fill(colour).Line(Colour.White, 4)); break;
                case 2: node.Label("12", new TextStyle(60, Weight.Bold, colour, Outline: Colour.Black)); break;
                case 3: node.Panel(new Shape(20).Fill(colour)).Offsets = new Corners(default, new Vector2(10, 20), default, new Vector2(-20, 5)); break;
            }
        }));
    }
}
