namespace Engine;

public enum Turn
{
    /// <summary>The shorter way round.</summary>
    Short,

    /// <summary>By the difference as written, several rounds included.</summary>
    Full,
}

/// <summary>The movements of nodes, and tweens of any other value.</summary>
public static class Tweening
{
    public static ValueTween<Vector2> MoveTo(this Node node, Vector2 anchored, double seconds) =>
        Of(node, () => node.Anchored, v => node.Anchored = v, anchored, seconds);

    public static ValueTween<float> MoveToX(this Node node, float x, double seconds) =>
        Of(node, () => node.Anchored.X, v => node.Anchored = new Vector2(v, node.Anchored.Y), x, seconds);

    public static ValueTween<float> MoveToY(this Node node, float y, double seconds) =>
        Of(node, () => node.Anchored.Y, v => node.Anchored = new Vector2(node.Anchored.X, v), y, seconds);

    public static ValueTween<Vector2> MoveLocal(this Node node, Vector2 local, double seconds) =>
        Of(node, () => node.Local, v => node.Local = v, local, seconds);

    public static ValueTween<Vector2> MoveWorld(this Node node, Vector2 world, double seconds) =>
        Of(node, () => node.World, v => node.World = v, world, seconds);

    public static ValueTween<Vector2> ScaleTo(this Node node, Vector2 scale, double seconds) =>
        Of(node, () => node.Scale, v => node.Scale = v, scale, seconds);

    public static ValueTween<Vector2> ScaleTo(this Node node, float scale, double seconds) => node.ScaleTo(new Vector2(scale), seconds);

    /// <summary>Adds to the place; two of these may run together.</summary>
    public static Tween MoveBy(this Node node, Vector2 by, double seconds) =>
        Play(new AddingTween(v => node.Anchored += v, by, seconds), node);

    public static ValueTween<Vector2> SizeTo(this Node node, Vector2 sizeDelta, double seconds) =>
        Of(node, () => node.SizeDelta, v => node.SizeDelta = v, sizeDelta, seconds);

    public static Tween TurnTo(this Node node, float degrees, double seconds, Turn turn = Turn.Short) =>
        Play(new ValueTween<float>(() => node.Angle, v => node.Angle = v, degrees, seconds, Mix,
            from => turn == Turn.Full ? degrees : from + MathF.IEEERemainder(degrees - from, 360)), node);

    public static Tween TurnBy(this Node node, float degrees, double seconds) =>
        Play(new ValueTween<float>(() => node.Angle, v => node.Angle = v, degrees, seconds, Mix, from => from + degrees), node);

    public static ValueTween<float> FadeTo(this Group group, float alpha, double seconds) =>
        Of(group.Node, () => group.Alpha, v => group.Alpha = v, alpha, seconds);

    /// <summary>Swings about the present place and angle and ends where it began.</summary>
    /// <param name="randomness">How far, in degrees, each swing may leave the line.</param>
    public static Tween Shake(this Node node, double seconds, Vector2 distance, float degrees = 0, int swings = 10, float randomness = 0, bool fades = true)
    {
        var (place, angle) = (Vector2.Zero, 0f);
        var chance = GameLoop.Current.Chance;
        var directions = new float[swings + 1];
        for (var i = 0; i < directions.Length; i++)
            directions[i] = chance.Between(-randomness, randomness) * MathF.PI / 180;
        return Play(new ValueTween<float>(() => 0, t =>
        {
            if (t is 0 or 1)
            {
                (node.Anchored, node.Angle) = (place, angle);
                return;
            }
            var strength = MathF.Sin(t * swings * MathF.PI) * (fades ? 1 - t : 1);
            var (sin, cos) = MathF.SinCos(directions[(int)(t * swings)]);
            node.Anchored = place + new Vector2(distance.X * cos - distance.Y * sin, distance.X * sin + distance.Y * cos) * strength;
            node.Angle = angle + degrees * strength;
        }, 1, seconds, Mix, _ =>
        {
            (place, angle) = (node.Anchored, node.Angle);
            return 1;
        }), node).Ease(Ease.Linear);
    }

    public static ValueTween<float> Of(Node? owner, Func<float> get, Action<float> set, float to, double seconds) =>
        Play(new ValueTween<float>(get, set, to, seconds, Mix), owner);

    public static ValueTween<int> Of(Node? owner, Func<int> get, Action<int> set, int to, double seconds) =>
        Play(new ValueTween<int>(get, set, to, seconds, (a, b, t) => (int)Math.Round(a + ((double)b - a) * t)), owner);

    public static ValueTween<long> Of(Node? owner, Func<long> get, Action<long> set, long to, double seconds) =>
        Play(new ValueTween<long>(get, set, to, seconds, (a, b, t) => (long)Math.Round(a + ((double)b - a) * t)), owner);

    public static ValueTween<Vector2> Of(Node? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, double seconds) =>
        Play(new ValueTween<Vector2>(get, set, to, seconds, (a, b, t) => a + (b - a) * t), owner);

    public static ValueTween<Colour> Of(Node? owner, Func<Colour> get, Action<Colour> set, Colour to, double seconds) =>
        Play(new ValueTween<Colour>(get, set, to, seconds, Colour.Mix), owner);

    private static float Mix(float from, float to, float share) => from + (to - from) * share;

    private static T Play<T>(T tween, Node? owner) where T : Tween
    {
        if (owner != null)
            tween.On(owner);
        GameLoop.Current.Tweens.Add(tween);
        return tween;
    }
}
