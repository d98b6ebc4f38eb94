using Components.MessageBox;

namespace Client.Tests.Components.MessageBox;

public class ReconnectSceneTests
{
    [Fact]
    public void It_says_what_one_waits_for_and_the_next_time_that_it_reconnects()
    {
        using var client = new TestClient();
        client.Register<ReconnectScene>("Box");
        client.Run(() => client.Director.LoadAndActivate("Box"));
        client.Passes(0.2);
        var message = client.Game.Scenes.Root("Box")!.Find("Message")!.Need<Label>();

        client.Fire(new SetTextForMessageBoxSignal("waiting for Anna"));
        Assert.Equal("waiting for Anna", message.Text);

        client.Run(() => client.Director.Deactivate("Box", false));
        client.Passes(0.2);
        Assert.Equal(client.Game.Terms.Find("reconnecting"), message.Text);
    }
}
