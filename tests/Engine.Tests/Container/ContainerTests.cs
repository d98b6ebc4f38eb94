namespace Engine.Tests;

public sealed class ContainerTests
{
    private static readonly List<string> _heard = [];

    private readonly Container _root;
    private readonly Container _scene;

    public ContainerTests()
    {
        _heard.Clear();
        _root = new Container("Root", null, new Log());
        _scene = new Container("Scene", _root, new Log());
    }

    private interface ISay { string Say(); }

    private abstract class Hooked : IInitialize, ITick, IDisposable
    {
        private readonly string _name;
        protected Hooked(string name) => _heard.Add($"make {_name = name}");
        public void Initialize() => _heard.Add($"init {_name}");
        public void Tick() => _heard.Add($"tick {_name}");
        public void Dispose() => _heard.Add($"dispose {_name}");
    }

    private sealed class First() : Hooked("first");
    private sealed class Second(Third third) : Hooked("second") { public Third Third => third; }
    private sealed class Third() : Hooked("third");
    private sealed class Silent() : Hooked("silent");
    private sealed class Runner(short code) : Hooked($"runner {code}");
    private sealed class Lazy : ISay { public string Say() => "lazy"; }
    private sealed class Other : ISay { public string Say() => "other"; }
    private sealed class Asks(ISay say) { public string Answer => say.Say(); }
    private sealed class Card(int number, string title, Lazy lazy, ISay? nobody = null) { public override string ToString() => $"{number} {title} {lazy.Say()} {nobody?.Say() ?? "-"}"; }
    private delegate Card CardFactory(int number, string title);

    [Fact]
    public void Everything_is_made_first_then_initialised_ticked_and_disposed_in_binding_order()
    {
        _scene.Start(bind =>
        {
            bind.Single<Second>().AsAll();
            bind.Single<Silent>();
            bind.Single<First>().AsInterfaces();
            bind.Single<Third>().AsAll();
            bind.Single<Runner>().AsInterfaces().With((short)11);
            bind.Single<Runner>().AsInterfaces().With((short)12);
        });
        _scene.Tick();
        _scene.Get<Silent>();
        _scene.Dispose();
        _scene.Dispose();
        Assert.Equal([
            "make third", "make second", "make first", "make runner 11", "make runner 12",
            "init second", "init first", "init third", "init runner 11", "init runner 12",
            "tick second", "tick first", "tick third", "tick runner 11", "tick runner 12",
            // "Itself" binds no hooks, whatever the class implements.
            "make silent",
            "dispose second", "dispose first", "dispose third", "dispose runner 11", "dispose runner 12"], _heard);
    }

    [Fact]
    public void Lifetimes_are_what_the_lines_say()
    {
        _root.Start(bind =>
        {
            bind.Single<Lazy>().AsAll();
            bind.New<Asks>();
            bind.Single<First>().AtOnce();
        });
        _scene.Start(bind => bind.Single<Other>().As<ISay>());
        Assert.Equal(["make first"], _heard);
        Assert.Same(_root.Get<ISay>(), _root.Get<Lazy>());
        Assert.Same(_root.Get<Lazy>(), _scene.Get<Lazy>());
        Assert.NotSame(_root.Get<Asks>(), _root.Get<Asks>());
        // A transient takes its services from where it was asked for.
        Assert.Equal("lazy", _root.Get<Asks>().Answer);
        Assert.Equal("other", _scene.Get<Asks>().Answer);
    }

    [Fact]
    public void A_root_single_never_takes_services_of_a_scene()
    {
        _root.Start(bind =>
        {
            bind.Single<Lazy>().As<ISay>();
            bind.Single<Asks>();
        });
        _scene.Start(bind => bind.Single<Other>().As<ISay>());
        Assert.Equal("lazy", _scene.Get<Asks>().Answer);
    }

    [Fact]
    public void One_class_may_get_another_service_than_all_others()
    {
        _root.Start(bind =>
        {
            bind.Single<Lazy>().As<ISay>();
            bind.Single<Asks>().Using<ISay, Other>();
        });
        Assert.Equal("other", _root.Get<Asks>().Answer);
        Assert.Equal("lazy", _root.Get<ISay>().Say());
    }

    [Fact]
    public void A_factory_takes_arguments_and_fills_in_the_rest()
    {
        _root.Start(bind =>
        {
            bind.Single<Lazy>();
            bind.Factory<CardFactory>(c => (number, title) => c.Make<Card>(number, title));
        });
        Assert.Equal("7 ace lazy -", _root.Get<CardFactory>()(7, "ace").ToString());
        Assert.Equal("1 one lazy other", _root.Make<Card>(1, "one", new Other()).ToString());
    }

