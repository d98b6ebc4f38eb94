namespace Engine.Tests;

public sealed class FrameOrderTests
{
    [Fact]
    public void Everything_in_a_frame_has_its_place()
    {
        using var loop = new TestLoop();
        var heard = new List<string>();
        var (game, clock) = (loop.Game, loop.Clock);
        var canvas = loop.Root.Canvas(0);
        var row = loop.Run(() =>
        {
            canvas.Page.Child("Button").Fill().Add(new Button()).Clicked += () => heard.Add("input");
            canvas.Page.Child("Probe").Add(new Probe(heard));
            return canvas.Page.Child("Row").Add(new Row(heard));
        });
        loop.Frame(2);
        heard.Clear();

        loop.Run(() =>
        {
            canvas.Page.Child("New").Add(new Starter(heard));
            Say("end of frame", clock.EndOfFrame());
            clock.After(0, () => heard.Add("due"));
            Say("frame wait", clock.NextFrame());
            Tweening.Of(null, () => 0f, _ => { }, 1f, 0).Ended(() => heard.Add("tween"));
            game.Input.PointerDown(game.View.Pixels / 2);
            game.Input.PointerUp(game.View.Pixels / 2);
            row.Mark();
        });
        game.Post(() => heard.Add("posted"));
        loop.Frame();
        Assert.Equal(["posted", "input", "start", "frame wait", "due", "update", "tween", "late update", "layout", "end of frame"], heard);

        async void Say(string what, Task wait)
        {
            await wait;
            heard.Add(what);
        }
    }

    [Fact]
    public async Task Results_of_other_threads_come_back_to_the_loop()
    {
        using var loop = new TestLoop();
        var thread = 0;
        var work = loop.Run(async () =>
        {
            await Task.Run(() => Thread.Sleep(5));
            Assert.Same(loop.Game, GameLoop.Current);
            thread = Environment.CurrentManagedThreadId;
        });
        await Task.Delay(20);
        var here = await Task.Factory.StartNew(() =>
        {
            while (!work.IsCompleted)
                loop.Frame();
            return Environment.CurrentManagedThreadId;
        }, TaskCreationOptions.LongRunning);
        await work;
        Assert.Equal(here, thread);
    }

    [Fact]
    public void Further_frames_follow_at_once_while_one_leads_to_the_next()
    {
        using var loop = new TestLoop();
        var game = loop.Game;
        Assert.False(game.IsUrgent);
        game.Post(() => { });
        Assert.True(game.IsUrgent);
        loop.Frame();
        Assert.False(game.IsUrgent);

        // What doesn't come in the next frame may take long, and must not keep the processor busy.
        loop.Run(() => loop.Clock.Until(() => false).Detach());
        Assert.True(game.IsUrgent);
        loop.Frame();
        Assert.False(game.IsUrgent);
    }

    [Fact]
    public void Work_without_end_does_not_keep_the_window_from_showing_the_game()
    {
        using var loop = new TestLoop();
        loop.Game.Post(Again);
        Assert.True(Task.Run(() => loop.Game.PlayUnseen(Task.CompletedTask)).Wait(TimeSpan.FromMinutes(1)));

        void Again() => loop.Game.Post(Again);
    }

    [Fact]
    public void Two_games_live_side_by_side()
    {
        using var one = new TestLoop();
        using var other = new TestLoop();
        one.Run(() =>
        {
            Assert.Same(one.Game, GameLoop.Current);
            other.Run(() => Assert.Same(other.Game, GameLoop.Current));
            Assert.Same(one.Game, GameLoop.Current);
        });
        Assert.False(GameLoop.IsRunning);
    }

    private sealed class Probe(List<string> heard) : Component, IUpdate, ILateUpdate
    {
        public void Update() => heard.Add("update");
        public void LateUpdate() => heard.Add("late update");
    }

    private sealed class Starter(List<string> heard) : Component
    {
        protected override void Start() => heard.Add("start");
    }

    private sealed class Row(List<string> heard) : LayoutGroup
    {
        protected override void Lay(int axis)
        {
            if (axis == 0)
                heard.Add("layout");
        }
    }
}
