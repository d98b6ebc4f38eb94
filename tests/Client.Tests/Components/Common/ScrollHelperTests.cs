namespace Client.Tests.Components.Common;

public sealed class ScrollHelperTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Node _window;
    private readonly ScrollView _scroll;

    public ScrollHelperTests()
    {
        _window = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page.Child("Window").Centre(600, 400));
        _scroll = _client.Game.Run(() => _window.Scroll(horizontal: true));
        _scroll.Content.SizeDelta = new Vector2(3000, 0);
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_carousel_comes_to_rest_on_the_page_to_which_it_was_thrown()
    {
        var pages = new List<int>();
        var (leaper, catcher) = _client.Game.Run(() => (_window.Add(new ScrollLeaperComponent(_scroll, _window)), _window.Add(new IndexCatcher(_scroll, _window))));
        catcher.OnIndexChange += leaper.SetCurrentIndex;
        leaper.OnIndexChange += pages.Add;

        Drags(-150, frames: 4);
        _client.Passes(3);
        Assert.Equal(-600 * catcher.CurrentIndex, _scroll.Content.Anchored.X);
        Assert.Equal([catcher.CurrentIndex], pages);
        Assert.True(catcher.CurrentIndex > 0);

        _client.Run(leaper.ScrollToPrevious);
        _client.Passes(0.5);
        Assert.Equal(pages[0] - 1, pages[1]);
        _client.Run(() => leaper.SetInstantPosition(0));
        Assert.Equal((0, 0), (_scroll.Content.Anchored.X, pages[2]));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.01f)]
    [InlineData(-400)]
    public void A_carousel_comes_to_rest_however_slowly_it_moves_when_it_is_let_go(float speed)
    {
        var (leaper, hand) = _client.Game.Run(() => (_window.Add(new ScrollLeaperComponent(_scroll, _window) { VelocityThreshold = 1500 }), (IDrag)_scroll));
        _client.Run(() => hand.DragBegan(default));
        _client.Run(() => hand.Dragged(new Pointer(default, new Vector2(-250, 0))));
        // Somebody presses an arrow's key meanwhile.
        _client.Run(() => leaper.ScrollTo(1));
        _client.Passes(0.5);
        _client.Run(() => hand.Dragged(new Pointer(default, new Vector2(150, 0))));
        _client.Frame();
        _client.Run(() => _scroll.Velocity = new Vector2(speed, 0));
        _client.Run(() => hand.DragEnded(default));
        _client.Passes(1);
        Assert.Equal(0, _scroll.Content.Anchored.X % 600);
    }

    [Theory]
    [InlineData(0.4f, 0.5f, 2)]
    [InlineData(0.6f, 0.5f, 2)]
    [InlineData(0.4f, 0.6f, 3)]
    [InlineData(0.7f, 0.6f, 2)]
    [InlineData(0.5f, -0.3f, 0)]
    [InlineData(0.5f, 1.4f, 4)]
    public void The_present_page_is_looked_for_in_the_direction_of_the_movement(float before, float now, int page)
    {
        var catcher = new IndexCatcher(_scroll, _window);
        var told = -1;
        catcher.OnIndexChange += index => told = index;

        catcher.OnScrollValueChange(new Vector2(before, 0));
        catcher.OnScrollValueChange(new Vector2(now, 0));

        Assert.Equal(page, told);
    }

    [Fact]
    public void Dots_show_the_page_where_there_is_more_than_one()
    {
        var dots = _client.Game.Run(() => _window.Child("Dots").Centre(400, 30).Add<DotIndexingView>());
        var active = dots.Node.Find("ActiveDot")!;
        _client.Run(() => dots.SetCount(1));
        Assert.False(active.Active);

        _client.Run(() => dots.SetCount(3));
        _client.Run(() => dots.SetAtPosition(0));
        _client.Run(() => dots.MoveToPosition(3));
        _client.Passes(0.3);
        Assert.Equal(dots.Node.Children.Where(dot => dot != active).Min(dot => dot.Anchored.X), active.Anchored.X);
        _client.Run(() => dots.MoveToPosition(1));
        _client.Passes(0.3);
        Assert.Equal(0, active.Anchored.X);
        Assert.Equal(3, dots.Node.Children.Count(dot => dot != active && dot.Active));
    }

    [Fact]
    public void Items_are_centred_by_the_room_at_their_sides()
    {
        var row = _client.Game.Run(() => _scroll.Content.Add(new Line()));
        var item = _window.Child("Item").Centre(401, 100);
        var centre = _client.Game.Run(() => _window.Add(new ContentCentererComponent(_window, _scroll.Content, row) { OnStart = false }));

        Assert.Equal(99, _client.Game.Run(() => new PaddingSetterComponent(row, _window, item).RecalculatePadding()));
        Assert.Equal((99, 99), (row.Padding.Left, row.Padding.Right));
        Assert.Equal(0, _client.Game.Run(centre.CenterContent));
        _scroll.Content.SizeDelta = new Vector2(300, 0);
        Assert.Equal(150, _client.Game.Run(centre.CenterContent));
    }

    [Fact]
    public void A_touch_or_another_scroll_completes_the_one_before()
    {
        var completed = 0;
        var scroll = _client.Game.Run(() => _window.Add(new ScrollToComponent(_scroll.Content) { Horizontal = true }));
        scroll.OnScrollComplete += () => completed++;

        _client.Run(() => scroll.ScrollToWithAutoSpeed(new Vector2(-300, 77), 0.2f, 100));
        _client.Passes(0.55);
        Assert.Equal(0, completed);
        _client.Passes(0.1);
        Assert.Equal((1, new Vector2(-300, 0)), (completed, _scroll.Content.Anchored));

        _client.Run(() => scroll.ScrollTo(new Vector2(-900, 0)));
        _client.Passes(0.2);
        _client.Run(() => scroll.ScrollTo(Vector2.Zero));
        Assert.Equal(2, completed);
        _client.Run(() => ((IPress)scroll).Pressed(default));
        _client.Passes(1);
        Assert.Equal(3, completed);
        Assert.InRange(_scroll.Content.Anchored.X, -899, -1);
    }

    [Fact]
    public void Something_that_bounces_always_returns_to_its_rest()
    {
        var node = _window.Child("Gift").Centre(100, 100, 20, 30);
        var bounce = _client.Game.Run(() => node.Add(new BounceRectComponent { InitOnStart = true }));
        var highest = 0f;
        for (var i = 0; i < 120; i++)
        {
            _client.Frame();
            highest = Math.Max(highest, node.Anchored.Y);
        }
        Assert.InRange(highest, 38, 40);

        _client.Passes(0.3);
        _client.Run(bounce.StopAnimation);
        Assert.Equal((new Vector2(20, 30), new Vector2(100, 100)), (node.Anchored, node.SizeDelta));
    }

    [Fact]
    public void The_item_nearest_to_the_middle_is_known_and_largest()
    {
        var effect = new DistanceEffectComponent(_window) { ScaleCurve = new Ease(t => 1 - t / 2) };
        var items = Enumerable.Range(0, 3).Select(i => _client.Game.Run(() =>
        {
            var node = _scroll.Content.Child("Item").Fasten(Anchors.Left, 300 + 500 * i, 0, 400, 300);
            return node.Add(new DistanceEffectItemView(node.Add<Group>()));
        })).ToArray();
        foreach (var item in items)
            effect.AddAndApplyEffect(item);
        var reporter = new CurrentScrollItemReporter(_scroll.Content, _window);
        Assert.Equal([1, 0.5f, 0.5f], items.Select(item => item.Node.Scale.X));

        _scroll.Content.Anchored = new Vector2(-500, 0);
        effect.UpdateModifiers(default);
        reporter.UpdateIndex();
        Assert.Equal(1, reporter.CurrentIndex);
        Assert.Equal([0.5f, 1, 0.5f], items.Select(item => item.Node.Scale.X));
    }

    [Fact]
    public void Stacked_rows_out_of_sight_are_turned_off()
    {
        var window = _client.Game.Run(() => _window.Child("Tower").Centre(400, 100));
        var scroll = _client.Game.Run(() => window.Scroll());
        var stack = _client.Game.Run(() => scroll.Content.Add(new VerticalGroupOnDemandComposerComponent { Padding = new Vector2(10, 30) }));
        Node[] rows = [.. new[] { 100, 200, 50 }.Select(height => scroll.Content.Child("Row").Centre(100, height))];
        _client.Run(() => Array.ForEach(rows[..2], stack.AddChild));
        Assert.Equal((-10, -130, 360), (rows[0].Anchored.Y, rows[1].Anchored.Y, scroll.Content.Size.Y));

        var occluder = _client.Game.Run(() => window.Add(new VerticalOcclusionScrollContentRect(scroll.Content, window, stack)));
        _client.Frame();
        foreach (var (place, first, second) in new[] { (0, true, false), (30, true, true), (110, true, true), (111, false, true) })
        {
            occluder.SetLocalPositionStrict(place);
            occluder.OnValueChange(default);
            Assert.Equal((place, first, second), (place, rows[0].Active, rows[1].Active));
        }

        _client.Run(() => stack.AddChildAt(1, rows[2]));
        Assert.Equal((-130, -200), (rows[2].Anchored.Y, rows[1].Anchored.Y));
        _client.Run(() => stack.RemoveChild(rows[0]));
        Assert.Equal((-10, 30 + 80 + 200), (rows[2].Anchored.Y, scroll.Content.Size.Y));
    }

    [Fact]
    public void Children_beyond_the_window_fade()
    {
        Node[] children = [.. new[] { 100, 599, 600, 900 }.Select(x => _scroll.Content.Child("Item").Fasten(Anchors.Left, x + 50, 0, 100, 100))];
        foreach (var child in children[..3])
            _client.Run(() => child.Add<Group>());
        _client.Run(() => _window.Add(new ScrollRectOffscreenAlpha(_scroll)));
        Assert.Equal([1, 1, 0], children[..3].Select(child => child.Group!.Alpha));

        _scroll.Content.Anchored = new Vector2(-200, 0);
        _client.Frame();
        Assert.Equal([0, 1, 1], children[..3].Select(child => child.Group!.Alpha));
        Assert.Null(children[3].Group);
    }

    private void Drags(float step, int frames)
    {
        var input = _client.Game.Input;
        var at = _client.Game.View.ToPixel(_window.World);
        input.PointerDown(at);
        for (var i = 1; i <= frames; i++)
        {
            input.PointerMove(at + new Vector2(i * step * _client.Game.View.Scale, 0));
            _client.Frame();
        }
        input.PointerUp(at + new Vector2(frames * step * _client.Game.View.Scale, 0));
    }
}
