using Protocol;

namespace Server.Tests.Chests;

public sealed class GivenChestTests
{
    [Fact]
    public void All_chests_are_opened_though_only_some_of_them_at_once()
    {
        using var server = new TestServer();
        var player = server.Player();
        server.Pass(10);
        server.Game.Accounts.Change(player.Id, one => one with { GivenChests = [.. Enumerable.Repeat("wooden", 25)] });
        server.Pass(1);
        Assert.Equal((25, 0), (player.Count(NetworkCodes.Master.OpenChest), server.Game.Accounts.Get(player.Id).GivenChests.Count));
    }

    [Fact]
    public void Nobody_waits_for_free_things_until_a_clock_that_was_a_year_ahead_comes_true()
    {
        using var server = new TestServer();
        var id = server.Player().Id;
        var far = server.Clock.GetUtcNow().AddDays(400);
        server.Game.Accounts.Change(id, one => one with { FreeChestAt = far, FreeRewardsAt = far, FreeDieAt = far, VipOfferAt = far });
        server.Player();
        server.Pass(10);
        var player = server.Game.Accounts.Get(id);
        Assert.All([player.FreeChestAt, player.FreeRewardsAt, player.FreeDieAt, player.VipOfferAt], at => Assert.True(at <= far.AddDays(-369)));
    }
}
