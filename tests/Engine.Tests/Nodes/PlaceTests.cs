/*
 * Checks the geometry of nodes: rectangles from anchors, pivot and size, world places under scaled
 * and turned parents, and the fit of canvases to the window. Most tests hang children on _parent,
 * which stands in no loop, so places are worked out without a frame passing. Its own rectangle
 * runs from (-100, -100) to (300, 100) around its pivot, and the expected numbers start from
 * there. The canvas tests make a TestLoop of their own.
 */
namespace Engine.Tests;

public sealed class PlaceTests
{
    private readonly Node _parent = new("Parent") { SizeDelta = new Vector2(400, 200), Pivot = new Vector2(0.25f, 0.5f), Anchored = new Vector2(30, -20) };

    /// <summary>
    /// Compares with a tolerance, since scaling and turning leave rounding errors in floats.
    /// </summary>
    private static void Near(Vector2 wanted, Vector2 found)
    {
        Assert.Equal(wanted.X, found.X, 0.01f);
        Assert.Equal(wanted.Y, found.Y, 0.01f);
    }

    private static void Near(Rect wanted, Rect found)
    {
        Near(wanted.Min, found.Min);
        Near(wanted.Max, found.Max);
    }

    /// <summary>Size, place from the parent's pivot, and both edges, worked out by hand.</summary>
    [Theory]
    [InlineData("point in the middle", 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 10, 5, 60, 40, 60, 40, 110, 5)]
    [InlineData("top right corner", 1, 1, 1, 1, 1, 1, -10, -10, 60, 40, 60, 40, 290, 90)]
    [InlineData("stretched both ways", 0, 0, 1, 1, 0.5f, 0.5f, 0, 0, -40, -20, 360, 180, 100, 0)]
    [InlineData("stretched, pivot aside", 0.25f, 0, 0.75f, 1, 0, 1, 5, -5, 10, 20, 210, 220, 5, 95)]
    public void Rectangles_follow_their_anchors(string name, float ax, float ay, float bx, float by, float px, float py, float x, float y, float dx, float dy, float width, float height, float localX, float localY)
    {
        // The name only labels the case in the test report.
        _ = name;
        var node = _parent.Child("Child");
        node.Anchors = new Anchors(ax, ay, bx, by);
        node.Pivot = new Vector2(px, py);
        node.SizeDelta = new Vector2(dx, dy);
        node.Anchored = new Vector2(x, y);
        Near(new Vector2(width, height), node.Size);
        // For the last case the anchors span half of 400, so the width is 200 + 10 = 210. With the
        // pivot at the upper left, x is -100 + 0.25 * 400 + 5 = 5 and y is 100 - 5 = 95.
        Near(new Vector2(localX, localY), node.Local);
        // Edges are offsets from the anchors: in the stretched case the lower one is 0 + 40 * 0.5
        // = 20 inwards, the upper one -20.
        Near(new Vector2(x - dx * px, y - dy * py), node.EdgeMin);
        Near(new Vector2(x + dx * (1 - px), y + dy * (1 - py)), node.EdgeMax);

        // The edges can be set one by one, each leaving the other where it is.
        var max = node.EdgeMax;
        // Moving one edge has to change both size and anchored place, or the opposite edge would
        // move along.
        node.EdgeMin = new Vector2(-7, -8);
        Near(new Vector2(-7, -8), node.EdgeMin);
        Near(max, node.EdgeMax);
        node.EdgeMax = new Vector2(70, 80);
        Near(new Vector2(-7, -8), node.EdgeMin);
        Near(new Vector2(70, 80), node.EdgeMax);
    }

