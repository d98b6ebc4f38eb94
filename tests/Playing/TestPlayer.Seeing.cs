using System.Numerics;
using System.Text.RegularExpressions;
using Engine;

namespace Playing;

// Finding things by name, and what the player reads.
public sealed partial class TestPlayer
{
    /// <summary>A text is somewhere on the screen, in whatever letters, alone or within a longer one.</summary>
    public void Sees(string text, double atMost = Patience) =>
        Until(() => Texts().Any(t => t.Contains(text, StringComparison.OrdinalIgnoreCase)), atMost, () => $"'{text}' is not seen, but {List(Texts())}.");

    public void SeesNoMore(string text, double atMost = Patience) =>
        Until(() => !Texts().Any(t => t.Contains(text, StringComparison.OrdinalIgnoreCase)), atMost, () => $"'{text}' is still seen.");

    /// <summary>Everything that can be read on the screen now.</summary>
    public IReadOnlyList<string> Texts() => [.. Labels().Select(Letters)];

    /// <inheritdoc cref="Texts"/>
    public IEnumerable<Label> Labels() => All<Label>().Where(l => l is { IsOn: true, Shown: true, Text.Length: > 0 } && IsVisible(l.Node));

    /// <summary>Paths of everything that a tap would press now.</summary>
    public IReadOnlyList<string> Controls() => [.. Buttons().Select(b => b.Node.Path)];

    /// <inheritdoc cref="Controls"/>
    public IEnumerable<Button> Buttons() =>
        All<Button>().Where(b => b.IsOn && IsVisible(b.Node) && Game.Run(() => b.IsUsable && Game.Input.CanReach(b.Node)));

    /// <summary>Seen or not.</summary>
    public IEnumerable<T> All<T>() where T : Component => Game.Stage.Roots.SelectMany(root => root.Below<T>());

    /// <summary>The middle of a thing, in pixels from the top left.</summary>
    public Vector2 PixelOf(Node node) => Game.View.ToPixel(node.ToWorld(node.Rect.Middle));

    /// <summary>The text of a label, or of the first one below a node.</summary>
    public string Reads(string path)
    {
        var node = Visible(path);
        return node.Below<Label>().FirstOrDefault(l => l.IsOn && l.Shown) is { } label ? Letters(label) : throw Failure($"'{path}' has no text.");
    }

    /// <summary>Whether a thing is on the screen at this very moment.</summary>
    public bool IsSeen(string path) => Candidates(path).Any(IsVisible);

    /// <summary>Waits until a thing is on the screen.</summary>
    public Node Visible(string path)
    {
        Until(() => IsSeen(path), Patience, () => Candidates(path).FirstOrDefault() is { } hidden
            ? $"'{path}' is not seen: {WhyHidden(hidden)}."
            : $"There is no '{path}' in {List(Game.Scenes.Loaded)}.");
        return Only(path, [.. Candidates(path).Where(IsVisible)]);
    }

    /// <summary>Looks for a place at which a tap reaches the control.</summary>
    /// <returns>What stands in the way; empty if nothing does.</returns>
    private string Reach(string path, out Node? control, out Vector2 point)
    {
        (control, point) = (null, default);
        var all = Candidates(path).ToArray();
        if (all.Length == 0)
            return $"there is none, but {List(Controls())}";
        var visible = all.Where(IsVisible).ToArray();
        if (visible.Length == 0)
            return WhyHidden(all[0]);
        control = Only(path, visible.Where(n => n.Get<IClick>() != null).ToArray() is { Length: > 0 } controls ? controls : visible);
        if (control.Above<Button>() is { } button && !Game.Run(() => button.IsUsable))
            return "it is switched off";
        Node? above = null;
        var rect = control.Rect;
        foreach (var share in new Vector2[] { new(0.5f), new(0.5f, 0.2f), new(0.5f, 0.8f), new(0.2f, 0.5f), new(0.8f, 0.5f) })
        {
            point = control.ToWorld(rect.Min + rect.Size * share);
            var hit = Game.Input.HitTest(point);
            for (var at = hit; at != null; at = at.Parent)
                if (at == control)
                    return "";
            above ??= hit;
        }
        return above == null ? "nothing there takes taps" : $"'{above.Path}' lies above it";
    }

    private Node Only(string path, Node[] nodes) =>
        // A control and a part of it may share a name; the outer one is meant.
        nodes.Where(n => !nodes.Any(other => other != n && IsBelow(n, other))).ToArray() is [var one] ? one
            : throw Failure($"'{path}' can mean {List(nodes.Select(n => n.Path))}. Say more of the path.");

    private IEnumerable<Node> Candidates(string path)
    {
        var names = path.Split('/').AsEnumerable();
        IEnumerable<Node> found = Game.Stage.Roots;
        if (Game.Scenes.Root(names.First()) is { } scene)
            (found, names) = ([scene], names.Skip(1));
        foreach (var name in names)
        {
            var (plain, number) = Index().Match(name) is { Success: true } match ? (match.Groups[1].Value, int.Parse(match.Groups[2].Value)) : (name, -1);
            var named = found.SelectMany(n => Below(n, plain)).Distinct().ToArray();
            found = number < 0 ? named : named.Where(IsVisible).Skip(number).Take(1);
        }
        return found;
    }

    private static IEnumerable<Node> Below(Node node, string name) =>
        node.Children.SelectMany(child => child.Name == name ? Below(child, name).Prepend(child) : Below(child, name));

    private bool IsVisible(Node node) => WhyHidden(node) == "";

    /// <summary>Why the player can't see a node; empty if he can.</summary>
    private string WhyHidden(Node node)
    {
        var canvas = node.Above<Canvas>();
        for (var at = node; at != null; at = at.Parent)
        {
            if (!at.Active)
                return $"'{at.Path}' is not active";
            if (at.Group is { Enabled: true, Alpha: < 0.01f })
                return $"'{at.Path}' is faded out";
            if (at.Scale.X == 0 || at.Scale.Y == 0)
                return $"'{at.Path}' has no size";
            if (at != node && at.Get<Clip>() is { IsOn: true } clip && !clip.Rect.Meets(node.BoundsIn(at, false)))
                return $"it lies outside '{at.Path}'";
        }
        if (canvas is not { IsOn: true, Shown: true })
            return canvas == null ? "it stands on no canvas" : $"the canvas '{canvas.Node.Path}' is hidden";
        var half = Game.View.Size / 2;
        return new Rect(-half, half).Meets(node.Rect.Transform(node.Matrix)) ? "" : "it lies outside the window";
    }

    private static bool IsBelow(Node node, Node other)
    {
        for (var at = node.Parent; at != null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Where a line may break is nothing to read.</summary>
    private static string Letters(Label label) => label.Letters.ReplaceLineEndings(" ").Replace('\u00a0', ' ');

    [GeneratedRegex(@"^(.+)\[(\d+)\]$")]
    private static partial Regex Index();
}
