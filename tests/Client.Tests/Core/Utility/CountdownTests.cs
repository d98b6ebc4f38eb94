namespace Client.Tests.Core.Utility;

public sealed class CountdownTests : IDisposable
{
    private readonly GameLoop _game = new();
    private readonly AutoStartingTimer _timer;

    public CountdownTests() => _timer = _game.Run(() => new AutoStartingTimer(_game.Clock));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Seconds_run_down_to_zero_and_stop_one_tick_later()
    {
        var shown = new List<int>();
        _timer.TimeLeftReactive.Subscribe(shown.Add);

        Set(2);
        Assert.True(_timer.IsRunning.Value);
        Passes(2.1);
        Assert.Equal([0, 2, 1, 0], shown);
        Assert.True(_timer.IsRunning.Value);
        Passes(1);
        Assert.False(_timer.IsRunning.Value);
    }

    [Fact]
    public void A_new_time_keeps_the_beat_and_none_stops_it_at_once()
    {
        Set(10);
        Passes(0.9);
        Set(5);
        Passes(0.2);
        Assert.Equal(4, _timer.TimeLeft);

        Set(-3);
        Assert.False(_timer.IsRunning.Value);
        Passes(2);
        Assert.Equal(-3, _timer.TimeLeft);

        Set(5);
        Passes(0.9);
        Assert.Equal(5, _timer.TimeLeft);
    }

    private void Set(int seconds) => _game.Run(() => _timer.TimeLeft = seconds);

    private void Passes(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 20); i++)
            _game.Frame(0.05);
    }
}