    [Fact]
    public void Places_are_current_whenever_they_are_read()
    {
        var child = _parent.Child("Child").Fill(10);
        var inner = child.Child("Inner").Fasten(Anchors.TopRight, 0, 0, 10, 10);
        // Filling with a margin of 10 takes 20 off each side of 400 by 200.
        Near(new Vector2(380, 180), child.Size);
        // Parent's pivot stands at (30, -20), its right upper corner 300 right and 100 above.
        Near(new Vector2(320, 70), inner.World);
        _parent.SizeDelta = new Vector2(800, 400);
        Near(new Vector2(780, 380), child.Size);
        // The right upper corner is now 600 right and 200 above the pivot: 30 + 600 - 10 = 620 and
        // -20 + 200 - 10 = 170.
        Near(new Vector2(620, 170), inner.World);
        _parent.Pivot = Vector2.Zero;
        Near(new Vector2(820, 370), inner.World);
        _parent.Scale = new Vector2(2, 1);
        // Scale works from the pivot: 30 + (800 - 10) * 2 = 1610, with the height unchanged.
        Near(new Vector2(1610, 370), inner.World);
        _parent.Angle = 90;
        // A quarter turn anticlockwise takes the offset (1580, 390) to (-390, 1580).
        Near(new Vector2(30 - 390, -20 + 1580), inner.World);
    }

    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f)]
    [InlineData(0, 1, 0.5f, 1)]
    public void Moving_the_pivot_never_moves_the_rectangle(float ax, float ay, float bx, float by)
    {
        var node = _parent.Child("Child");
        node.Anchors = new Anchors(ax, ay, bx, by);
        node.SizeDelta = new Vector2(50, 60);
        // With scale and angle set, the shift of the pivot must be scaled and turned before it is
        // added to the place; a plain shift would move the rectangle.
        node.Scale = new Vector2(1.5f, 2);
        node.Angle = 30;
        // A child shows that what hangs below stays put as well.
        var inner = node.Child("Inner").Place(3, 4, 5, 6);
        var (before, innerBefore) = (node.BoundsIn(_parent, false), inner.World);
        node.MovePivot(new Vector2(0, 1));
        Near(before, node.BoundsIn(_parent, false));
        Near(innerBefore, inner.World);
        Assert.Equal(new Vector2(0, 1), node.Pivot);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_on_screen_or_the_place_as_written()
    {
        var other = new Node("Other") { SizeDelta = new Vector2(90, 50), Scale = new Vector2(0.5f), Angle = 45, Anchored = new Vector2(-60, 10) };
        var node = _parent.Child("Child").Fill(20);
        node.Angle = 20;
        var before = node.BoundsIn(_parent, false);
        var corner = node.ToWorld(node.Rect.Min);
        node.SetParent(other, keepPlace: true);
        Near(corner, node.ToWorld(node.Rect.Min));
        Near(before, node.BoundsIn(_parent, false));
        // The new parent's turn is taken off: 20 - 45 = -25, which reads as 335.
        Assert.Equal(335, node.Angle, 0.01f);

        node.SetParent(null, keepPlace: false);
        var (anchors, anchored, scale) = (node.Anchors, node.Anchored, node.Scale);
        node.SetParent(_parent, keepPlace: false);
        // Without keepPlace the written values are carried over untouched, so they are compared
        // exactly.
        Assert.Equal((anchors, anchored, scale), (node.Anchors, node.Anchored, node.Scale));
    }

    [Fact]
    public void Points_travel_between_nodes_and_angles_stay_within_a_turn()
    {
        var one = _parent.Child("One").Centre(10, 10, right: 100);
        var two = _parent.Child("Two").Centre(10, 10, up: 50);
        two.Scale = new Vector2(2);
        // From two's pivot, one lies 100 right and 50 below; two's scale of 2 halves that.
        Near(new Vector2(50, -25), one.PointTo(two, Vector2.Zero));
        one.World = new Vector2(1, 2);
        Near(new Vector2(1, 2), one.World);
        // The tiny negative angle is the hard case: adding 360 to it in float rounds to 360
        // itself, which lies outside the range, so it must read as 0.
        foreach (var (set, read) in new[] { (-90f, 270f), (720f, 0f), (-0.0000001f, 0f), (365f, 5f) })
        {
            one.Angle = set;
            Assert.Equal(read, one.Angle, 0.001f);
            Assert.InRange(one.Angle, 0, 359.9999f);
        }
    }

    [Fact]
    public void Roots_follow_the_window_and_the_page_keeps_its_width()
    {
        using var loop = new TestLoop();
        var canvas = loop.Run(() => loop.Root.Canvas(0));
        // The scale is the larger of 1080 / width and 1920 / height, so at least 1080 by 1920
        // always fits. For 200 by 900 it is 5.4, giving a height of 4860.
        foreach (var (width, height, full) in new[] { (540, 960, new Vector2(1080, 1920)), (3000, 800, new Vector2(7200, 1920)), (200, 900, new Vector2(1080, 4860)) })
        {
            loop.Run(() => loop.Game.View.Resize(width, height));
            Near(full, canvas.Full.Size);
            Near(new Vector2(1080, full.Y), canvas.Page.Size);
            Near(Vector2.Zero, canvas.Page.World);
            // World places count from the middle with Y upwards, pixels from the upper left with Y
            // downwards, so the right upper corner is (width, 0).
            Near(new Vector2(width, 0), loop.Game.View.ToPixel(full / 2));
            Near(full / 2, loop.Game.View.ToWorld(new Vector2(width, 0)));
        }
    }

    [Fact]
    public void Only_canvases_that_follow_the_view_slide_with_it()
    {
        using var loop = new TestLoop();
        loop.Run(() =>
        {
            var (first, fixedOne, later) = (loop.Root.Canvas(0), loop.Root.Canvas(1), loop.Root.Canvas(2));
            first.FollowsView = true;
            loop.Game.View.X = 300;
            // Following begins after the view has moved, and must take up the present shift at
            // once.
            later.FollowsView = true;
            Assert.Equal([-300, 0, -300], Places());

            first.FollowsView = false;
            Assert.Equal([0, 0, -300], Places());

            IEnumerable<float> Places() => new[] { first, fixedOne, later }.Select(c => c.Full.World.X);
        });
    }
}
