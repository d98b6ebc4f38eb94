namespace Engine;

/// <summary>How sparks fly. Pairs are the least and the most that chance may give; angles are degrees, counter-clockwise from the right.</summary>
public sealed record SparkStyle(params Sprite[] Pictures)
{
    /// <summary>How many come at once, at the beginning of each round.</summary>
    public int Burst { get; init; }

    /// <summary>How many come in a second.</summary>
    public float Rate { get; init; }

    /// <summary>Length of a round.</summary>
    public float Seconds { get; init; } = 1;

    /// <summary>Begins anew after each round, until it is stopped.</summary>
    public bool Loops { get; init; }

    public (float Least, float Most) Life { get; init; } = (0.6f, 1);
    public (float Least, float Most) Speed { get; init; } = (200, 400);
    public (float Least, float Most) Angle { get; init; } = (0, 360);
    public (float Least, float Most) Size { get; init; } = (30, 50);

    /// <summary>Share of its size that a spark has at its end.</summary>
    public float Shrinks { get; init; } = 1;

    /// <summary>Turns in degrees a second.</summary>
    public (float Least, float Most) Spin { get; init; } = (-90, 90);

    /// <summary>How much faster a spark falls with each second.</summary>
    public float Weight { get; init; }

    /// <summary>Where they begin, as a share of the node's rectangle about its middle.</summary>
    public float Spread { get; init; }

    /// <summary>Each takes one of these by chance.</summary>
    public IReadOnlyList<Colour> Colours { get; init; } = [Colour.White];
}

/// <summary>
/// Small things that fly from the node: coins, stars, leaves. Where each is follows from its age alone, so nothing is
/// computed while they can't be seen.
/// </summary>
public sealed class Sparks(SparkStyle style) : Visual
{
    private readonly List<(double Begin, double End, uint Seed)> _runs = [];

    public SparkStyle Style { get; set => Set(ref field, value); } = style;

    /// <summary>Whether new ones come; those that fly finish either way.</summary>
    public bool Emitting
    {
        get => _runs.Count > 0 && _runs[^1].End > GameLoop.Current.Clock.Now;
        set
        {
            if (value == Emitting)
                return;
            if (value)
                Play();
            else
                Stop();
        }
    }

    /// <summary>Lets them fly; those of an earlier call fly on.</summary>
    public void Play()
    {
        Stop();
        var now = GameLoop.Current.Clock.Now;
        _runs.RemoveAll(r => now > r.End + Style.Life.Most);
        _runs.Add((now, Style.Loops ? double.PositiveInfinity : now + Style.Seconds, (uint)GameLoop.Current.Chance.Between(1, int.MaxValue)));
        Redraw();
    }

    /// <summary>No new ones come; what flies finishes.</summary>
    public void Stop()
    {
        if (Emitting)
            _runs[^1] = _runs[^1] with { End = GameLoop.Current.Clock.Now };
    }

    /// <summary>Nothing flies any more.</summary>
    public void Clear()
    {
        _runs.Clear();
        Redraw();
    }

    protected override void On() => Redraw();

    protected internal override void Draw(Painter painter)
    {
        if (Style.Pictures.Length == 0)
            return;
        var now = GameLoop.Current.Clock.Now;
        foreach (var run in _runs)
        {
            if (now > run.End + Style.Life.Most)
                continue;
            painter.Moves(idly: Style.Loops);
            var perRound = Style.Burst + (int)(Style.Rate * Style.Seconds);
            if (perRound == 0)
                continue;
            // Only those rounds of which a spark may still fly.
            var first = Math.Max(0, (int)((now - Style.Life.Most - run.Begin) / Style.Seconds));
            for (var round = first; run.Begin + round * Style.Seconds <= now; round++)
                for (var i = 0; i < perRound; i++)
                {
                    var born = run.Begin + round * Style.Seconds + (i < Style.Burst ? 0 : (i - Style.Burst) / Style.Rate);
                    if (born <= now && born < run.End)
                        Draw(painter, (float)(now - born), run.Seed + (uint)(round * perRound + i) * 16);
                }
        }
    }

    private void Draw(Painter painter, float age, uint seed)
    {
        var life = Between(Style.Life, seed);
        if (age >= life)
            return;
        var share = age / life;
        var (sin, cos) = MathF.SinCos(Between(Style.Angle, seed + 1) * MathF.PI / 180);
        var speed = Between(Style.Speed, seed + 2);
        var begin = painter.Size * (new Vector2(0.5f) + new Vector2(Chance(seed + 3) - 0.5f, Chance(seed + 4) - 0.5f) * Style.Spread);
        var place = begin + new Vector2(cos, -sin) * speed * age + new Vector2(0, Style.Weight * age * age / 2);
        var size = Between(Style.Size, seed + 5) * (1 + (Style.Shrinks - 1) * share);
        var angle = Between(Style.Spin, seed + 6) * age + 360 * Chance(seed + 7);
        // They fade in the last third of their life.
        var colour = Style.Colours[(int)(Chance(seed + 8) * Style.Colours.Count)].Fade(Math.Min(1, (1 - share) * 3));
        painter.Turned(Style.Pictures[(int)(Chance(seed + 9) * Style.Pictures.Length)], place, size, angle, colour);
    }

    private static float Between((float Least, float Most) range, uint seed) => range.Least + (range.Most - range.Least) * Chance(seed);

    /// <summary>The same number for the same seed, from 0 up to 1.</summary>
    private static float Chance(uint seed)
    {
        seed = (seed ^ 61) ^ (seed >> 16);
        seed *= 9;
        seed ^= seed >> 4;
        seed *= 0x27d4eb2d;
        seed ^= seed >> 15;
        return (seed & 0xFFFFFF) / (float)0x1000000;
    }
}
