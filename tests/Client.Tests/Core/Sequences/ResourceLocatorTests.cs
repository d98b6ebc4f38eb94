/*
 * Tests how a scene offers its sequence to code outside it through a resource provider. Scenes are
 * loaded straight through the game's scene list, without the director, and what the provider
 * returns is compared by reference with the instance in the scene's own container.
 */
namespace Client.Tests.Core;

public sealed class ResourceLocatorTests : IDisposable
{
    private const string Vip = SceneNames.Vip;

    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Others_reach_a_scenes_sequence_while_the_scene_is_loaded_and_the_newest_one_after_that()
    {
        _client.Register<VipScene>(Vip);
        // A second name for the same scene type allows two providers of one sequence to be loaded
        // at the same time.
        _client.Register<VipScene>("Another");
        var locator = _client.Get<IResourceProvider<IVipWindowSequenceCommand>>();
        // Before a scene has provided anything, asking is an error that names the type, not a null
        // result.
        var error = Assert.Throws<NullReferenceException>(locator.Get);
        Assert.Equal("Provider for type Core.Sequences.IVipWindowSequenceCommand is not set.", error.Message);

        Load(Vip);
        var first = locator.Get();
        Assert.Same(_client.Get<IVipWindowSequenceCommand>(Vip), first);

        Load("Another");
        Assert.Same(_client.Get<IVipWindowSequenceCommand>("Another"), locator.Get());

        // Vip goes while Another stays loaded. Loaded again, Vip is the newest and has a new
        // sequence, so an instance kept from before would be caught.
        _client.Awaits(_client.Game.Run(() => _client.Game.Scenes.Unload(Vip)));
        Load(Vip);
        Assert.NotSame(first, locator.Get());
        Assert.Same(_client.Get<IVipWindowSequenceCommand>(Vip), locator.Get());
    }

    [Fact]
    public void Without_a_locator_above_the_scene_says_what_is_missing()
    {
        _client.Register<LostScene>(Vip);

        var loading = _client.Game.Run(() => _client.Game.Scenes.Load(Vip));
        _client.Game.Frame(TestClient.Step);

        // The task wraps the failure in an AggregateException, so the scene's own message is one
        // level further in.
        Assert.Contains("RegisterResourceLocator", loading.Exception!.InnerException!.Message);
        Assert.NotEmpty(_client.TakeErrors());
    }

    private void Load(string scene) => _client.Awaits(_client.Game.Run(() => _client.Game.Scenes.Load(scene)));

    private sealed class VipScene : Scene
    {
        protected override void Build(Node root) { }

        protected override void Install(Bindings bind)
        {
            bind.Single<IVipWindowSequenceCommand, VipSequence>();
            bind.Provides<IVipWindowSequenceCommand>();
        }
    }

    /// <summary>
    /// Provides its concrete class, for which no locator is registered above, where VipScene
    /// provides the interface.
    /// </summary>
    private sealed class LostScene : Scene
    {
        protected override void Build(Node root) { }

        protected override void Install(Bindings bind)
        {
            bind.Single<VipSequence>();
            bind.Provides<VipSequence>();
        }
    }

    private sealed class VipSequence : IVipWindowSequenceCommand
    {
        public Task Execute(CancellationToken token) => Task.CompletedTask;
    }
}
