using System.Numerics;
using System.Text.RegularExpressions;
using Components.Events;
using Protocol;
using Protocol.Lobby;
using Server.Accounts;

namespace Play.Sweeps;

public sealed partial class NextPlayerSweep
{
    private static readonly string[] _people = ["new", "poor", "rich"];

    /// <summary>Where another player has been logged in, the next one sees what he would see in a window that has just been opened.</summary>
    [Fact]
    public void Next() => Sweep.Over(one =>
    {
        var (first, second) = (one.Any(_people), one.Any(_people));
        Place[] places = [Place.Lobby, .. Place.OnScreen[1..].OrderBy(_ => one.Chance.Next()).Take(one.Any([1, 2, 4]))];
        one.Name = $"{first}, then {second}: {string.Join(", ", places.Select(place => place.Name))}";
        foreach (var (place, (seen, right)) in places.Zip(Looks(first, second, places, isFresh: false).Zip(Looks(first, second, places, isFresh: true))))
            if (!seen.ToHashSet().SetEquals(right))
                throw new PlayException($"At '{place}' he sees {List(seen.Except(right))}, and not {List(right.Except(seen))}.");
    }, usual: 11);

    private static string List(IEnumerable<string> things) => string.Join(", ", things.Select(thing => $"'{thing}'").DefaultIfEmpty("anything else"));

    /// <returns>What the second one sees at each place.</returns>
    private static List<string[]> Looks(string first, string second, Place[] places, bool isFresh)
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player("one").Enters();
        Becomes(player, second);
        player.SignsIn();
        Becomes(player, first);
        player.SignsIn();
        Visits(player, places);
        player.LogsOut();
        if (isFresh)
        {
            player.Dispose();
            player = world.Player("one");
        }
        // Both begin at the same time.
        player.Passes(600 - world.Now);
        return Visits(player.Enters(), places);
    }

    /// <summary>What a new level opens is open when he logs in again.</summary>
    private static void Becomes(TestPlayer player, string what)
    {
        player.Becomes(account => what switch { "rich" => Rich(player, account), "poor" => Poor(account), _ => account.OnLevel(8) });
        player.StaysHome();
        player.LogsOut();
    }

    private static List<string[]> Visits(TestPlayer player, Place[] places)
    {
        var seen = new List<string[]>();
        foreach (var place in places)
        {
            player.StaysHome();
            place.Goes(player);
            seen.Add(Sees(player));
        }
        player.StaysHome();
        return seen;
    }

    /// <summary>What he reads and can press, without the banners, which come and go by themselves.</summary>
    private static string[] Sees(TestPlayer player) =>
    [
        .. player.Labels().Where(label => IsInWindow(player.PixelOf(label.Node))).Select(label => $"{label.Node.Path}: {Clock().Replace(label.Letters, "...")}")
            .Concat(player.Controls()).Where(thing => !thing.Contains("/Banners/", StringComparison.Ordinal)),
    ];

    /// <summary>What only just reaches into it may sway out of it.</summary>
    private static bool IsInWindow(Vector2 pixel) => pixel is { X: > 0 and < 540, Y: > 0 and < 960 };

    [GeneratedRegex(@"(\d+[dhms:] ?)+\d*")]
    private static partial Regex Clock();

    private static Account Poor(Account account) => (account.OnLevel(9) with
    {
        Experience = 3, Chips = 777, PowerDice = 3, Gold = 8, DidTutorial = true, Duels = new Statistics { Games = 12, Finished = 10, Wins = 3, BestScore = 2000 },
    }).WithChest("wooden", 3600);

    private static Account Rich(TestPlayer player, Account account)
    {
        var today = player.World.Today;
        int[] others = [.. new[] { "x", "y", "z" }.Select(name => player.World.Server.Accounts.Enter(Identity.Guest(name), "").Id)];
        return (account.OnLevel(14) with
        {
            Experience = 33, Chips = 123_456, PowerDice = 77, Gold = 4321, Stars = 140, MostStars = 170, Rating = 5, DidTutorial = true,
            VipLevel = 4, VipPoints = 35, RewardedVipLevel = 4, MemberUntil = today.AddDays(5), DidTryVip = true,
            FreeChestAt = today.AddHours(9), FreeRewardsAt = today.AddHours(5), FreeDieAt = today.AddHours(7), FreeRewardStep = 2,
            Duels = new Statistics { Games = 55, Finished = 50, Wins = 31, Streak = 4, BestStreak = 9, BestScore = 12000, BestTurn = 4000, BiggestPrize = 9500 },
            Collection = account.Collection with
            {
                Dice = 102, Cup = 202, Parts = new Dictionary<int, int> { [102] = 50, [202] = 50, [103] = 50, [104] = 3 }, Seen = [102, 202],
            },
            Season = account.Season with { Points = 900, Pass = PremiumPassTypes.Premium, Claimed = [101, 102] },
            Friends = account.Friends with { All = [others[0]], Requests = [new FriendRequest(others[1], true)], Opponents = [others[2], others[0]] },
            Events = account.Events with
            {
                WelcomeChallenge = new(1, 2),
                Combomania = new CombomaniaProgress { Run = RunOf(player, EventTypeId.ComboMania), Points = 270, Claimed = [0, 1] },
                Elevator = new ElevatorProgress(RunOf(player, EventTypeId.TheGrandHotel), 4, today.AddMinutes(15)),
                HorseRace = account.Events.HorseRace with { Run = RunOf(player, EventTypeId.DiceDerby), Steps = [3, 2, 1, 4, 0], Arrived = [3] },
                EndlessRewards = new EndlessRewardsProgress(RunOf(player, EventTypeId.EndlessRewards), 2),
                PiggyBank = new PiggyBankProgress(33, 4),
            },
        }).WithChest("silver", 0).WithChest("royal", 60_000);
    }

    private static int RunOf(TestPlayer player, EventTypeId type) => player.Get<ActiveEvents>().Find(type)?.UniqueId.Value ?? 0;
}
