namespace Engine.Tests;

public sealed class ClockTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];

    private Clock Clock => _loop.Clock;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_stall_costs_one_short_step()
    {
        var before = Clock.Now;
        _loop.Frame(step: 3600);
        Assert.Equal(before + Clock.LongestStep, Clock.Now, 9);
    }

    [Theory]
    [InlineData(1 / 60.0, 600)]
    [InlineData(0.02, 500)]
    [InlineData(1 / 90.0, 900)]
    public void Ten_seconds_take_as_many_frames_as_they_should(double step, int frames)
    {
        var wait = _loop.Run(() => Clock.Seconds(10));
        _loop.Frame(frames - 1, step);
        Assert.False(wait.IsCompleted);
        _loop.Frame(1, step);
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void A_wait_never_ends_inside_the_call_that_began_it()
    {
        _loop.Run(() =>
        {
            Clock.Until(() => true).ContinueWith(_ => _heard.Add("until"), TaskContinuationOptions.ExecuteSynchronously);
            Clock.Seconds(0).ContinueWith(_ => _heard.Add("seconds"), TaskContinuationOptions.ExecuteSynchronously);
            Clock.After(-1, () => _heard.Add("after"));
        });
        Assert.Empty(_heard);
        _loop.Frame();
        Assert.Equal(["until", "seconds", "after"], _heard);
    }

    [Fact]
    public void Waits_made_by_waits_come_a_frame_later_each()
    {
        _loop.Run(() => Chain().Detach());
        _loop.Frame(3);
        Assert.Equal(["1", "2", "3"], _heard);

        async Task Chain()
        {
            var first = Clock.Frame;
            await Clock.Seconds(0);
            _heard.Add($"{Clock.Frame - first}");
            await Clock.Until(() => true);
            _heard.Add($"{Clock.Frame - first}");
            await Clock.Seconds(0);
            _heard.Add($"{Clock.Frame - first}");
        }
    }

    [Fact]
    public void What_is_due_runs_by_time_and_then_by_age()
    {
        _loop.Run(() =>
        {
            Clock.After(0.011, () => _heard.Add("late"));
            Clock.After(0.010, () => _heard.Add("old"));
            Clock.After(0.010, () => _heard.Add("young"));
            Clock.After(0.005, () => _heard.Add("early")).Dispose();
        });
        _loop.Frame();
        Assert.Equal(["old", "young", "late"], _heard);
    }

    [Fact]
    public void An_interval_keeps_its_phase()
    {
        var (ticks, timers) = (new List<double>(), new List<double>());
        var began = Clock.Now;
        using var every = _loop.Run(() => Clock.Every(0.5).Subscribe(_ => ticks.Add(Clock.Now - began)));
        using var interval = _loop.Run(() => Observable.Interval(TimeSpan.FromSeconds(0.5), Clock).Subscribe(_ => timers.Add(Clock.Now - began)));
        // Steps that never meet the due times.
        _loop.Frame(150, 0.07);
        Assert.Equal(21, ticks.Count);
        Assert.All(ticks.Index(), t => Assert.InRange(t.Item, (t.Index + 1) * 0.5 - 1e-6, (t.Index + 1) * 0.5 + 0.07));
        Assert.Equal(ticks, timers);
    }

    [Fact]
    public void A_long_frame_brings_one_tick_and_the_next_keeps_the_phase()
    {
        var ticks = new List<double>();
        var began = Clock.Now;
        using var every = _loop.Run(() => Clock.Every(0.1).Subscribe(_ => ticks.Add(Math.Round(Clock.Now - began, 3))));
        _loop.Frame(1, 0.25);
        _loop.Frame(5, 0.01);
        Assert.Equal([0.25, 0.3], ticks);
    }

    [Fact]
    public void Cancelling_ends_waits_inside_the_call_newest_first()
    {
        using var source = new CancellationTokenSource();
        _loop.Run(() =>
        {
            Waits("first", Clock.Seconds(5, source.Token)).Detach();
            Waits("second", Clock.Until(() => false, source.Token)).Detach();
            Waits("third", Clock.EndOfFrame(source.Token)).Detach();
            source.Cancel();
            Assert.Equal(["third", "second", "first"], _heard);
        });
        Assert.True(Clock.Seconds(1, source.Token).IsCanceled);
        Assert.Equal(double.PositiveInfinity, Clock.NextDue);
        Assert.False(Clock.HasFrameWaits);

        async Task Waits(string name, Task wait)
        {
            try
            {
                await wait;
            }
            finally
            {
                _heard.Add(name);
            }
        }
    }

    [Fact]
    public void A_limit_is_cancelled_by_time_or_by_its_token()
    {
        using var caller = new CancellationTokenSource();
        var (byTime, byToken, raced) = _loop.Run(() => (Clock.Limit(0.5, default), Clock.Limit(9, caller.Token), Clock.Limit(0.2, default)));
        caller.Cancel();
        raced.Dispose();
        Assert.True(byToken.IsCancellationRequested);
        _loop.Passes(0.4);
        Assert.False(byTime.IsCancellationRequested);
        _loop.Passes(0.1);
        Assert.True(byTime.IsCancellationRequested);
    }

    [Fact]
    public void An_error_in_one_timer_stops_no_other()
    {
        _loop.Run(() =>
        {
            Clock.After(0, () => throw new InvalidOperationException("broken"));
            Clock.After(0, () => _heard.Add("next"));
        });
        Assert.Contains("broken", Assert.Single(_loop.FrameWithErrors()));
        Assert.Equal(["next"], _heard);
    }

    [Fact]
    public void The_first_of_several_waits_wins_and_a_limit_ends_the_race()
    {
        var winner = _loop.Run(() => Wait.First(default, Clock.Seconds(1), Clock.Seconds(0.5)));
        _loop.Passes(0.5);
        Assert.Equal(1, winner.Result);

        using var limit = _loop.Run(() => Clock.Limit(0.1));
        var race = _loop.Run(() => Wait.First(limit.Token, Clock.Seconds(1), Clock.Seconds(2)));
        _loop.Passes(0.1);
        Assert.True(race.IsCanceled);
    }
}
