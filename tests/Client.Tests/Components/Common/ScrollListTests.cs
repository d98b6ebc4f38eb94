namespace Client.Tests.Components.Common;

public sealed class ScrollListTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Node _window;
    private readonly List<string> _loaded = [];

    public ScrollListTests() => _window = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page.Child("Window").Centre(600, 430));

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Few_views_show_a_long_list_and_only_rows_that_come_in_are_filled()
    {
        var list = List(1000);
        Assert.Equal(["0:0", "1:1", "2:2", "3:3", "4:4"], Loaded());
        Assert.Equal(110_000, list.Node.Size.Y);
        Assert.All(list.Items, item => Assert.Equal((50, 550), (item.RectTransform.EdgeMin.X, item.RectTransform.EdgeMax.X)));

        Scrolls(list, 230);
        Assert.Equal(["0:5", "1:6"], Loaded());
        Assert.Equal([-550, -660, -220], list.Items.Take(3).Select(item => item.RectTransform.EdgeMax.Y));
        Scrolls(list, 90);
        Assert.Equal(["0:0", "1:1"], Loaded());
        Scrolls(list, 2200);
        Assert.Equal(["0:20", "1:21", "2:22", "3:23", "4:24"], Loaded());

        _client.Run(() => list.UpdateItemAt(21));
        _client.Run(() => list.UpdateItemAt(25));
        Assert.Equal(["1:21"], Loaded());
        Assert.Same(list.Items[1], list.GetItemAt(21));
        Assert.Null(list.GetItemAt(19));
    }

    [Fact]
    public void A_list_shorter_than_its_views_hides_the_rest()
    {
        var list = List(1000);
        _client.Run(() => list.ItemCount = 3);
        _client.Frame();
        Assert.Equal([1, 1, 1, 0, 0], list.Items.Select(item => item.RectTransform.Group!.Alpha));

        _client.Run(() => list.ItemCount = 0);
        _client.Frame();
        Assert.Equal(0, list.Node.Size.Y);
        Assert.All(list.Items, item => Assert.Equal(0, item.RectTransform.Group!.Alpha));
    }

    [Fact]
    public void A_window_that_grows_gets_more_views()
    {
        var list = List(1000);
        Loaded();
        _window.Size = new Vector2(600, 900);
        _client.Run(() => _client.Game.View.Resize(600, 1600));
        _client.Frame();

        Assert.Equal(10, list.Items.Count);
        Assert.Equal(10, Loaded().Length);
    }

    [Fact]
    public void An_item_is_brought_into_view_by_the_shorter_way()
    {
        var list = List(100);
        Assert.Equal(0, Brings(1));
        Assert.Equal(10 * 110 + 100 - 430, Brings(10));
        Assert.Equal(10 * 110 + 100 - 430, Brings(8));
        Assert.Equal(2 * 110, Brings(2));
        Assert.Equal(2 * 110, Brings(100));

        float Brings(int index)
        {
            _client.Run(() => list.EnsureItemVisible(index));
            _client.Passes(0.4);
            return list.Node.Anchored.Y;
        }
    }

    [Fact]
    public void A_sideways_list_follows_too()
    {
        var list = _client.Game.Run(() =>
        {
            var scroll = _window.Scroll(horizontal: true);
            var made = scroll.Content.Add(new StaticItemSizeScrollLayout(_window)
            {
                Axis = StaticItemSizeScrollLayout.ScrollDirection.Horizontal, ItemSize = 290, Spacing = 10, ItemTemplate = node => node.Centre(290, 300).Add<ScrollItem>(),
            });
            made.LoadItemData += (_, index) => _loaded.Add($"{index}");
            scroll.Moved += made.OnContentPositionChanged;
            made.ItemCount = 20;
            return made;
        });
        _client.Frame();
        Assert.Equal(["0", "1", "2"], Loaded());

        _client.Run(() => list.Node.Anchored = new Vector2(-650, 0));
        _client.Frame();
        Assert.Equal(["3", "4"], Loaded());
        _client.Run(() => list.EnsureItemVisible(10));
        _client.Passes(0.4);
        Assert.Equal(-(10 * 300 + 290 - 600), list.Node.Anchored.X);
    }

    [Fact]
    public void A_list_further_down_follows_what_it_stands_in()
    {
        var content = _client.Game.Run(() =>
        {
            var scroll = _window.Scroll();
            scroll.Content.SizeDelta = new Vector2(0, 20_000);
            var place = scroll.Content.Child("People").Fasten(Anchors.Top, 0, -500, 0, 0);
            scroll.List(place, 100, 10, node => node.Centre(500, 100).Add<ScrollItem>(), (item, index) => _loaded.Add($"{item.Node.Index}:{index}")).ItemCount = 100;
            return scroll.Content;
        });
        _client.Frame();
        Assert.Equal(["0:0", "1:1", "2:2", "3:3", "4:4"], Loaded());

        _client.Run(() => content.Anchored = new Vector2(0, 480));
        _client.Frame();
        Assert.Empty(Loaded());
        _client.Run(() => content.Anchored = new Vector2(0, 500 + 230));
        _client.Frame();
        Assert.Equal(["0:5", "1:6"], Loaded());
    }

    [Fact]
    public void A_short_list_keeps_its_views()
    {
        var list = _client.Game.Run(() => _window.Add(new ItemsListView<ScrollItem>(_window, new Template<ScrollItem>("Row", node => node.Add<ScrollItem>()))));
        var seen = new List<int>();
        _client.Run(() => list.SetupItems(5));
        _client.Run(() => list.SetupItems(3, data => seen.Add(data.Index)));
        Assert.Equal([true, true, true, false, false], list.Items.Select(item => item.Node.Active));
        _client.Run(() => list.AddItem(data => seen.Add(data.Index)));

        Assert.Equal([0, 1, 2, 3], seen);
        Assert.Same(list.Items[3], list.UsingItems[3]);
        Assert.Equal((5, true), (list.Items.Count, list.Items[3].Node.Active));
    }

    private StaticItemSizeScrollLayout List(int count)
    {
        var list = _client.Game.Run(() =>
        {
            var made = _window.List(100, 10, node => node.Centre(500, 100).Add<ScrollItem>(), (item, index) => _loaded.Add($"{item.Node.Index}:{index}"));
            made.ItemCount = count;
            return made;
        });
        _client.Frame();
        return list;
    }

    private void Scrolls(StaticItemSizeScrollLayout list, float offset)
    {
        _client.Run(() => list.Node.Anchored = new Vector2(0, offset));
        _client.Frame();
    }

    private string[] Loaded()
    {
        string[] loaded = [.. _loaded];
        _loaded.Clear();
        return loaded;
    }
}
