/*
 * Checks the life of nodes and their components: the order of waking, switching on, starting,
 * updating, switching off and destroying, along with templates and finding nodes by name. Part
 * writes each callback to the shared list _heard, and Take empties that list, so an assertion sees
 * just what happened since the last Take. Callbacks that come inside a call are checked within
 * _loop.Run, those that wait for the loop after _loop.Frame.
 */
namespace Engine.Tests;

public sealed class NodeLifeTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _loop.Dispose();

    private sealed class Part(string name, List<string> heard) : Component, IUpdate, ILateUpdate, IHear
    {
        /// <summary>
        /// Hooks run after the callback has been written down, so one that throws or switches a
        /// node still leaves its entry, and entries it causes come later.
        /// </summary>
        public Action? WhenOn, WhenOff, WhenUpdated, WhenStarted;
        /// <summary>
        /// Silences the records of Update and LateUpdate alone; WhenUpdated is still invoked.
        /// </summary>
        public bool Quiet { get; init; } = true;

        protected override void Wake() => heard.Add($"wake {name}");
        protected override void On() { heard.Add($"on {name}"); WhenOn?.Invoke(); }
        protected override void Start() { heard.Add($"start {name}"); WhenStarted?.Invoke(); }
        protected override void Off() { heard.Add($"off {name}"); WhenOff?.Invoke(); }
        protected override void Destroyed() => heard.Add($"destroyed {name}");
        public void Update() { if (!Quiet) heard.Add($"update {name}"); WhenUpdated?.Invoke(); }
        public void LateUpdate() { if (!Quiet) heard.Add($"late {name}"); }
        public void Hear(string message) => heard.Add($"{name} hears {message}");
    }

    private Part New(string name, bool quiet = true) => new(name, _heard) { Quiet = quiet };

    private string[] Take()
    {
        // Copied before the clear, which would otherwise empty the result as well.
        var heard = _heard.ToArray();
        _heard.Clear();
        return heard;
    }

    [Fact]
    public void All_wake_parents_first_but_only_active_ones_are_on_and_start()
    {
        _loop.Run(() =>
        {
            // Built outside the loop's tree, so nothing wakes until SetParent joins it to the
            // root.
            var hall = new Node("Hall");
            hall.Add(New("hall"));
            var room = hall.Child("Room");
            room.Active = false;
            room.Add(New("room"));
            room.Child("Box").Add(New("box"));
            Assert.Empty(_heard);
            hall.SetParent(_loop.Root, keepPlace: false);
            // Waking reaches inactive nodes too, but Box is not on, although active itself,
            // because Room above it is not.
            Assert.Equal(["wake hall", "wake room", "wake box", "on hall"], Take());
            // Messages reach parts that are awake but not on.
            room.Tell("hello");
            Assert.Equal(["room hears hello", "box hears hello"], Take());
        });
        _loop.Frame();
        Assert.Equal(["start hall"], Take());
        _loop.Run(() => _loop.Root.Find("Room")!.Active = true);
        // On comes inside the setter, whereas Start waits for the next frame.
        Assert.Equal(["on room", "on box"], Take());
        _loop.Frame();
        Assert.Equal(["start room", "start box"], Take());
        _loop.Run(() =>
        {
            _loop.Root.Find("Hall")!.Active = false;
            _loop.Root.Find("Hall")!.Active = true;
        });
        _loop.Frame();
        // Switching off and on again brings no second start, and Off goes from parent to child
        // just as On does.
        Assert.Equal(["off hall", "off room", "off box", "on hall", "on room", "on box"], Take());
    }

    [Fact]
    public void Destroying_ends_work_inside_the_call_and_twice_is_harmless()
    {
        _loop.Run(() =>
        {
            var hall = _loop.Root.Child("Hall");
            var part = hall.Add(New("hall"));
            var box = hall.Child("Box").Add(New("box"));
            var (life, whileOn) = (box.Life, box.WhileOn);
            life.Register(() => _heard.Add("life ends"));
            whileOn.Register(() => _heard.Add("while on ends"));
            var tween = hall.MoveTo(new Vector2(9), 1);
            // Drops the wake and on entries, leaving only what Destroy causes.
            Take();
            hall.Destroy();
            hall.Destroy();
            // Off runs from the parent down and Destroyed from the child up. WhileOn is cancelled
            // just before the part's Off, Life just before its Destroyed. The second Destroy adds
            // nothing.
            Assert.Equal(["off hall", "while on ends", "off box", "life ends", "destroyed box", "destroyed hall"], Take());
            Assert.True(hall.IsDestroyed && box.Node.IsDestroyed && part.Life.IsCancellationRequested && part.WhileOn.IsCancellationRequested);

            // Late code may still write to it.
            hall.Active = false;
            hall.Active = true;
            hall.SetParent(_loop.Root, keepPlace: true);
            hall.Anchored = new Vector2(1);
            var late = hall.Child("Late").Add(New("late"));
            // A part added beneath a destroyed node gets a Life that is cancelled already and
            // never wakes, so work tied to that token ends at once.
            Assert.True(late.Life.IsCancellationRequested);
            Assert.True(hall.Add(New("later")).Life.IsCancellationRequested);
            Assert.Empty(Take());
            Assert.DoesNotContain(hall, _loop.Root.Children);
        });
        _loop.Frame(2);
        // The parts were destroyed before their first frame, so no start may follow.
        Assert.Empty(Take());
    }

    [Fact]
    public void While_on_is_renewed_each_time()
    {
        _loop.Run(() =>
        {
            var part = _loop.Root.Child("A").Add(New("a"));
            // Holds the token of the first spell of being on. It stays cancelled, and the next
            // spell gets a new one from WhileOn.
            var first = part.WhileOn;
            part.Node.Active = false;
            Assert.True(first.IsCancellationRequested && part.WhileOn.IsCancellationRequested);
            part.Node.Active = true;
            Assert.False(part.WhileOn.IsCancellationRequested);
            part.Enabled = false;
            Assert.True(part.WhileOn.IsCancellationRequested);
            // Disabling a part ends WhileOn only; Life lasts until it is destroyed.
            Assert.False(part.Life.IsCancellationRequested);
        });
    }

    [Fact]
    public void A_part_that_switches_its_node_back_leaves_no_sibling_half_on()
    {
        _loop.Run(() =>
        {
            var node = _loop.Root.Child("A");
            node.Active = false;
            var first = node.Add(New("first"));
            var second = node.Add(New("second"));
            var below = node.Child("B").Add(New("below"));
            // Switches the node off while it is still being switched on. Second and below must not
            // be left on once the outer setter returns.
            first.WhenOn = () => node.Active = false;
            node.Active = true;
            Assert.False(first.IsOn || second.IsOn || below.IsOn);

            (first.WhenOn, first.WhenOff) = (null, () => node.Active = true);
            // The mirror case: the node is switched back on from within Off. WhenOn is cleared
            // first, or the two hooks would keep undoing each other.
            node.Active = true;
            node.Active = false;
            Assert.True(first.IsOn && second.IsOn && below.IsOn);
        });
    }

    [Fact]
    public void Nothing_is_updated_before_its_start_and_each_once_a_frame_in_order_of_creation()
    {
        var (old, young) = _loop.Run(() =>
        {
            var old = _loop.Root.Child("Old").Add(New("old", quiet: false));
            var young = _loop.Root.Child("Young").Add(New("young", quiet: false));
            // Off before the first frame, so old is created first but not started yet.
            old.Node.Active = false;
            return (old, young);
        });
        _loop.Frame();
        // The slice skips the wake, on and off entries left from building.
        Assert.Equal(["start young", "update young", "late young"], Take()[^3..]);

        // Turned on in the middle of the updates.
        young.WhenUpdated = () => old.Node.Active = true;
        _loop.Frame();
        // Old came on after the starts of this frame, so it gets neither Update nor LateUpdate
        // until it has started in the next.
        Assert.Equal(["update young", "on old", "late young"], Take());
        _loop.Frame();
        // Creation decides the order, so old goes before young though it started a frame later.
        Assert.Equal(["start old", "update old", "update young", "late old", "late young"], Take());

        // And one that is started already, too.
        old.Node.Active = false;
        Take();
        _loop.Frame();
        Assert.Single(Take(), h => h == "update young");
    }

    [Fact]
    public void An_error_in_one_part_stops_no_other()
    {
        _loop.Run(() =>
        {
            var bad = _loop.Root.Child("Bad").Add(New("bad"));
            _loop.Root.Child("Good").Add(New("good", quiet: false));
            bad.WhenStarted = () => throw new InvalidOperationException("start");
            bad.WhenUpdated = () => throw new InvalidOperationException("update");
            // A throwing cancellation callback, which must not keep Destroy from finishing.
            bad.Life.Register(() => throw new InvalidOperationException("cancelled"));
        });
        // One error for the start and one for the update: a failed Start does not hold back Update
        // in the same frame. Errors carry the node's path.
        Assert.Equal(2, _loop.FrameWithErrors().Count(e => e.Contains("Test/Bad")));
        Assert.Equal(["update good", "late good"], Take()[^2..]);
        _loop.Run(() => _loop.Root.Find("Bad")!.Destroy());
        Assert.Contains("cancelled", Assert.Single(_loop.TakeErrors()));
        Assert.Equal(["off bad", "destroyed bad"], Take());
    }

    [Fact]
    public void A_template_is_built_anew_and_complete_before_it_wakes()
    {
        _loop.Run(() =>
        {
            var row = new Template<Part>("Row", node =>
            {
                // The child's part is added before the row's own, yet row wakes first, since
                // waking waits until the builder is done.
                node.Child("Inner").Add(New("inner"));
                return node.Add(New("row"));
            });
            var (one, two) = (row.Make(_loop.Root), row.Make(_loop.Root));
            Assert.NotSame(one.Node, two.Node);
            // The first four entries belong to the first copy; those of the second follow.
            Assert.Equal(["wake row", "wake inner", "on row", "on inner"], Take()[..4]);
        });
    }

    [Fact]
    public void Nodes_are_found_by_one_name_or_by_a_path()
    {
        _loop.Run(() =>
        {
            var list = _loop.Root.Child("List");
            foreach (var name in new[] { "A", "B" })
                list.Child(name).Child("Deep").Child("Title");
            Assert.Equal("Test/List/A/Deep/Title", _loop.Root.Find("Title")!.Path);
            // The steps of a path need not be direct children: Deep is left out between B and
            // Title. A single name gives the first match, here the one under A.
            Assert.Equal("Test/List/B/Deep/Title", _loop.Root.Find("List/B/Title")!.Path);
            Assert.Null(_loop.Root.Find("List/C"));
            list.Find("B")!.Index = 0;
            Assert.Equal(["B", "A"], list.Children.Select(c => c.Name));
            // A node cannot be put beneath its own descendant, as that would close a ring.
            Assert.Throws<InvalidOperationException>(() => list.SetParent(list.Find("Deep"), keepPlace: false));
        });
    }
}
