using Components.AdsManagement;

namespace Play.Sweeps;

public sealed class NewsSweep
{
    /// <summary>News come wherever a player is. He is told each once, can read it, and comes home.</summary>
    [Fact]
    public void Told() => Sweep.Over(one =>
    {
        var place = one.Any([.. Place.OnScreen, .. Place.Away]);
        // A new match ends the news of an earlier one.
        News[] news = [.. News.All.Skip(Place.Matches.Contains(place) ? 1 : 0).OrderBy(_ => one.Chance.Next()).Take(one.Any([1, 2, 2, 3, News.All.Length]))];
        var isFirstOpen = place == Place.Lobby && one.Happens(2);
        one.Name = $"{place}: {string.Join(", ", news.Select(what => what.Name))}{(isFirstOpen ? ", the first is open" : "")}";
        using var world = new World(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) }) { Adverts = AdvertOutcome.Shown };
        var player = world.Player(account: account => account.OnLevel(8) with
        {
            Chips = 10_000, DidTutorial = true, Duels = account.Duels with { Games = 4 }, Chests = [new(0, 100, "silver", 3600, null)],
        }).Enters();
        var id = player.Id;
        if (isFirstOpen)
        {
            world.Server.Accounts.Change(id, news[0].Brings);
            player.Waits(news[0].Scene);
            player.Passes(1.5);
        }
        place.Goes(player);
        world.Server.Accounts.Change(id, account => news.Skip(isFirstOpen ? 1 : 0).Aggregate(account, (now, what) => what.Brings(now)));
        world.Passes(8);
        player = ComesBack(player, place);
        var told = new Reader(player, one).Reads();
        foreach (var what in news)
            if (told.Count(scene => scene == what.Scene) is not 1 and var count)
                throw new PlayException($"'{what.Name}' is told {count} times.");
        player.AssertBalances();

        player.Dispose();
        if (new Reader(world.Player().Enters(), one).Reads() is [var again, ..])
            throw new PlayException($"{again} shows itself again at his next visit.");
    }, usual: 8);

    private static TestPlayer ComesBack(TestPlayer player, Place place)
    {
        if (place == Place.Closed)
            return player.World.Player().Enters();
        player.Line.IsDown = false;
        player.Restores();
        player.Passes(place == Place.Offline ? 12 : 0);
        return player;
    }
}
