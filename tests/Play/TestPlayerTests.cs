using System.Numerics;

namespace Play;

/// <summary>The player of the other tests does what a real one could, and no more.</summary>
public sealed class TestPlayerTests : IDisposable
{
    private readonly TestPlayer _player = TestPlayer.Start();
    private readonly List<string> _heard = [];

    public TestPlayerTests()
    {
        Desk.Heard = _heard;
        // The game's own screens stay away, so that nothing else moves.
        foreach (var name in new[] { SceneNames.SystemMessage, SceneNames.Reconnect, SceneNames.Lobby_Background, SceneNames.LoginScreen })
            _player.Game.Scenes.Register(name, typeof(Empty));
        _player.Game.Scenes.Register("Desk", typeof(Desk));
        _player.Game.Run(() => _player.Game.Scenes.Load("Desk").Detach());
        _player.Passes(0.1);
    }

    public void Dispose() => _player.Dispose();

    private string Refusal(Action action) => Assert.Throws<PlayException>(action).Message;

    [Fact]
    public void He_taps_what_a_tap_can_reach_and_tells_what_is_in_the_way()
    {
        _player.Taps("Open");
        _player.Taps("Desk/Left/Row");
        _player.Taps("Desk/Row[1]");
        Assert.Equal(["Open", "Left", "Right"], _heard);
        Assert.Contains("Desk/Canvas/Page/Left/Row", Refusal(() => _player.Taps("Row")));
        Assert.Contains("'Desk/Canvas/Page/Lid' lies above it", Refusal(() => _player.Taps("Covered")));
        Assert.Contains("it is switched off", Refusal(() => _player.Taps("Off")));
        Assert.Contains("'Desk/Canvas/Page/Hidden' is not active", Refusal(() => _player.Taps("Hidden")));
        Assert.Contains("outside the window", Refusal(() => _player.Taps("Far")));
        Assert.Contains("there is none", Refusal(() => _player.Taps("Nowhere")));
        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void He_waits_for_what_comes_soon_and_two_taps_are_two()
    {
        _player.Game.Run(() => _player.Game.Clock.After(3, () => _player.Game.Scenes.Root("Desk")!.Find("Hidden")!.Active = true));
        _player.Taps("Hidden");
        _player.Taps("Hidden");
        Assert.Equal(["Hidden", "Hidden"], _heard);
        Assert.InRange(_player.World.Now, 3, 4);
    }

    [Fact]
    public void He_reads_without_tags_and_only_what_is_shown()
    {
        _player.Sees("YOUR turn");
        Assert.Equal("Your turn, Anna", _player.Reads("Title"));
        Assert.DoesNotContain(_player.Texts(), t => t.Contains("secret"));
        Assert.Contains("'Your turn, Anna'", Refusal(() => _player.Sees("secret", atMost: 1)));
        Assert.Contains("failure-", Refusal(() => _player.Heard("Win")));
    }

    [Fact]
    public void Errors_of_the_client_fail_the_test()
    {
        _player.Game.Run(() => _player.Game.Clock.After(1, () => throw new InvalidOperationException("broken")));
        Assert.Contains("broken", Refusal(() => _player.Passes(2)));
    }

    [Fact]
    public void Time_without_movement_costs_few_frames()
    {
        _player.Passes(5);
        var frames = _player.Game.Clock.Frame;
        _player.Passes(60);
        Assert.InRange(_player.Game.Clock.Frame - frames, 1, 400);
        Assert.Equal(65.1, _player.Game.Clock.Now, 0.001);
    }

    private sealed class Empty : Scene
    {
        protected override void Build(Node root) { }
    }

    private sealed class Desk : Scene
    {
        [ThreadStatic] public static List<string>? Heard;

        protected override void Build(Node root)
        {
            var page = root.Canvas(100).Page;
            var heard = Heard!;
            Button(page, "Open", 0, 600);
            Button(page.Child("Left").Centre(300, 100, -300), "Row", 0, 0, "Left");
            Button(page.Child("Right").Centre(300, 100, 300), "Row", 0, 0, "Right");
            Button(page, "Covered", 0, -300);
            page.Child("Lid").Centre(400, 200, 0, -300).Hit = true;
            Button(page, "Off", 0, 300).Interactable = false;
            Button(page, "Hidden", 0, -600).Node.Active = false;
            Button(page, "Far", 3000, 0);
            page.Child("Title").Centre(800, 80, 0, 800).Add(new Label { Text = "Your turn, <color=#FF0000>Anna</color>" });
            page.Child("Secret").Centre(800, 80, 0, 800).Add(new Label { Text = "secret", Shown = false });

            Button Button(Node parent, string name, float x, float y, string? says = null)
            {
                var button = parent.Child(name).Centre(200, 100, x, y).Add(new Button());
                button.Clicked += () => heard.Add(says ?? name);
                return button;
            }
        }
    }
}
