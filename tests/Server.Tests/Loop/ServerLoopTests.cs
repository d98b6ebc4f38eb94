using Server.Loop;

namespace Server.Tests.Loop;

public sealed class ServerLoopTests
{
    [Fact]
    public void Whoever_asks_something_does_not_wait_for_all_timers_that_ring_at_once()
    {
        var clock = new MovedClock();
        var loop = new ServerLoop(clock, error => throw error);
        var done = new List<string>();
        for (var i = 0; i < 10; i++)
        {
            loop.After(TimeSpan.FromSeconds(1), () =>
            {
                clock.Pass(TimeSpan.FromMilliseconds(2));
                done.Add("timer");
            });
        }

        clock.Pass(TimeSpan.FromSeconds(1));
        loop.Step();
        loop.Post(() => done.Add("question"));
        while (loop.Step())
        {
            // Until all is done.
        }

        Assert.Equal((3, 11), (done.IndexOf("question"), done.Count));
    }
}
