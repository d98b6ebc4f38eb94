using Client.Tests.Core;

namespace Client.Tests.Components.Common;

public sealed class CounterTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void What_has_come_is_counted_when_it_can_be_seen_and_what_has_gone_is_gone()
    {
        var canvas = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Bars));
        var counter = _client.Game.Run(() => canvas.Page.Child("Chips").Centre(260, 64).Add(new Counter(Art.Icons.Chips, canBuy: false)));

        Assert.Equal("500", After(500, 0));
        Assert.NotEqual("900", After(900, 0.3));
        Assert.Equal("900", After(900, 0.9));
        Assert.Equal("300", After(300, 0));

        // What shows the gift comes a moment behind the balance.
        Assert.Equal("300", After(350, 0.1));
        _client.Run(() => counter.IsHeld = true);
        _client.Passes(1);
        Assert.Equal("300", counter.Label.Text);
        _client.Run(() => counter.IsHeld = false);
        _client.Passes(0.7);
        Assert.Equal("350", counter.Label.Text);
        Assert.Equal("300", After(300, 0));

        canvas.Shown = false;
        Assert.Equal("300", After(400, 1));
        canvas.Shown = true;
        _client.Run(() => counter.CatchUp());
        _client.Passes(0.7);
        Assert.Equal("400", counter.Label.Text);

        string After(long amount, double seconds)
        {
            _client.Run(() => counter.Amount = amount);
            if (seconds > 0)
                _client.Passes(seconds);
            return counter.Label.Text;
        }
    }
}
