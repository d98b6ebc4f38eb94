using System.Net;
using Server.Hosting;

namespace Server.Tests.Hosting;

public sealed class CrowdTests
{
    private static readonly IPAddress _greedy = IPAddress.Parse("203.0.113.7");

    private readonly MovedClock _clock = new();

    [Theory]
    [InlineData("203.0.113.7", "::ffff:203.0.113.7", true)]
    [InlineData("2001:db8:1:2::3", "2001:db8:1:2:aaaa::4", true)]
    [InlineData("2001:db8:1:2::3", "2001:db8:1:3::3", false)]
    [InlineData("203.0.113.7", "203.0.113.8", false)]
    [InlineData("127.0.0.1", "127.0.0.1", false)]
    public void One_house_has_a_share_of_the_connections(string first, string second, bool isSameHouse)
    {
        var crowd = new Crowd(_clock);
        for (var i = 0; i < 200; i++)
            Assert.Null(crowd.Enter(IPAddress.Parse(first)));
        Assert.Equal(isSameHouse, crowd.Enter(IPAddress.Parse(second)) is not null);
        crowd.Leave(IPAddress.Parse(first));
        Assert.Null(crowd.Enter(IPAddress.Parse(second)));
    }

    [Fact]
    public void Who_comes_again_and_again_has_to_wait_and_all_together_have_a_limit()
    {
        var crowd = new Crowd(_clock);
        for (var i = 0; i < 400; i++)
        {
            Assert.Null(crowd.Enter(_greedy));
            crowd.Leave(_greedy);
        }

        Assert.NotNull(crowd.Enter(_greedy));
        Assert.False(crowd.Takes(_greedy));
        _clock.Pass(TimeSpan.FromSeconds(1));
        Assert.Null(crowd.Enter(_greedy));

        for (var i = 1; i < 10_000; i++)
            Assert.Null(crowd.Enter(new IPAddress([10, 0, (byte)(i / 256), (byte)i])));
        Assert.NotNull(crowd.Enter(IPAddress.Loopback));
        crowd.Leave(_greedy);
        Assert.Null(crowd.Enter(IPAddress.Loopback));
    }
}
