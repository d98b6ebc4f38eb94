#if DEBUG
using Components.Events;
using Protocol;
using Protocol.Lobby;
using Protocol.Realtime;

namespace Client.Tests.DebugTools;

public sealed class DebugsSceneTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Canvas _content;

    public DebugsSceneTests() => _content = _client.Game.Scenes.Root(SceneNames.Debugs)!.Below<Canvas>().First();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void The_tools_come_by_a_key_or_by_a_long_swipe_from_the_upper_edge()
    {
        Assert.False(_content.Shown);
        _client.Game.Input.KeyDown(Key.F12);
        _client.Frame();
        Assert.True(_content.Shown);

        Swipe(from: 400, to: 900);
        Swipe(from: 5, to: 60);
        Assert.True(_content.Shown);
        Swipe(from: 5, to: 900);
        Assert.False(_content.Shown);
    }

    [Fact]
    public void A_worse_network_is_set_on_the_panel()
    {
        _client.Run(() => _content.Shown = true);
        var lag = _content.Node.Find("Lag")!;
        Press(lag);
        Press(_content.Node.Find("Simulation")!);
        _client.Passes(1.1);

        var simulation = _client.Get<RealtimeClient>().Simulation;
        Assert.True(simulation.IsEnabled);
        Assert.Equal(500, simulation.IncomingLag, 5.0);
    }

    [Fact]
    public void The_timed_events_are_changed_on_the_panel_until_the_server_tells_them_anew()
    {
        var events = _client.Get<ActiveEvents>();
        _client.Run(() =>
        {
            _content.Shown = true;
            events.Sync([new EventEntry(7, EventTypeId.ComboMania, AssetName: "skin1", TimeLeft: 10)]);
        });
        Press(_content.Node.Find("New run")!);
        var combomania = events.Find(EventTypeId.ComboMania)!;
        Assert.Equal((8, "skin2", 1000), (combomania.UniqueId.Value, combomania.AssetName, combomania.TimeRemaining));

        Press(_content.Node.Find("Events")!);
        Assert.Equal(4, events.Events.Count);
        Press(_content.Node.Find("No run")!);
        Assert.Null(events.Find(EventTypeId.ComboMania));
    }

    private void Press(Node node)
    {
        var place = _client.Game.View.ToPixel(node.ToWorld(node.Rect.Middle));
        _client.Game.Input.PointerDown(place);
        _client.Game.Input.PointerUp(place);
        _client.Frame();
    }

    private void Swipe(float from, float to)
    {
        _client.Game.Input.PointerDown(new Vector2(270, from));
        _client.Frame();
        _client.Game.Input.PointerMove(new Vector2(270, to));
        _client.Frame();
        _client.Game.Input.PointerUp(new Vector2(270, to));
        _client.Frame();
    }
}
#endif