    [Fact]
    public void A_list_holds_the_parents_entries_first_then_ones_own()
    {
        _root.Start(bind => bind.Single<Lazy>().As<ISay>());
        _scene.Start(bind =>
        {
            bind.Single<Other>().As<ISay>();
            bind.Single<Lazy>().As<ISay>();
        });
        Assert.Equal(["lazy", "other", "lazy"], _scene.All<ISay>().Select(s => s.Say()));
        Assert.Equal(["lazy", "other", "lazy"], _scene.Get<IReadOnlyList<ISay>>().Select(s => s.Say()));
        Assert.Contains("2 times", Assert.Throws<InvalidOperationException>(_scene.Get<ISay>).Message);
    }

    private sealed class Chicken(Egg egg) { public Egg Egg => egg; }
    private sealed class Egg
    {
        public Chicken? Chicken { get; private set; }
        [Inject] private void Construct(Chicken chicken) => Chicken = chicken;
    }
    private sealed class Loop(Loop again) { public Loop Again => again; }
    private sealed class Broken { public Broken() => throw new FormatException("broken"); }

    [Fact]
    public void Circles_go_through_inject_methods_and_others_are_refused()
    {
        _root.Start(bind =>
        {
            bind.Single<Chicken>();
            bind.Single<Egg>();
            bind.Single<Loop>();
            bind.Single<Broken>();
        });
        Assert.Same(_root.Get<Chicken>(), _root.Get<Egg>().Chicken);
        _scene.Start(bind =>
        {
            bind.Single<Chicken>();
            bind.Single<Egg>();
        });
        Assert.Same(_scene.Get<Egg>().Chicken, _scene.Get<Chicken>());
        Assert.Contains("Loop needs itself", Assert.ThrowsAny<InvalidOperationException>(_root.Get<Loop>).Message);
        Assert.Throws<FormatException>(_root.Get<Broken>);
        Assert.Contains("ContainerTests.Asks needs ContainerTests.ISay", Assert.Throws<InvalidOperationException>(() => _root.Make<Asks>()).Message);
    }

    private class BaseView
    {
        public List<string> Got { get; } = [];
        [Inject] protected virtual void Construct(Lazy lazy) => Got.Add("base " + lazy.Say());
    }
    private sealed class DerivedView : BaseView
    {
        [Inject] protected override void Construct(Lazy lazy) => Got.Add("own " + lazy.Say());
        [Inject] private void More(Lazy lazy) => Got.Add("more " + lazy.Say());
    }

    [Fact]
    public void Inject_methods_are_called_once_each_bases_first()
    {
        _root.Start(bind => bind.Single<Lazy>());
        var view = new DerivedView();
        _root.Inject(view);
        Assert.Equal(["own lazy", "more lazy"], view.Got);
    }

    private sealed record Ring(string Scene);
    private sealed class Bell
    {
        public Bell() => _heard.Add("make bell");
        public void Hear(Ring ring) => _heard.Add($"ring {ring.Scene}");
    }

    [Fact]
    public void Handlers_hear_in_binding_order_and_are_made_when_their_signal_comes()
    {
        _root.Start(bind =>
        {
            bind.Single<Bell>();
            bind.Signal<Ring>().Calls((_, ring) => _heard.Add($"first {ring.Scene}"));
        });
        _scene.Start(bind =>
        {
            bind.On<Ring>().When(r => r.Scene == bind.SceneName).Calls<Bell>((bell, ring) => bell.Hear(ring));
            bind.On<Ring>().CallsNew<Bell>((bell, ring) => bell.Hear(ring));
            bind.On<Ring>().CallsOwn<Bell>((bell, ring) => bell.Hear(ring));
        });
        Assert.Empty(_heard);
        _root.Signals.Fire(new Ring("Elsewhere"));
        Assert.Equal(["first Elsewhere", "make bell", "ring Elsewhere", "make bell", "ring Elsewhere"], _heard);
        _heard.Clear();
        _root.Signals.Fire(new Ring("Scene"));
        Assert.Equal(["first Scene", "make bell", "ring Scene", "make bell", "ring Scene", "ring Scene"], _heard);
        _heard.Clear();
        _scene.Dispose();
        _root.Signals.Fire(new Ring("Scene"));
        Assert.Equal(["first Scene"], _heard);
    }
}
