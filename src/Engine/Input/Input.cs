namespace Engine;

public enum Key
{
    None, Escape, Enter, Space, Tab, ShiftTab, Backspace, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>A pointer event in canvas units, measured from the middle of the window.</summary>
public readonly record struct Pointer(Vector2 World, Vector2 Moved)
{
    public Vector2 In(Node node) => node.FromWorld(World);
}

/// <summary>Presses on this control, or on something below it that doesn't take them.</summary>
public interface IPress
{
    void Pressed(Pointer pointer);

    /// <summary>Let go, or taken over by a drag.</summary>
    void Released(Pointer pointer);
}

public interface IClick
{
    void Clicked(Pointer pointer);

    /// <summary>
    /// Quick clicks all count. Elsewhere two within a quarter second count once, also when the first has brought another
    /// control to that place.
    /// </summary>
    bool Repeats { get; }
}

public interface IDrag
{
    void DragBegan(Pointer pointer);
    void Dragged(Pointer pointer);
    void DragEnded(Pointer pointer);
}

public interface IWheel
{
    /// <param name="notches">Positive y is away from the hand: towards the top.</param>
    void Turned(Vector2 notches);
}

public interface IHover
{
    void Entered();
    void Left();
}

/// <summary>Hears keys while it is on; answers whether it used the key.</summary>
public interface IKeys
{
    bool KeyDown(Key key);
}

/// <summary>Mouse, touch and wheel as one pointer, and the keys. The window feeds it; the frame hands the events out.</summary>
public sealed class Input(Stage stage, View view, Clock clock, Log log)
{
    /// <summary>A pointer that has moved farther than this, in canvas units, drags.</summary>
    public const float DragStart = 12;

    /// <summary>Two clicks within it are one.</summary>
    public const double DoubleClick = 0.25;

    /// <summary>Many click twice, and not all do it fast. Nobody has looked yet at what the first click has brought.</summary>
    public const double SlowDoubleClick = 0.6;

    /// <summary>A slow double click ends no farther from where it began. No finger comes down at quite the same place again, and few hands hold a mouse still.</summary>
    public const float DoubleClickReach = 60;

    private const float RowHeight = 40;
    private const double Patience = 30;

    private readonly Queue<Action> _events = new();
    private readonly Dictionary<Node, (double When, Vector2 Where)> _clicked = [];
    private readonly List<Node> _chosen = [];
    private readonly Subject<Unit> _back = new();
    private readonly Subject<Key> _keys = new();
    private readonly Subject<Key> _shortcuts = new();
    private Node? _pressed;
    private Node? _hovered;
    private IDrag? _dragged;
    private Vector2 _pressedAt;
    private Vector2 _last;
    private (double When, Vector2 Where) _lastClick;
    private (double When, Key Key) _lastKey;
    private bool _isDown;
    private double _touched;

    /// <summary>The control pressed last; none after a press beside any.</summary>
    public Node? Selected { get; set; }

    /// <summary>The control that Enter or Space would press, chosen with Tab; none while the mouse is in use.</summary>
    public Node? Focused { get; private set; }

    /// <summary>Escape, once per press, unless it is the shortcut of a button.</summary>
    public Observable<Unit> Back => _back;

    /// <summary>Keys that no control has used.</summary>
    public Observable<Key> Keys => _keys;

    /// <summary>Keys that have just taken the place of a click.</summary>
    public Observable<Key> Shortcuts => _shortcuts;

    /// <summary>Where the pointer is now, in canvas units.</summary>
    public Vector2 Position => _last;

    public bool IsDown => _isDown;

    /// <summary>Nobody has touched anything for half a minute: what only passes the time may rest, so that the machine stays cool.</summary>
    public bool IsLeftAlone => clock.Now - _touched > Patience;

    public void PointerDown(Vector2 pixel) => _events.Enqueue(() => Down(view.ToWorld(pixel)));
    public void PointerMove(Vector2 pixel) => _events.Enqueue(() => Move(view.ToWorld(pixel)));
    public void PointerUp(Vector2 pixel) => _events.Enqueue(() => Up(view.ToWorld(pixel)));
    public void Wheel(Vector2 pixel, Vector2 notches) => _events.Enqueue(() => Turn(view.ToWorld(pixel), notches));
    public void KeyDown(Key key) => _events.Enqueue(() => Press(key));

    /// <summary>The pointer has left the window: nothing is under it.</summary>
    public void PointerGone() => _events.Enqueue(() => Hover(null));

