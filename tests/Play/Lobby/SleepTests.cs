using Components.BattlePass;

namespace Play.Lobby;

public sealed class SleepTests
{
    [Fact]
    public void Countdowns_are_right_again_after_a_night_in_which_the_machine_slept()
    {
        using var world = new World();
        var player = world.Player(account: account => account with { FreeChestAt = world.Today.AddHours(4) }).Enters();
        player.Sees("3h 59m");
        var season = player.Get<BattlePass>().Timer;
        var before = season.TimeLeft;
        world.Sleeps(8 * 3600);
        player.SeesNoMore("3h 5", atMost: 40);
        Assert.InRange(before - season.TimeLeft, 8 * 3600, (8 * 3600) + 60);
    }
}
