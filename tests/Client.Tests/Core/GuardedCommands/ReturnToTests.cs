namespace Client.Tests.Core.GuardedCommands;

public sealed class ReturnToTests
{
    /// <summary>A popup may outlive the screen it came over: the match is over, and he is home.</summary>
    [Theory]
    [InlineData(ExecutionContext.Game, SceneNames.Game)]
    [InlineData(ExecutionContext.PostGame, SceneNames.Game)]
    [InlineData(ExecutionContext.DuelCreation, SceneNames.SelectGameScene)]
    [InlineData(ExecutionContext.Shop, SceneNames.Shop_Main)]
    public void What_lay_below_a_popup_takes_input_again_only_where_it_still_is(ExecutionContext below, string scene)
    {
        using var client = new TestClient(scene);
        client.Run(() => client.Contexts.ReturnTo(below, client.Director));
        Assert.False(client.Contexts.IsActive(below));

        client.Run(() => client.Director.LoadAndActivate(scene));
        client.Run(() => client.Contexts.DeactivateContext(below));
        client.Run(() => client.Contexts.ReturnTo(below, client.Director));
        Assert.True(client.Contexts.IsActive(below));
    }
}