    internal bool HasEvents => _events.Count > 0;

    internal void Run()
    {
        if (HasEvents)
            _touched = clock.Now;
        while (_events.TryDequeue(out var next))
            log.Guard("input", next);
    }

    /// <summary>The topmost node at this place that stops presses.</summary>
    public Node? HitTest(Vector2 world)
    {
        var canvases = stage.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i] is { IsOn: true, Shown: true } canvas && TakesInput(canvas.Node.Parent)
                && HitTest(canvas.Node, canvas.Node.Parent?.FromWorld(world) ?? world) is { } hit)
                return hit;
        return null;
    }

    private static bool TakesInput(Node? node)
    {
        for (var at = node; at != null; at = at.Parent)
            if (at.Group is { Enabled: true, TakesInput: false })
                return false;
        return true;
    }

    /// <summary>Whether a press in the middle of this control would reach it.</summary>
    public bool CanReach(Node control)
    {
        var (middle, half) = (MiddleOf(control), view.Size / 2);
        if (!new Rect(-half, half).Contains(middle))
            return false;
        for (var at = HitTest(middle); at != null; at = at.Parent)
            if (at == control)
                return true;
        return false;
    }

    private static Vector2 MiddleOf(Node control) => control.ToWorld(control.Rect.Middle);

    private static Node? HitTest(Node node, Vector2 inParent)
    {
        if (!node.Active || node.Group is { Enabled: true, TakesInput: false } || !Matrix3x2.Invert(node.LocalMatrix, out var back))
            return null;
        var point = Vector2.Transform(inParent, back);
        if (node.Clip is { Enabled: true } clip && !clip.Rect.Contains(point))
            return null;
        for (var i = node.Children.Count - 1; i >= 0; i--)
            if (HitTest(node.Children[i], point) is { } hit)
                return hit;
        return node.Hit && node.Rect.Contains(point) ? node : null;
    }

    private void Down(Vector2 world)
    {
        if (_isDown)
            return;
        _isDown = true;
        Focused = null;
        _chosen.Clear();
        _pressedAt = _last = world;
        _pressed = HitTest(world);
        Selected = Above<IClick>(_pressed) is Component control ? control.Node : null;
        Above<IPress>(_pressed)?.Pressed(new Pointer(world, Vector2.Zero));
    }

    private void Move(Vector2 world)
    {
        var pointer = new Pointer(world, world - _last);
        _last = world;
        if (!_isDown)
        {
            Hover(HitTest(world));
            return;
        }
        if (_dragged == null && Vector2.Distance(world, _pressedAt) > DragStart && Above<IDrag>(_pressed) is { } drag)
        {
            Above<IPress>(_pressed)?.Released(pointer);
            _dragged = drag;
            drag.DragBegan(new Pointer(_pressedAt, Vector2.Zero));
            pointer = new Pointer(world, world - _pressedAt);
        }
        _dragged?.Dragged(pointer);
    }

    private void Up(Vector2 world)
    {
        if (!_isDown)
            return;
        _isDown = false;
        var pointer = new Pointer(world, world - _last);
        _last = world;
        var (pressed, dragged) = (_pressed, _dragged);
        (_pressed, _dragged) = (null, null);
        if (dragged != null)
        {
            dragged.DragEnded(pointer);
            return;
        }
        Above<IPress>(pressed)?.Released(pointer);
        if (Above<IClick>(pressed) is { } click && click == Above<IClick>(HitTest(world)))
            Click(click, pointer, clock.Now - _lastClick.When < SlowDoubleClick && Vector2.Distance(_lastClick.Where, world) < DoubleClickReach);
        Hover(HitTest(world));
    }

    /// <param name="goesOn">It follows closely on another one there, or on the same key.</param>
    private void Click(IClick click, Pointer pointer, bool goesOn)
    {
        if (goesOn && click is Button { IsCostly: true })
            return;
        var node = ((Component)click).Node;
        // What was clicked earlier matters no more, and would keep screens in memory that are long gone.
        foreach (var (other, last) in _clicked)
            if (clock.Now - last.When >= DoubleClick)
                _clicked.Remove(other);
        if (!click.Repeats && (_clicked.ContainsKey(node) || _clicked.Values.Any(last => Vector2.Distance(last.Where, pointer.World) < DragStart)))
            return;
        _clicked[node] = _lastClick = (clock.Now, pointer.World);
        click.Clicked(pointer);
    }

    private void Turn(Vector2 world, Vector2 notches)
    {
        _last = world;
        Above<IWheel>(HitTest(world))?.Turned(notches);
    }

    private void Hover(Node? node)
    {
        var now = Above<IHover>(node) as Component;
        if (now?.Node == _hovered)
            return;
        _hovered?.Get<IHover>()?.Left();
        _hovered = now?.Node;
        _hovered?.Get<IHover>()?.Entered();
    }

    private void Press(Key key)
    {
        // Whoever leafs by a key presses it once more than there are cards, and doesn't mean "Play".
        var goesOn = key == _lastKey.Key && clock.Now - _lastKey.When < SlowDoubleClick;
        _lastKey = (clock.Now, key);
        if (key is Key.Tab or Key.ShiftTab)
        {
            Focus(key == Key.Tab ? 1 : -1);
            return;
        }
        if (key is Key.Enter or Key.Space && Focused?.Get<IClick>() is { } focused && CanReach(Focused))
        {
            Click(focused, new Pointer(Focused.World, Vector2.Zero), goesOn);
            return;
        }
        if (Button.WithShortcut(stage, key, CanReach) is { } button)
        {
            Click(button, new Pointer(button.Node.World, Vector2.Zero), goesOn);
            _shortcuts.OnNext(key);
            return;
        }
        if (key == Key.Escape)
        {
            _back.OnNext(Unit.Default);
            return;
        }
        for (var i = stage.Canvases.Count - 1; i >= 0; i--)
            if (stage.Canvases[i] is { IsOn: true, Shown: true } canvas)
                foreach (var listener in canvas.Node.Below<IKeys>())
                    if (((Component)listener).IsOn && listener.KeyDown(key))
                        return;
        if (ListFor(key) is IWheel list)
            list.Turned(new Vector2(0, Notches(key)));
        else
            _keys.OnNext(key);
    }

    private static float Notches(Key key) => key switch
    {
        Key.Up or Key.Left => 2,
        Key.Down or Key.Right => -2,
        Key.PageUp => 8,
        Key.PageDown => -8,
        Key.Home => 10000,
        Key.End => -10000,
        _ => 0,
    };

    /// <summary>The topmost list that these keys turn, as a wheel over it would.</summary>
    private ScrollView? ListFor(Key key) => Notches(key) == 0 ? null : stage.Canvases.Reverse().Where(c => c is { IsOn: true, Shown: true })
        .SelectMany(c => c.Node.Below<ScrollView>())
        .FirstOrDefault(list => list.IsOn && (key is Key.Left or Key.Right ? list.Horizontal && list.TakesArrows : list.Vertical) && CanReach(list.Viewport));

    /// <summary>
    /// The next control that a click would reach, or the one before, in reading order. Where the chosen one is gone, with a
    /// popup or because a list has moved on, the last one that is still there is chosen again.
    /// </summary>
    private void Focus(int step)
    {
        var controls = InReadingOrder(stage.Canvases.Where(c => c is { IsOn: true, Shown: true })
            .SelectMany(c => c.Node.Below<Button>())
            .Where(b => b.IsOn && b.IsUsable && CanReach(b.Node))
            .Select(b => b.Node));
        _chosen.RemoveAll(node => node.IsDestroyed);
        var last = _chosen.FindLast(controls.Contains);
        var from = last == null && step < 0 ? 0 : controls.IndexOf(last!);
        Focused = controls.Count == 0 ? null : last != null && last != Focused ? last : controls[(from + step + controls.Count) % controls.Count];
        if (Focused != null)
        {
            _chosen.Remove(Focused);
            _chosen.Add(Focused);
        }
        stage.Changed();
    }

    /// <summary>Row by row, and each from the left. What stands a little lower than the first of a row belongs to it.</summary>
    private static List<Node> InReadingOrder(IEnumerable<Node> controls)
    {
        var row = float.PositiveInfinity;
        return [.. controls.Select(node => (Node: node, Middle: MiddleOf(node)))
            .OrderByDescending(c => c.Middle.Y)
            .Select(c => (c.Node, Row: row = row - c.Middle.Y < RowHeight ? row : c.Middle.Y, c.Middle.X))
            .OrderByDescending(c => c.Row).ThenBy(c => c.X).Select(c => c.Node)];
    }

    /// <summary>The nearest component that handles this kind of event; those switched off let it pass upwards.</summary>
    private static T? Above<T>(Node? node) where T : class
    {
        for (var at = node; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is T found && component.IsOn)
                    return found;
        return null;
    }
}
