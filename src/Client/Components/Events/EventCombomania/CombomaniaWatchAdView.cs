using SkiaSharp;

namespace Components.Events.Combomania;

/// <summary>The points of the duel, the dial, and what they would become.</summary>
public sealed class CombomaniaWatchAdView
{
    private const double CoinDelay = 0.06;
    private const double Leg = 0.35;
    private const float Scatter = 110;

    private string _sign = "";

    public required SelectorView Selector { get; init; }

    /// <summary>The counter to which they fly.</summary>
    public required Node Points { get; init; }
    public required SpriteLoader PointsSign { get; init; }
    public required Label PointsLabel { get; init; }

    /// <summary>What the points would become.</summary>
    public required Node Reward { get; init; }
    public required Label DynamicReward { get; init; }
    public required SpriteLoader RewardSign { get; init; }
    public required PushButton WatchAdButton { get; init; }
    public required PushButton RefuseButton { get; init; }
    public required PushButton CloseButton { get; init; }
    public required Node Flight { get; init; }

    public void SetEarnedPoints(int points) => PointsLabel.Number(points);

    /// <param name="assetName">Of the event's run.</param>
    public void SetEventSkinAsset(string assetName) => PointsSign.AssetName = RewardSign.AssetName = _sign = $"combomania/points_{assetName}";

    public void SetDynamicReward(int points, int multiplier)
    {
        DynamicReward.Number(points * multiplier);
        WatchAdButton.Label.Plain = $"{GameLoop.Current.Terms.Text(Captions.Combomania.Collect)} X{multiplier}";
    }

    /// <summary>Nothing is asked any more.</summary>
    public void SetChosen()
    {
        WatchAdButton.Busy = true;
        RefuseButton.Interactable = CloseButton.Interactable = false;
    }

    /// <summary>It is earned: nothing else is left on the sheet.</summary>
    public void SetWatched()
    {
        foreach (var button in new[] { WatchAdButton, RefuseButton, CloseButton })
            button.Node.Active = false;
        Reward.MoveBy(new Vector2(0, -150), 0.4).Ease(Ease.OutBack);
        Reward.ScaleTo(1.5f, 0.4).Ease(Ease.OutBack);
    }

    /// <summary>One sign for each time flies to the counter, which then shows the product.</summary>
    public void Multiply(int points, int multiplier, Action arrived)
    {
        var flight = new Timeline();
        for (var i = 0; i < multiplier; i++)
        {
            var sign = Flight.Child("Sign").Centre(84, 84);
            sign.SmallLoadedPicture().AssetName = _sign;
            sign.World = RewardSign.Node.World;
            var chance = GameLoop.Current.Chance;
            var aside = sign.Anchored + new Vector2(chance.Between(-Scatter, Scatter), chance.Between(-Scatter, Scatter));
            flight.At(CoinDelay * i, sign.MoveTo(aside, Leg).Ease(Ease.OutQuad));
            flight.At(CoinDelay * i, sign.ScaleTo(1.3f, Leg / 2).Loop(2, back: true));
            flight.At(CoinDelay * i + Leg, sign.MoveWorld(PointsSign.Node.World, Leg).Ease(Ease.InQuad));
            flight.Call(CoinDelay * i + 2 * Leg, () => sign.Active = false);
        }
        flight.Call(2 * Leg, arrived);
        flight.At(2 * Leg, PointsLabel.CountTo(points, (long)points * multiplier, 0.6));
        flight.At(2 * Leg, Points.ScaleTo(1.2f, 0.3).Ease(Ease.OutBack));
        flight.On(Flight);
    }
}

/// <summary>A part of the dial.</summary>
/// <param name="Index">From the left.</param>
public readonly record struct SectionData(int Index, int Multiplier);

/// <summary>A pointer swings over the dial until it is stopped.</summary>
public sealed class SelectorView : Component
{
    public const float Width = 880;
    public const float Height = 620;

    private const float End = 32;
    private const double Swing = 1.1;

    /// <summary>The dial is drawn wider than the pointer turns, so that its sections can be read.</summary>
    private const float Spread = 1.4f;
    private const float SectionAngle = 18;

    /// <summary>The middle of the dial's circles, from the upper left corner, and their sizes.</summary>
    private const float PivotX = Width / 2;
    private const float PivotY = 590;
    private const float Inner = 330;
    private const float Outer = 540;
    private const float KnobY = PivotY - 120;

    private static readonly (int Multiplier, Ramp Ramp)[] _sections = [(2, Ramp.Blue), (3, Ramp.Green), (5, Ramp.Coral), (4, Ramp.Orange), (2, Ramp.Blue)];
    private static readonly Sprite _dial = new Shape().Draw(DrawDial, 8);
    private static readonly Sprite _needle = new Shape().Draw(DrawNeedle, 8);
    private static readonly Sprite _knob = new Shape(99).Shadow(Ink.Night900.Fade(0.5f), 8, 6).Fill(Brush.Down(Ramp.Gold.Edge, Ramp.Gold.Bottom)).Line(Ink.Line, 7, -3.5f);

