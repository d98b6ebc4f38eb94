/*
 * Checks loading and unloading of scenes: the order of building, injecting, waking and
 * initialising, how loads are spread over frames, and what a failed load leaves behind. The small
 * scenes below are registered from this assembly and asked for by the name in their attribute.
 * They, their components and the Unloaded event write to the static list _heard. Loads are
 * requested in _loop.Run and carried out by the following frames.
 */
using System.Reflection;

namespace Engine.Tests;

public sealed class ScenesTests : IDisposable
{
    /// <summary>
    /// Static because the scenes are created by the engine and have no way to the test instance.
    /// </summary>
    private static readonly List<string> _heard = [];

    private readonly TestLoop _loop = new();

    public ScenesTests()
    {
        // A new instance is made for each test, but the static list outlives it and must be
        // emptied.
        _heard.Clear();
        _loop.Game.Scenes.Register(Assembly.GetExecutingAssembly());
        _loop.Game.Scenes.Unloaded += name => _heard.Add($"unloaded {name}");
    }

    private Scenes Scenes => _loop.Game.Scenes;

    public void Dispose() => _loop.Dispose();

    [Scene("Root")]
    private sealed class RootScene : Scene
    {
        protected override void Build(Node root) { }
        /// <summary>
        /// A later scene can resolve this string from its own container, though it binds none
        /// itself.
        /// </summary>
        protected override void Install(Bindings bind) => bind.Instance("from the root");
    }

    [Scene("Hall")]
    private sealed class Hall : Scene
    {
        protected override void Build(Node root)
        {
            _heard.Add("build");
            // The node is off before the part joins it, so the part is injected and wakes, but
            // "on" is never heard.
            root.Child("Off").Active = false;
            root.Find("Off")!.Add(new Part());
        }

        protected override void Install(Bindings bind)
        {
            // Keeper's constructor gets this scene through With, so it can ask about the load
            // while it is going on.
            bind.Single<Keeper>().AsAll().With(this);
            bind.Instance(new List<int> { 1 });
        }
    }

    /// <summary>
    /// Can be loaded only while Hall is, and is unloaded along with it.
    /// </summary>
    [Scene("Room", within: "Hall")]
    private sealed class Room : Scene
    {
        protected override void Build(Node root) => root.Add(new Leaver("room"));
        protected override void Install(Bindings bind) { }
    }

    [Scene("Ruin")]
    private sealed class Ruin : Scene
    {
        /// <summary>
        /// Build succeeds and only Initialize throws, so there is a finished node to clean up, and
        /// the Leaver reports when that is done.
        /// </summary>
        protected override void Build(Node root) => root.Add(new Leaver("ruin"));
        protected override void Install(Bindings bind) => bind.Single<Broken>().AsInterfaces();
        private sealed class Broken : IInitialize { public void Initialize() => throw new InvalidOperationException("broken"); }
    }

    private sealed class Part : Component
    {
        [Inject] private void Construct(List<int> list) => _heard.Add($"inject {list.Count}");
        protected override void Wake() => _heard.Add("wake");
        protected override void On() => _heard.Add("on");
    }

    private sealed class Leaver(string name) : Component
    {
        protected override void Destroyed() => _heard.Add($"destroyed {name}");
    }

    private sealed class Keeper(Scene scene) : IInitialize, IDisposable
    {
        public void Initialize() => _heard.Add($"initialize, loaded: {scene.Game.Scenes.IsLoaded("Hall")}");
        public void Dispose() => _heard.Add("closed");
    }

    [Fact]
    public void A_load_builds_wakes_and_initialises_before_its_waiter_goes_on()
    {
        _loop.Run(() =>
        {
            Load().Detach();
            _heard.Add("asked");
        });
        _loop.Frame();
        // Load only queues the request, hence "asked" comes first. The scene does not count as
        // loaded during Initialize, and the waiter goes on after that.
        Assert.Equal(["asked", "build", "inject 1", "wake", "initialize, loaded: False", "there"], _heard);

        async Task Load()
        {
            await Scenes.Load("Hall");
            _heard.Add("there");
        }
    }

    [Fact]
    public void At_most_one_scene_is_built_in_a_frame()
    {
        _loop.Run(() => (Scenes.Load("Root"), Scenes.Load("Hall")));
        _loop.Frame();
        Assert.True(Scenes.IsLoaded("Root"));
        Assert.False(Scenes.IsLoaded("Hall"));
        _loop.Frame();
        // Requests are served in the order they were made, one a frame, so Hall finds Root's
        // string already bound.
        Assert.Equal("from the root", Scenes.Get("Hall")!.Container.Get<string>());
    }

    [Fact]
    public void A_failed_load_leaves_no_trace()
    {
        var (ruin, unknown, room) = _loop.Run(() => (Scenes.Load("Ruin"), Scenes.Load("Nowhere"), Scenes.Load("Room")));
        var errors = Enumerable.Range(0, 3).SelectMany(_ => _loop.FrameWithErrors()).ToArray();
        Assert.Equal(3, errors.Length);
        // The task wraps what was thrown in an AggregateException, so the cause is the inner one.
        Assert.Equal("broken", ruin.Exception!.InnerException!.Message);
        Assert.Contains("Nowhere", unknown.Exception!.InnerException!.Message);
        Assert.Contains("within 'Hall'", room.Exception!.InnerException!.Message);
        Assert.False(Scenes.IsLoaded("Ruin"));
        // No "unloaded" is heard, since the scene never counted as loaded.
        Assert.Equal(["destroyed ruin"], _heard);
        Assert.DoesNotContain(_loop.Game.Stage.Roots, r => r.Name == "Ruin");
    }

    [Fact]
    public void An_unloaded_scene_counts_as_gone_at_once_and_goes_at_the_end_of_the_frame()
    {
        _loop.Load("Hall");
        _loop.Load("Room");
        _heard.Clear();
        _loop.Run(() =>
        {
            Scenes.Unload("Hall").Detach();
            Assert.False(Scenes.IsLoaded("Hall"));
            Assert.False(Scenes.IsLoaded("Room"));
            // A second call finds Hall gone already and raises no further event.
            Scenes.Unload("Hall").Detach();
            Scenes.Load("Hall").Detach();
        });
        // Both events come inside the call, the inner scene before the one it stands within.
        Assert.Equal(["unloaded Room", "unloaded Hall"], _heard);
        _loop.Frame();
        // The new Hall is built earlier in this same frame, so its entries come before these two.
        // The old nodes and services go last, Room ahead of Hall's Keeper.
        Assert.Equal(["destroyed room", "closed"], _heard[^2..]);
        Assert.True(Scenes.IsLoaded("Hall"));
        Assert.Single(_loop.Game.Stage.Roots, r => r.Name == "Hall");
    }
}
