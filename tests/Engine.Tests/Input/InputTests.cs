using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];
    private readonly Canvas _canvas;

    public InputTests() => _canvas = _loop.Run(() => _loop.Root.Canvas(0));

    public void Dispose() => _loop.Dispose();

    private Input Input => _loop.Game.Input;

    private Button Button(string name, float x, float y, float width = 200, float height = 100, Node? parent = null) => _loop.Run(() =>
    {
        var button = (parent ?? _canvas.Page).Child(name).Centre(width, height, x, y).Add(new Button());
        button.Clicked += () => _heard.Add(name);
        return button;
    });

    private Vector2 At(float x, float y) => _loop.Game.View.ToPixel(new Vector2(x, y));

    private string[] Tap(float x, float y)
    {
        Input.PointerDown(At(x, y));
        Input.PointerUp(At(x, y));
        _loop.Frame();
        var heard = _heard.ToArray();
        _heard.Clear();
        _loop.Passes(0.3);
        return heard;
    }

    [Fact]
    public void The_topmost_node_that_stops_presses_gets_the_tap()
    {
        var below = Button("below", 0, 0);
        Assert.Equal(["below"], Tap(0, 0));
        var above = Button("above", 50, 0);
        Assert.Equal(["above"], Tap(60, 0));
        Assert.Equal(["below"], Tap(-80, 0));

        _loop.Run(() => above.Interactable = false);
        Assert.Empty(Tap(60, 0));
        _loop.Run(() => above.Enabled = false);
        Assert.Empty(Tap(60, 0));
        _loop.Run(() => above.Node.Active = false);
        Assert.Equal(["below"], Tap(60, 0));

        var popup = _loop.Run(() => _loop.Root.Canvas(0, "Popup"));
        _loop.Run(() => popup.Full.Child("Tint").Fill().Hit = true);
        Assert.Empty(Tap(0, 0));
        Assert.False(Input.CanReach(below.Node));
        _loop.Run(() => _canvas.Layer = 1);
        Assert.Equal(["below"], Tap(0, 0));
        _loop.Run(() => (_canvas.Layer, _canvas.Shown) = (0, false));
        _loop.Run(() => _canvas.Shown = true);
        Assert.Equal(["below"], Tap(0, 0));
    }

    [Fact]
    public void Groups_let_taps_through_swallow_them_or_only_look_invisible()
    {
        Button("below", 0, 0);
        var holder = _loop.Run(() => _canvas.Page.Child("Holder").Fill());
        var group = _loop.Run(() => holder.Add(new Group()));
        Button("above", 0, 0, parent: holder);
        _loop.Run(() => group.Alpha = 0);
        Assert.Equal(["above"], Tap(0, 0));
        _loop.Run(() => group.Interactable = false);
        Assert.Empty(Tap(0, 0));
        _loop.Run(() => group.TakesInput = false);
        Assert.Equal(["below"], Tap(0, 0));

        // A group above the canvas counts for it as well.
        _loop.Run(() => _loop.Root.Add(new Group { TakesInput = false }));
        Assert.Empty(Tap(0, 0));
    }

    [Fact]
    public void Nothing_is_hit_outside_a_clip_and_turned_things_are_hit_where_they_are_seen()
    {
        var window = _loop.Run(() => _canvas.Page.Child("Window").Centre(100, 100));
        _loop.Run(() => window.Add(new Clip()));
        Button("wide", 0, 0, 400, 60, window);
        Assert.Empty(Tap(120, 0));
        Assert.Equal(["wide"], Tap(40, 0));
        _loop.Run(() => window.Angle = 90);
        Assert.Empty(Tap(40, 0));
        Assert.Equal(["wide"], Tap(0, 40));
    }

    [Fact]
    public void A_click_is_press_and_release_on_the_same_control()
    {
        var one = Button("one", -200, 0);
        Button("other", 200, 0);
        Input.PointerDown(At(-200, 0));
        _loop.Frame();
        Assert.Equal(ButtonLook.Pressed, one.Look.Value);
        Assert.Same(one.Node, Input.Selected);
        // A second finger is ignored.
        Input.PointerDown(At(200, 0));
        Input.PointerMove(At(200, 0));
        Input.PointerUp(At(200, 0));
        _loop.Frame();
        Assert.Empty(_heard);
        Assert.Equal(ButtonLook.Normal, one.Look.Value);
        Tap(0, 500);
        Assert.Null(Input.Selected);
    }

    [Fact]
    public void Two_quick_clicks_count_once_unless_the_control_repeats()
    {
        var button = Button("button", 0, 0);
        for (var i = 0; i < 2; i++)
        {
            foreach (var _ in new int[3])
            {
                Input.PointerDown(At(0, 0));
                Input.PointerUp(At(0, 0));
                _loop.Frame(2);
            }
            _heard.Add("-");
            _loop.Passes(0.3);
            button.Repeats = true;
        }
        Assert.Equal(["button", "-", "button", "button", "button", "-"], _heard);
    }

    [Fact]
    public void A_double_click_on_a_popup_s_button_does_not_press_what_lies_behind()
    {
        Button("behind", 0, 0);
        var popup = Button("popup", 0, 0);
        popup.Clicked += () => popup.Node.Active = false;
        foreach (var _ in new int[2])
        {
            Input.PointerDown(At(0, 0));
            Input.PointerUp(At(0, 0));
            _loop.Frame(6);
        }
        Assert.Equal(["popup"], _heard);
        _loop.Passes(0.3);
        Assert.Equal(["popup", "behind"], Tap(0, 0));
    }

    /// <summary>It has come where another one was clicked.</summary>
    [Theory]
    [InlineData(0.5, 0, false)]
    [InlineData(0.7, 0, true)]
    [InlineData(0.3, 40, false)]
    [InlineData(0.3, 80, true)]
    public void What_costs_something_is_pressed_after_a_pause_or_once_the_pointer_has_moved(double pause, float right, bool isPressed)
    {
        var first = Button("first", 0, 0);
        first.Clicked += () => first.Node.Active = false;
        Button("costly", 0, 0).IsCostly = true;
        first.Node.Index = 1;
        foreach (var x in new[] { 0, right })
        {
            Input.PointerDown(At(x, 0));
            Input.PointerUp(At(x, 0));
            _loop.Passes(pause);
        }
        Assert.Equal(isPressed ? ["first", "costly"] : ["first"], _heard);
    }

    [Fact]
    public void A_clicked_button_that_is_gone_stays_in_no_ones_memory()
    {
        var gone = ClicksAndDestroys();
        Button("next", 0, 300);
        Tap(0, 300);
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ClicksAndDestroys()
    {
        var button = Button("button", 0, 0);
        Assert.Equal(["button"], Tap(0, 0));
        _loop.Run(button.Node.Destroy);
        return new WeakReference(button.Node);
    }

    [Fact]
    public void A_button_in_a_list_clicks_and_the_list_drags()
    {
        var (list, content) = List();
        var row = Button("row", 0, 0, parent: content);
        _loop.Run(() => row.Node.Fasten(Anchors.Top, 0, -200, 200, 100));
        _loop.Frame();
        Assert.Equal(["row"], Tap(0, 300));

        Input.PointerDown(At(0, 300));
        Input.PointerMove(At(0, 310));
        _loop.Frame();
        Assert.Equal(ButtonLook.Pressed, row.Look.Value);
        Input.PointerMove(At(0, 350));
        _loop.Frame();
        Assert.NotEqual(ButtonLook.Pressed, row.Look.Value);
        Assert.Equal(50, content.Anchored.Y, 0.01f);
        Input.PointerUp(At(0, 350));
        _loop.Frame();
        Assert.Empty(_heard);
        Assert.True(list.Velocity.Y > 0);

        // Switched off, it neither drags nor keeps the row from its click.
        _loop.Run(() => list.Enabled = false);
        var at = content.Anchored;
        Input.PointerDown(At(0, 350));
        Input.PointerMove(At(0, 380));
        Input.PointerUp(At(0, 380));
        _loop.Frame();
        Assert.Equal(at, content.Anchored);
    }

    private (ScrollView List, Node Content) List() => _loop.Run(() =>
    {
        var window = _canvas.Page.Child("List").Centre(600, 1000);
        var content = window.Child("Content").Fasten(Anchors.Top, 0, 0, 600, 3000);
        content.Pivot = new Vector2(0.5f, 1);
        content.Anchored = Vector2.Zero;
        return (window.Add(new ScrollView(content)), content);
    });

    [Fact]
    public void A_list_glides_rests_at_its_ends_and_reports_each_move_once_a_frame()
    {
        var (list, content) = List();
        var moves = new List<float>();
        list.Moved += at => moves.Add(at.Y);
        _loop.Frame();
        moves.Clear();
        Assert.Equal(1, list.Normalized.Y);
        _loop.Run(() => list.Velocity = new Vector2(0, 1000));
        _loop.Passes(1);
        // The speed falls to 0.135 in a second.
        Assert.Equal(135, list.Velocity.Y, 1f);
        Assert.Equal(60, moves.Count);
        _loop.Passes(5);
        Assert.Equal(Vector2.Zero, list.Velocity);
        Assert.True(_loop.Game.IsStill);
        var count = moves.Count;
        _loop.Passes(1);
        Assert.Equal(count, moves.Count);

        _loop.Run(() => list.Normalized = new Vector2(0, 0));
        Assert.Equal(2000, content.Anchored.Y, 0.01f);
        _loop.Run(() => list.Velocity = new Vector2(0, 3000));
        _loop.Passes(3);
        Assert.Equal(2000, content.Anchored.Y, 0.01f);
        Assert.True(_loop.Game.IsStill);
    }

    [Fact]
    public void A_flick_gets_equally_far_however_long_the_frames_are()
    {
        var (list, content) = List();
        foreach (var (rate, slowFrame) in new[] { (30, 0), (60, 0), (144, 0), (60, 0.2) })
        {
            _loop.Run(() => content.Anchored = Vector2.Zero);
            _loop.Frame();
            _loop.Run(() => list.Velocity = new Vector2(0, 2000));
            _loop.Frame(slowFrame > 0 ? 1 : 0, slowFrame);
            _loop.Frame(5 * rate, 1.0 / rate);
            Assert.Equal((rate, 998f), (rate, MathF.Round(content.Anchored.Y)));
        }
    }

    [Fact]
    public void A_list_that_went_while_it_was_held_has_been_let_go_when_it_is_back()
    {
        var (list, content) = List();
        list.DragBegan += () => _heard.Add("began");
        list.DragEnded += () => _heard.Add("ended");
        Input.PointerDown(At(0, 0));
        Input.PointerMove(At(0, 100));
        _loop.Frame();
        _loop.Run(() => list.Enabled = false);
        _loop.Frame();
        _loop.Run(() => list.Enabled = true);
        _loop.Frame();
        Assert.Equal(["began", "ended"], _heard);
        Input.PointerMove(At(0, 200));
        Input.PointerUp(At(0, 200));
        _loop.Passes(1);
        Assert.Equal(["began", "ended"], _heard);
        Assert.Equal(100, content.Anchored.Y, 0.01f);
    }

    [Fact]
    public void A_list_that_springs_up_from_nothing_begins_at_its_beginning()
    {
        var (list, content) = List();
        _loop.Run(() => list.Node.Scale = Vector2.Zero);
        _loop.Frame();
        _loop.Run(() => list.Node.Scale = Vector2.One);
        _loop.Passes(1);
        Assert.Equal(Vector2.Zero, content.Anchored);
    }

    [Fact]
    public void Code_wins_over_a_list_that_moves_by_itself()
    {
        var (list, content) = List();
        var moved = 0;
        list.Moved += _ => moved++;
        _loop.Run(() => list.Velocity = new Vector2(0, 3000));
        _loop.Passes(0.1);
        _loop.Run(() => content.MoveToY(-200, 0.5));
        moved = 0;
        _loop.Passes(0.4);
        Assert.Equal(24, moved);
        Assert.Equal(Vector2.Zero, list.Velocity);
        _loop.Passes(0.1);
        Assert.Equal(-200, content.Anchored.Y);
        // It lies beyond its end now, and is pulled back once nothing moves it any more.
        _loop.Passes(2);
        Assert.Equal(0, content.Anchored.Y, 0.01f);
    }

    [Fact]
    public void The_wheel_moves_at_once_and_counts_as_a_drag_that_ends_soon()
    {
        var (list, content) = List();
        list.DragBegan += () => _heard.Add("began");
        list.DragEnded += () => _heard.Add("ended");
        Input.Wheel(At(0, 0), new Vector2(0, -1));
        Input.Wheel(At(0, 0), new Vector2(0, -1));
        _loop.Frame();
        Assert.Equal(240, content.Anchored.Y, 0.01f);
        Assert.Equal(["began"], _heard);
        _loop.Passes(0.2);
        Assert.Equal(["began", "ended"], _heard);
        Input.Wheel(At(0, 0), new Vector2(0, 50));
        _loop.Frame();
        Assert.Equal(0, content.Anchored.Y, 0.01f);
    }

    [Fact]
    public void Keys_go_back_press_and_walk_through_the_controls()
    {
        var (first, second) = (Button("first", 0, 300), Button("second", 0, 0));
        var hidden = Button("hidden", 0, -300);
        _loop.Run(() => hidden.Interactable = false);
        second.Shortcut = Key.R;
        using var back = Input.Back.Subscribe(_ => _heard.Add("back"));
        using var keys = Input.Keys.Subscribe(key => _heard.Add($"{key}"));
        foreach (var key in new[] { Key.Escape, Key.R, Key.X, Key.Tab, Key.Enter, Key.Tab, Key.Tab, Key.Space })
        {
            Input.KeyDown(key);
            _loop.Passes(0.3);
        }
        Assert.Equal(["back", "second", "X", "first", "first"], _heard);
        Assert.Same(first.Node, Input.Focused);
    }

    [Fact]
    public void Keys_turn_lists_and_the_choice_goes_on_from_where_it_was_without_what_lies_outside_the_window()
    {
        var (list, content) = List();
        _loop.Run(() => list.Node.Add<Clip>());
        // Two of one row, although one stands a little higher.
        Button("head", 0, 819);
        Button("more", 250, 821);
        var rows = Enumerable.Range(0, 10).Select(i => Button($"row {i}", 0, 1350 - i * 300, parent: content)).ToArray();
        Button("outside", 2000, 0);
        string[] Choices(params Key[] keys) => [.. keys.Select(key =>
        {
            Input.KeyDown(key);
            _loop.Passes(0.3);
            return Input.Focused!.Name;
        })];
        Assert.Equal(["head", "more", "row 0", "row 1", "row 2", "head", "row 2", "row 1"], Choices(Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.ShiftTab, Key.ShiftTab));
        Input.KeyDown(Key.End);
        _loop.Passes(0.3);
        Assert.Equal(2000, content.Anchored.Y, 0.01f);
        Assert.Equal(["head", "more", "row 7", "row 8"], Choices(Key.Tab, Key.Tab, Key.Tab, Key.Tab));
        var popup = _loop.Run(() => _loop.Root.Canvas(0, "Popup"));
        _loop.Run(() => popup.Full.Child("Tint").Fill().Hit = true);
        Button("popup", 0, 0, parent: popup.Full);
        Assert.Equal(["popup"], Choices(Key.Tab));
        _loop.Run(popup.Node.Destroy);
        Assert.Equal(["row 8", "row 9"], Choices(Key.Tab, Key.Tab));
    }
}
