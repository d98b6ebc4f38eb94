namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];
    private float _value;

    public void Dispose() => _loop.Dispose();

    /// <summary>A tween of a plain number, telling of all its moments.</summary>
    private Tween To(float to, double seconds, string name = "") => Silent(to, seconds)
        .Started(() => _heard.Add($"started {name}".Trim())).Looped(() => _heard.Add($"looped {name}".Trim())).Ended(() => _heard.Add($"ended {name}".Trim()));

    private ValueTween<float> Silent(float to, double seconds) => Tweening.Of(null, () => _value, v => _value = v, to, seconds);

    [Fact]
    public void It_begins_in_the_next_frame_and_ends_exactly_in_the_first_one_after_its_length()
    {
        _loop.Run(() => To(10, 0.5).Ease(Ease.Linear));
        // What runs after building it, in the same call, still sets the start.
        _value = 4;
        Assert.Empty(_heard);
        _loop.Frame();
        Assert.Equal(["started"], _heard);
        Assert.Equal(4 + 6 / 30f, _value, 0.001f);
        _loop.Frame(28);
        Assert.Equal(["started"], _heard);
        _loop.Frame();
        Assert.Equal(10, _value);
        Assert.Equal(["started", "looped", "ended"], _heard);
    }

    [Fact]
    public void A_tween_without_length_ends_in_the_next_frame()
    {
        var (done, timeline) = _loop.Run(() => (To(3, 0).Done(), new Timeline().Done()));
        Assert.False(done.IsCompleted || timeline.IsCompleted);
        _loop.Frame();
        Assert.True(done.IsCompletedSuccessfully && timeline.IsCompletedSuccessfully);
        Assert.Equal(3, _value);
        Assert.Equal(["started", "looped", "ended"], _heard);
    }

    [Fact]
    public void Where_it_begins_is_written_at_once_or_when_its_time_comes()
    {
        _loop.Run(() => Silent(1, 1).From(5));
        Assert.Equal(5, _value);
        _loop.Run(() => Silent(1, 1).FromLater(8).Delay(0.1));
        Assert.Equal(5, _value);
        _loop.Passes(0.2);
        Assert.InRange(_value, 4, 8);
    }

    [Fact]
    public void A_delay_comes_once_before_the_first_round_and_again_after_a_restart()
    {
        var tween = _loop.Run(() => To(1, 0.5).Delay(0.5).Loop(2).Keep());
        _loop.Passes(0.48);
        Assert.Empty(_heard);
        _loop.Passes(0.52);
        Assert.Equal(["started", "looped"], _heard);
        _loop.Passes(0.5);
        Assert.Equal(["started", "looped", "looped", "ended"], _heard);
        _heard.Clear();
        _loop.Run(tween.Restart);
        Assert.Equal(0, _value);
        _loop.Passes(0.45);
        Assert.Equal(0, _value);
        _loop.Passes(1.05);
        Assert.Equal(["looped", "looped", "ended"], _heard);
    }

    [Fact]
    public void Rounds_begin_at_the_values_read_first_and_may_run_to_and_fro()
    {
        _value = 2;
        _loop.Run(() => Silent(4, 0.5).Ease(Ease.Linear).Loop(Tween.Endless, back: true));
        var seen = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            _loop.Passes(0.25);
            seen.Add(MathF.Round(_value, 2));
        }
        Assert.Equal([3, 4, 3, 2, 3, 4, 3, 2], seen);
        _loop.Run(() => Silent(9, 0.5).Ease(Ease.Linear).Loop(2));
        _loop.Passes(0.75);
        Assert.InRange(_value, 2, 9);
    }

    [Theory]
    [InlineData(StopAt.Here, false, new string[0])]
    [InlineData(StopAt.End, true, new[] { "ended" })]
    [InlineData(StopAt.EndWithSteps, true, new[] { "looped", "ended" })]
    public void Stopping_says_where_it_ends_and_what_is_still_told(StopAt at, bool atEnd, string[] told)
    {
        var tween = _loop.Run(() => To(1, 1));
        _loop.Passes(0.5);
        _heard.Clear();
        _loop.Run(() =>
        {
            tween.Stop(at);
            tween.Stop(StopAt.End);
        });
        Assert.Equal(atEnd, _value == 1);
        Assert.Equal(told, _heard);
        var value = _value;
        _loop.Passes(1);
        Assert.Equal(value, _value);
        Assert.Throws<InvalidOperationException>(() => _loop.Run(tween.Play));
    }

    [Fact]
    public void Stopped_at_its_end_before_it_began_it_still_gets_there()
    {
        _loop.Run(() => To(7, 1).Delay(2).Stop(StopAt.End));
        Assert.Equal(7, _value);
        Assert.Equal(["ended"], _heard);
    }

    [Fact]
    public void An_endless_one_has_no_end_and_stops_where_it_is()
    {
        var tween = _loop.Run(() => To(1, 1).Loop(Tween.Endless));
        _loop.Passes(0.5);
        _heard.Clear();
        _loop.Run(() => tween.Stop(StopAt.End));
        Assert.InRange(_value, 0.1f, 0.99f);
        Assert.Empty(_heard);
    }

    [Fact]
    public void Waiting_ends_however_the_tween_ends()
    {
        using var source = new CancellationTokenSource();
        var (whole, stopped, cancelled, paused, gone) = _loop.Run(() =>
        {
            var node = _loop.Root.Child("Gone");
            var stopped = Silent(1, 9);
            var result = (Silent(1, 0.1).Done(), stopped.Done(), Silent(5, 9).Done(source.Token, StopAt.End), Silent(1, 0.1).Paused().Done(), node.MoveTo(Vector2.One, 9).Done());
            stopped.Stop();
            node.Destroy();
            return result;
        });
        Assert.True(stopped.IsCompletedSuccessfully);
        _loop.Passes(0.1);
        Assert.True(whole.IsCompletedSuccessfully && paused.IsCompletedSuccessfully && gone.IsCompletedSuccessfully);
        _loop.Run(() =>
        {
            source.Cancel();
            Assert.True(cancelled.IsCanceled);
            Assert.Equal(5, _value);
            Assert.True(Silent(6, 9).Done(source.Token, StopAt.End).IsCanceled);
            Assert.Equal(6, _value);
        });
    }

    [Fact]
    public void A_paused_one_waits_and_plays_from_the_next_frame_on()
    {
        var tween = _loop.Run(() => Silent(6, 0.1).Ease(Ease.Linear).Paused());
        _loop.Passes(1);
        Assert.Equal(0, _value);
        _loop.Run(tween.Play);
        _loop.Frame(2);
        Assert.Equal(2, _value, 0.001f);
        _loop.Run(tween.Pause);
        _loop.Passes(1);
        Assert.Equal(2, _value, 0.001f);
    }

    [Fact]
    public void It_runs_back_and_can_be_kept_for_another_time()
    {
        var tween = _loop.Run(() => To(6, 0.1).Ease(Ease.Linear).Keep());
        _loop.Passes(0.1);
        Assert.Equal(6, _value);
        _heard.Clear();
        _loop.Run(tween.PlayBack);
        _loop.Frame(3);
        Assert.Equal(3, _value, 0.001f);
        _loop.Frame(3);
        Assert.Equal(0, _value);
        Assert.Empty(_heard);
        _loop.Run(tween.Play);
        _loop.Frame(6);
        Assert.Equal(6, _value);
        Assert.Equal(["looped", "ended"], _heard);
    }

    [Fact]
    public void Of_two_on_one_value_the_one_that_started_later_wins()
    {
        _loop.Run(() =>
        {
            var first = Silent(100, 1).Paused();
            Silent(-100, 1);
            _loop.Clock.After(0.1, first.Play);
        });
        _loop.Passes(0.5);
        Assert.InRange(_value, 1, 100);
    }

    [Fact]
    public void Additions_run_together_and_turns_take_the_way_they_are_told()
    {
        var node = _loop.Run(() =>
        {
            var node = _loop.Root.Child("Node");
            node.Angle = 350;
            node.MoveBy(new Vector2(1, 0), 0.5);
            node.MoveBy(new Vector2(0.5f), 0.25);
            node.TurnTo(10, 0.5).Ease(Ease.Linear);
            return node;
        });
        _loop.Passes(0.25);
        Assert.Equal(0, MathF.IEEERemainder(node.Angle, 360), 0.01f);
        _loop.Passes(0.25);
        Assert.Equal(1.5f, node.Anchored.X, 0.0001f);
        Assert.Equal(0.5f, node.Anchored.Y, 0.0001f);
        Assert.Equal(10, node.Angle, 0.001f);
        _loop.Run(() => node.TurnTo(-350, 1, Turn.Full).Ease(Ease.Linear));
        _loop.Passes(0.5);
        Assert.Equal(190, node.Angle, 0.01f);
        _loop.Passes(0.5);
        Assert.Equal(10, node.Angle, 0.01f);
    }

    [Fact]
    public void A_shake_ends_where_it_began_and_is_the_same_each_time()
    {
        Assert.Equal(Shake(), Shake());

        static List<Vector2> Shake()
        {
            using var loop = new TestLoop(seed: 5);
            var node = loop.Run(() =>
            {
                var node = loop.Root.Child("Node");
                node.Anchored = new Vector2(3, 4);
                node.Shake(0.5, new Vector2(20, 0), degrees: 5, randomness: 90);
                return node;
            });
            var places = new List<Vector2>();
            for (var i = 0; i < 30; i++)
            {
                loop.Frame();
                places.Add(node.Anchored);
            }
            Assert.Equal((new Vector2(3, 4), 0f), (node.Anchored, node.Angle));
            Assert.True(places.Distinct().Count() > 20);
            return places;
        }
    }

    [Fact]
    public void An_end_callback_may_play_it_again()
    {
        var rounds = 0;
        _loop.Run(() =>
        {
            Tween tween = null!;
            tween = Silent(1, 0.1).Keep().Ended(() =>
            {
                if (++rounds < 3)
                    tween.Restart();
            });
        });
        _loop.Passes(1);
        Assert.Equal(3, rounds);
        Assert.True(_loop.Game.IsStill);
    }

    [Fact]
    public void Eases_begin_at_0_and_end_at_1_and_curves_go_through_their_keys()
    {
        foreach (var field in typeof(Ease).GetFields())
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            Assert.True(field.Name.Contains("InOut") == (MathF.Abs(ease.At(0.5f) - 0.5f) < 0.001f) || field.Name == "Linear", field.Name);
        }
        var curve = new Curve((0, 0), (0.25f, 1), (1, 0));
        Assert.Equal([0, 1, 0], new[] { 0, 0.25f, 1 }.Select(curve.At));
        Assert.All(Enumerable.Range(0, 100), i => Assert.InRange(curve.At(i / 100f), 0, 1));
    }
}
