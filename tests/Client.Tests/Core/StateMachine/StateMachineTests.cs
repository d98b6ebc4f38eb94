/*
 * Tests the stack of open layers: loading a layer over another or in its place, the commands that
 * do so under a context restriction, and the back key that closes the top one. Layer notes in
 * IsOpen whether it is loaded, so the tests can see the effect of each step on both layers.
 */
namespace Client.Tests.Core.StateMachine;

public sealed class StateMachineTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly IStateMachine _states;
    private readonly Layer _table;
    private readonly Layer _menu;

    public StateMachineTests()
    {
        _states = _client.Get<IStateMachine>();
        (_table, _menu) = (Make<Layer>(), Make<Layer>());
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void One_press_of_the_back_key_closes_one_layer_the_top_one()
    {
        _client.Run(() =>
        {
            _states.Load(_table);
            _states.Load(_menu);
        });

        Press();
        Assert.Equal((true, false), (_table.IsOpen, _menu.IsOpen));
        Press();
        Assert.Equal((false, false), (_table.IsOpen, _menu.IsOpen));
        // A press with nothing left to close must pass without an error.
        Press();
        Assert.Null(_states.LastState);
    }

    [Fact]
    public void A_layer_opens_over_or_instead_of_the_one_before_where_its_context_allows()
    {
        // The menu may open only in the Game context and goes on top. The table may open in any
        // context and replaces what is open.
        var openMenu = Make<LoadAdditionalStateCommand<Layer>>(_menu, ExecutionContext.Game);
        var openTable = Make<LoadStateCommand<Layer>>(_table, true, ExecutionContext.Any);

        _client.Run(() =>
        {
            // The Game context is not active yet, so the command reports the restriction as its
            // result and loads nothing.
            openMenu.Run(result => Assert.Equal(FailureReason.ContextRestriction, result.FailureReason));
            Assert.Null(_states.LastState);

            openTable.Run();
            _client.Contexts.ActivateContext(ExecutionContext.Game);
            openMenu.Run();
            Assert.Equal((true, true), (_table.IsOpen, _menu.IsOpen));

            // The menu has to close although it was opened last and on top of the table.
            openTable.Run();
            Assert.Equal((true, false), (_table.IsOpen, _menu.IsOpen));
        });
    }

    [Fact]
    public void Closing_where_nothing_is_open_is_no_failure() => _client.Run(() =>
        _client.Get<UnloadTopStateCommand>().Run(result => Assert.True(result.IsSuccess)));

    private void Press()
    {
        // The key is handled in the next frame, so pressing it without one would change nothing
        // yet.
        _client.Game.Input.KeyDown(Key.Escape);
        _client.Frame();
    }

    /// <summary>
    /// Creates the object from the root scene's container, with the given arguments handed to its
    /// constructor alongside what the container supplies.
    /// </summary>
    private T Make<T>(params object[] arguments) =>
        _client.Game.Run(() => _client.Game.Scenes.Get(SceneNames.Root)!.Container.Make<T>(arguments));

    private sealed class Layer : BaseState
    {
        public bool IsOpen { get; private set; }

        public override void OnLoad()
        {
            base.OnLoad();
            IsOpen = true;
        }

        public override void OnUnload()
        {
            base.OnUnload();
            IsOpen = false;
        }
    }
}