    private readonly List<Label> _labels = [];
    private readonly Live<SectionData> _currentSection = new(new SectionData(0, _sections[0].Multiplier));
    private Node _pointer = null!;
    private Tween? _swing;
    private float _angle;

    public ILive<SectionData> CurrentSection => _currentSection;

    /// <summary>From the left end, to and fro.</summary>
    public void Launch()
    {
        _swing?.Stop();
        Point(End);
        _swing = Tweening.Of(Node, () => _angle, Point, -End, Swing).Ease(Ease.InOutSine).Loop(Tween.Endless, back: true);
    }

    public void Stop() => _swing?.Stop();

    protected override void Joined()
    {
        Node.Child("Face").Fill().Panel(_dial);
        foreach (var (index, (multiplier, ramp)) in _sections.Index())
        {
            var (sin, cos) = MathF.SinCos((index - 2) * SectionAngle * MathF.PI / 180);
            const float middle = (Inner + Outer) / 2 + 8;
            var place = Node.Child($"X{index}").Place(PivotX + middle * sin - 70, PivotY - middle * cos - 45, 140, 90);
            place.Angle = (2 - index) * SectionAngle;
            _labels.Add(place.Label($"X{multiplier}", ramp.Text(60)));
        }
        _pointer = Node.Child("Pointer").Place(PivotX - 30, KnobY - 250, 60, 250);
        _pointer.MovePivot(new Vector2(0.5f, 0));
        _pointer.Panel(_needle);
        var knob = Node.Child("Knob").Place(PivotX - 62, KnobY - 62, 124, 124);
        knob.Panel(_knob);
        knob.Child("Star").Centre(76, 76).Picture(Art.Icons.LeagueStar);
    }

    /// <param name="angle">Positive to the left.</param>
    private void Point(float angle)
    {
        _angle = angle;
        var turn = -angle * Spread * MathF.PI / 180;
        // The needle hangs on its knob, above the dial's middle.
        var tip = new Vector2(Inner * MathF.Sin(turn), Inner * MathF.Cos(turn) - (PivotY - KnobY));
        _pointer.Angle = -MathF.Atan2(tip.X, tip.Y) * 180 / MathF.PI;
        var index = Math.Clamp((int)MathF.Round(2 - angle * Spread / SectionAngle), 0, _sections.Length - 1);
        _currentSection.Value = new SectionData(index, _sections[index].Multiplier);
        foreach (var (place, label) in _labels.Index())
            label.Node.Scale = new Vector2(place == index ? 1.25f : 1);
    }

    private static void DrawDial(SKCanvas canvas, SKSize size)
    {
        using (var rim = Sector(-45.5f, 45.5f, Inner - 14, Outer + 14))
        {
            canvas.Fill(rim, 0, size.Height, Ramp.Gold.Edge, Ramp.Gold.Bottom);
            canvas.Line(rim, 8, Ink.Line);
        }
        foreach (var (index, (_, ramp)) in _sections.Index())
        {
            var from = (index - 2.5f) * SectionAngle;
            using var section = Sector(from, from + SectionAngle, Inner, Outer);
            canvas.Fill(section, 40, 420, ramp.Top, ramp.Bottom);
            canvas.Line(section, 5, Ink.Line);
        }
    }

    private static void DrawNeedle(SKCanvas canvas, SKSize size)
    {
        using var needle = Pen.Path(p =>
        {
            p.MoveTo(size.Width / 2, 0);
            p.LineTo(size.Width * 0.85f, size.Height);
            p.LineTo(size.Width * 0.15f, size.Height);
            p.Close();
        });
        canvas.Fill(needle, 0, size.Height, Ink.Cream50, Ramp.Gold.Top);
        canvas.Line(needle, 7, Ink.Line);
    }

    /// <summary>Degrees from straight up, to the right.</summary>
    private static SKPath Sector(float from, float to, float inner, float outer) => Pen.Path(p =>
    {
        const int steps = 24;
        for (var i = 0; i <= steps; i++)
            Add(from + (to - from) * i / steps, outer, i == 0);
        for (var i = steps; i >= 0; i--)
            Add(from + (to - from) * i / steps, inner, false);
        p.Close();

        void Add(float degrees, float radius, bool isFirst)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            var point = new SKPoint(PivotX + radius * sin, PivotY - radius * cos);
            if (isFirst)
                p.MoveTo(point);
            else
                p.LineTo(point);
        }
    });
}
