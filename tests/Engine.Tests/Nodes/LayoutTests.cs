/*
 * Checks how layout groups place and size the children of a node, for rows, columns and grids, and
 * what a frame does when a layout throws or never settles. Trees are built and altered inside
 * _loop.Run, and _loop.Frame must then pass before positions are read. Lefts and Tops turn the
 * children's bounds into distances from the parent's left and top edges, so expected values can be
 * added up from padding, sizes and gaps.
 */
namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly TestLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    private static float[] Lefts(Node row) => [.. row.Children.Select(c => c.BoundsIn(row, false).Min.X - row.Rect.Min.X)];
    /// <summary>
    /// Y grows upwards, so a distance from the top is the row's maximum less the child's. Inactive
    /// children are listed too, which is why tests slice them off.
    /// </summary>
    private static float[] Tops(Node row) => [.. row.Children.Select(c => row.Rect.Max.Y - c.BoundsIn(row, false).Max.Y)];

    private Node Box(Node parent, float width, float height) => parent.Child("Box").Centre(width, height);

    [Fact]
    public void A_row_places_what_is_active_and_follows_each_change()
    {
        var (row, line) = _loop.Run(() =>
        {
            var row = _loop.Root.Child("Row").Centre(500, 100);
            var line = row.Add(new Line { Gap = 10, Padding = new Sides(20, 0, 5, 0) });
            foreach (var width in new[] { 50, 60, 70 })
                Box(row, width, 40);
            return (row, line);
        });
        _loop.Frame();
        // Padding 20, then each width plus the gap of 10: 20 + 50 + 10 = 80, and 80 + 60 + 10 =
        // 150.
        Assert.Equal([20, 80, 150], Lefts(row));
        Assert.Equal([5, 5, 5], Tops(row));

        _loop.Run(() => row.Children[0].Active = false);
        _loop.Frame();
        Assert.Equal([20, 90], Lefts(row)[1..]);
        _loop.Run(() => row.Children[1].SizeDelta = new Vector2(100, 40));
        _loop.Frame();
        Assert.Equal([20, 130], Lefts(row)[1..]);
        _loop.Run(() => row.Children[2].Scale = new Vector2(0.5f));
        _loop.Run(() => line.Align = Align.Middle);
        _loop.Frame();
        // The scaled width counts: 100 + 10 + 70 * 0.5 = 145 of the 480 left by the padding, so
        // the first stands at 187.5 and the next 110 further.
        Assert.Equal([20 + (480 - 145) / 2f, 20 + (480 - 145) / 2f + 110], Lefts(row)[1..]);

        // Turned off, it leaves them where they are.
        var before = Lefts(row);
        _loop.Run(() => { line.Enabled = false; line.Gap = 99; });
        _loop.Frame();
        Assert.Equal(before, Lefts(row));
        _loop.Run(() => line.Enabled = true);
        _loop.Frame();
        Assert.NotEqual(before, Lefts(row));
    }

    [Fact]
    public void A_column_within_a_column_grows_with_its_content_in_the_same_frame()
    {
        var (outer, inner) = _loop.Run(() =>
        {
            var outer = _loop.Root.Child("Outer").Centre(300, 0);
            outer.Add(new Line { IsColumn = true, FitsContent = true, Gap = 10 });
            var inner = outer.Child("Inner").Centre(0, 0);
            inner.Add(new Line { IsColumn = true, FitsContent = true, Padding = new Sides(5) });
            Box(inner, 100, 50);
            Box(outer, 100, 20);
            return (outer, inner);
        });
        _loop.Frame();
        // Inner is 5 + 50 + 5 = 60 high and 110 wide; outer takes the greater width and 60 + 10 +
        // 20 = 90.
        Assert.Equal(new Vector2(110, 90), outer.Size);
        _loop.Run(() => Box(inner, 100, 50));
        _loop.Frame();
        Assert.Equal(new Vector2(110, 140), outer.Size);
        Assert.Equal([0, 120], Tops(outer));
    }

    [Fact]
    public void A_grid_fills_row_by_row()
    {
        var grid = _loop.Run(() =>
        {
            var grid = _loop.Root.Child("Grid").Centre(300, 0);
            grid.Add(new Grid { Columns = 2, Gap = new Vector2(10, 20), FitsHeight = true });
            for (var i = 0; i < 3; i++)
                Box(grid, 100, 50);
            return grid;
        });
        _loop.Frame();
        Assert.Equal([0, 110, 0], Lefts(grid));
        // The third box wraps to the second row, at 50 + 20 = 70, which makes the height 70 + 50 =
        // 120.
        Assert.Equal([0, 0, 70], Tops(grid));
        Assert.Equal(120, grid.Size.Y);
    }

    private sealed class Restless : LayoutGroup
    {
        public Restless? Other;
        /// <summary>
        /// Each of a pair marks the other whenever it is laid out, so the two never come to rest.
        /// </summary>
        protected override void Lay(int axis) => Other?.Mark();
    }

    private sealed class Broken : LayoutGroup
    {
        public bool Works;
        protected override void Lay(int axis)
        {
            if (!Works)
                throw new InvalidOperationException("broken");
            Node.Name = "Works";
        }
    }

    [Fact]
    public void Layouts_that_never_agree_or_fail_stop_no_frame_and_can_recover()
    {
        var broken = _loop.Run(() =>
        {
            var one = _loop.Root.Child("One").Add(new Restless());
            one.Other = _loop.Root.Child("Other").Add(new Restless { Other = one });
            return _loop.Root.Child("Broken").Add(new Broken());
        });
        Assert.Single(_loop.FrameWithErrors());
        _loop.Run(() =>
        {
            broken.Works = true;
            // Works is a plain field and tells nobody of its change, so the layout has to be asked
            // for again. The new name then proves that Lay ran through.
            broken.Mark();
        });
        _loop.Frame();
        Assert.Equal("Works", broken.Node.Name);
    }
}
