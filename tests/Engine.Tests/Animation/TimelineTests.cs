namespace Engine.Tests;

public sealed class TimelineTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];
    private readonly Dictionary<string, float> _values = new() { ["a"] = 0, ["b"] = 0, ["c"] = 0, ["d"] = 0 };

    public void Dispose() => _loop.Dispose();

    private Tween To(string name, float to, double seconds) =>
        Tweening.Of(null, () => _values[name], v => _values[name] = v, to, seconds).Ease(Ease.Linear)
            .Started(() => _heard.Add($"{name} starts")).Ended(() => _heard.Add($"{name} ends"));

    private Action Say(string word) => () => _heard.Add(word);

    [Fact]
    public void Steps_follow_accompany_and_overlap()
    {
        var timeline = _loop.Run(() => new Timeline().Then(To("a", 1, 0.4)).With(To("b", 1, 0.2)).Then(To("c", 1, 0.2)).At(0.1, To("d", 0, 0)).Wait(0.4).Then(Say("last")));
        Assert.Equal(1, timeline.Length, 6);
        _loop.Passes(0.2);
        Assert.Equal((0.5f, 1f, 0f), (MathF.Round(_values["a"], 3), _values["b"], _values["c"]));
        _loop.Passes(0.8);
        Assert.Equal(["a starts", "b starts", "d starts", "d ends", "b ends", "a ends", "c starts", "c ends", "last"], _heard);
    }

    [Fact]
    public void Steps_passed_in_one_frame_run_by_time_ends_before_starts_then_as_put_in()
    {
        _loop.Run(() => new Timeline()
            .Call(0.03, Say("late")).Call(0.01, Say("first")).Call(0.02, Say("second")).Call(0.02, Say("third"))
            .At(0.02, To("b", 1, 0.1)).At(0, To("a", 1, 0.02)));
        _loop.Frame(1, 0.05);
        Assert.Equal(["a starts", "first", "a ends", "second", "third", "b starts", "late"], _heard);
    }

    [Fact]
    public void A_step_reads_where_it_begins_when_its_time_comes()
    {
        _loop.Run(() => new Timeline().Then(To("a", 10, 0.1)).Then(To("a", 20, 0.1)));
        _loop.Frame(9);
        Assert.Equal(15, _values["a"], 0.01f);
        _loop.Frame(3);
        Assert.Equal(20, _values["a"]);
    }

    [Fact]
    public void Calls_and_until_lengthen_it()
    {
        var ended = false;
        var timeline = _loop.Run(() => (Timeline)new Timeline().Call(0.2, Say("call")).Until(1.4).Ended(() => ended = true));
        Assert.Equal(1.4, timeline.Length);
        _loop.Passes(1.3);
        Assert.False(ended);
        _loop.Passes(0.1);
        Assert.True(ended);
    }

    [Theory]
    [InlineData(StopAt.Here, 0.5f, 0f, new string[0])]
    [InlineData(StopAt.End, 1f, 1f, new[] { "whole" })]
    [InlineData(StopAt.EndWithSteps, 1f, 1f, new[] { "a ends", "call", "b starts", "b ends", "whole" })]
    public void Stopping_skips_the_steps_or_runs_them(StopAt at, float a, float b, string[] told)
    {
        var timeline = _loop.Run(() => new Timeline().Then(To("a", 1, 0.4)).Then(Say("call")).Then(To("b", 1, 0.4)).Ended(Say("whole")));
        _loop.Passes(0.2);
        _heard.Clear();
        _loop.Run(() => timeline.Stop(at));
        Assert.Equal((a, b), (MathF.Round(_values["a"], 3), _values["b"]));
        Assert.Equal(told, _heard);
        _loop.Passes(1);
        Assert.Equal(told, _heard);
    }

    [Fact]
    public void Calls_count_in_every_round_and_values_begin_anew()
    {
        _values["a"] = 3;
        _loop.Run(() => new Timeline().Then(Say("0")).Then(To("a", 5, 0.25)).Then(Say("1")).Loop(3));
        _loop.Passes(0.5);
        Assert.Equal(["0", "a starts", "a ends", "1", "0", "a ends", "1"], _heard[..7]);
        _loop.Frame(3);
        Assert.Equal(3.4f, _values["a"], 0.01f);
        _loop.Passes(0.3);
        Assert.Equal(3, _heard.Count(h => h == "0"));
        Assert.Equal(3, _heard.Count(h => h == "1"));
        Assert.Equal(5, _values["a"]);
    }

    [Fact]
    public void To_and_fro_it_passes_its_steps_backwards()
    {
        _loop.Run(() => new Timeline().Then(To("a", 1, 0.2)).Then(To("b", 1, 0.2)).Loop(2, back: true));
        _loop.Passes(0.4);
        Assert.Equal((1f, 1f), (_values["a"], _values["b"]));
        _loop.Passes(0.1);
        Assert.Equal((1f, 0.5f), (_values["a"], MathF.Round(_values["b"], 3)));
        _loop.Passes(0.2);
        Assert.Equal((0.5f, 0f), (MathF.Round(_values["a"], 3), _values["b"]));
        _loop.Passes(0.1);
        Assert.Equal((0f, 0f), (_values["a"], _values["b"]));
    }

    [Fact]
    public void An_ease_on_the_whole_bends_its_time_on_top_of_the_steps_own()
    {
        _loop.Run(() => new Timeline().Then(To("a", 1, 0.5)).Then(To("b", 1, 0.5)).Ease(Ease.InQuad));
        _loop.Passes(0.5);
        // Half of the time is a quarter of the way.
        Assert.Equal((0.5f, 0f), (MathF.Round(_values["a"], 3), _values["b"]));
        _loop.Passes(0.5);
        Assert.Equal((1f, 1f), (_values["a"], _values["b"]));
        Assert.Equal(["a starts", "a ends", "b starts", "b ends"], _heard);
    }

    [Fact]
    public void A_paused_tween_plays_as_its_part_with_its_delay_and_loops()
    {
        var timeline = _loop.Run(() => new Timeline().Then(To("a", 1, 0.2).Paused().Delay(0.2).Loop(2)).With(To("b", 1, 0.1)));
        Assert.Equal(0.6, timeline.Length, 6);
        _loop.Passes(0.2);
        Assert.Equal((0f, 1f), (_values["a"], _values["b"]));
        _loop.Passes(0.1);
        Assert.Equal(0.5f, _values["a"], 0.001f);
        _loop.Passes(0.2);
        Assert.Equal(0.5f, _values["a"], 0.001f);
        _loop.Passes(0.1);
        Assert.Equal(1, _values["a"]);
        Assert.Equal(["b starts", "b ends", "a starts", "a ends"], _heard);
    }

    [Fact]
    public void Timelines_stand_within_timelines()
    {
        _loop.Run(() => new Timeline().Wait(0.1)
            .Then(new Timeline().Then(Say("in")).Then(To("a", 1, 0.1)).Then(Say("out")).Ended(Say("inner")))
            .Then(To("b", 1, 0.1)).Ended(Say("outer")));
        _loop.Passes(0.3);
        Assert.Equal(["in", "a starts", "a ends", "out", "inner", "b starts", "b ends", "outer"], _heard);
        Assert.Equal((1f, 1f), (_values["a"], _values["b"]));
    }

    [Fact]
    public void Kept_it_plays_again_and_back_from_its_end()
    {
        var timeline = _loop.Run(() => new Timeline().Then(To("a", 1, 0.1)).Then(Say("call")).Keep());
        _loop.Passes(0.1);
        _heard.Clear();
        _loop.Run(timeline.Restart);
        Assert.Equal(0, _values["a"]);
        _loop.Passes(0.1);
        Assert.Equal(["a ends", "call"], _heard);
        _loop.Run(timeline.PlayBack);
        _loop.Passes(0.1);
        Assert.Equal(0, _values["a"]);
    }

    [Fact]
    public void It_ends_with_its_node_silently()
    {
        var node = _loop.Run(() =>
        {
            var node = _loop.Root.Child("Node");
            new Timeline().Then(To("a", 1, 0.2)).Then(Say("call")).Ended(Say("whole")).On(node);
            return node;
        });
        _loop.Passes(0.1);
        _heard.Clear();
        _loop.Run(node.Destroy);
        _loop.Passes(1);
        Assert.Empty(_heard);
        Assert.Equal(0.5f, _values["a"], 0.001f);
        Assert.True(_loop.Game.IsStill);
    }
}
