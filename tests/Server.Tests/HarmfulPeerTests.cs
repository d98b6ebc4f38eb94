using System.Reflection;
using System.Text.Json;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests;

/// <summary>
/// A peer that speaks the protocol and means harm. Whatever it asks for, however often, it gets what is due and nothing
/// else. New requests are tried by themselves.
/// </summary>
public sealed class HarmfulPeerTests
{
    private static readonly string _long = new('W', 9000);

    /// <summary>What a request may hold in place of what it should.</summary>
    private static readonly object?[] _values =
    [
        null, true, (byte)1, (short)-1, -1, 0, 1, 2, 7, 101, 299, int.MaxValue, int.MinValue, long.MaxValue, 1.5f, double.NaN, "", "1", "power_die_free",
        "_free", "t-1-1", "line\r\nline\0\u001b[2J", _long, new[] { -1 }, new[] { "a", "b" }, Table.Empty, new Table { { "a", null } },
    ];

    private static readonly Type[] _requests = [.. typeof(RequestAttribute).Assembly.GetTypes().Where(type => type.IsDefined(typeof(RequestAttribute), inherit: false))];

    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void No_request_brings_what_isnt_due(int level)
    {
        using var server = new TestServer(options => options with { Seed = 7 }, isJudged: true);
        var client = server.Player();
        var other = server.Player('b');
        server.Pass(10);
        foreach (var id in new[] { client.Id, other.Id })
            server.Game.Accounts.Change(id, account => NothingIsDue(account, level, server.Clock.GetUtcNow()));
        server.Pass(10);
        // The next gift on the pier is sold.
        server.Game.Accounts.Change(client.Id, account => account with { Events = account.Events with { EndlessRewards = account.Events.EndlessRewards with { Index = 3 } } });
        var (before, others) = (Wealth(server, client.Id), JsonSerializer.Serialize(server.Game.Accounts.Get(other.Id)));

        var chance = new Random(level);
        var asked = Enumerable.Range(-1, 258).SelectMany(code => _values.Select(value => (Code: (short)code, Content: Content(value))))
            .Concat(Enumerable.Range(0, 40).SelectMany(_ => _requests.Select(one => ((short)one.GetCustomAttribute<RequestAttribute>()!.Code, TableRecord.ToTable(Any(one, chance))))));
        foreach (var (code, content) in asked)
        {
            client.Line.OpCustomCommand(new Table { { ParameterCodes.RequestCode, code }, { ParameterCodes.Content, content } });
            server.Pass(0.3);
            Assert.True(client.Line.State != Protocol.Realtime.ClientState.Disconnected, $"Request {code} with {content} costs the connection: {client.Told.LastOrDefault()}");
            Assert.True(before == Wealth(server, client.Id), $"Request {code} with {content} has made {before} into {Wealth(server, client.Id)}.");
        }

        Assert.Equal(others, JsonSerializer.Serialize(server.Game.Accounts.Get(other.Id)));
        Assert.DoesNotContain(server.Log.Lines, line => line.Text.Length > 500 || line.Text.Any(char.IsControl));

        // The account can still be read, and its player is let in.
        server.KillAndStart();
        Assert.Equal(client.Id, server.Player().Id);
        Assert.Equal(before, Wealth(server, client.Id));
    }

    public static TheoryData<string> Claims => [.. _claims.Keys];

    /// <summary>What is due, and the request that takes it.</summary>
    private static readonly Dictionary<string, (Func<Account, Account> Due, object Claim)> _claims = new()
    {
        ["a level's rewards"] = (account => account with { Level = 5, RewardedLevel = 1 }, new ClaimLevelRewards()),
        ["a league's rewards"] = (account => account with { EndedSeasons = [45] }, new ClaimMail(MailType.LeagueSeason)),
        ["a tournament's prizes"] = (
            account => account with { EndedTournaments = [new TournamentOver("cup", 1, 900, [], [new Prize(RewardType.Gold, 10)])] },
            new ClaimMail(MailType.Tournament)),
        ["a reward of the season"] = (account => account with { Level = 5, RewardedLevel = 5, Season = account.Season with { Claimed = [] } }, new ClaimSeasonReward(101)),
        ["the gift"] = (account => account with { FreeChestAt = null }, new OpenFreeChest()),
        ["the gift for the poor"] = (account => account with { Chips = 10 }, new OpenFreeChest()),
        ["a chest"] = (account => account.WithChest("silver", 0), new OpenChest(2)),
        ["a chest for gold"] = (account => account.WithChest("silver", 900) with { Gold = 1 }, new OpenChest(2)),
        ["the first lesson"] = (account => account with { DidTutorial = false }, new LessonFinished()),
        ["the free day in the club"] = (account => account with { Level = 5, RewardedLevel = 5, DidTryVip = false }, new TryVip()),
        ["the free power die"] = (account => account with { FreeDieAt = null }, new BuyLot("power_die_free")),
        ["a lot"] = (account => account with { Gold = 60 }, new BuyLot("chips_2500")),
    };

    /// <summary>The requests arrive together, and those of a second connection before the first one is known to be over.</summary>
    [Theory]
    [MemberData(nameof(Claims))]
    public void A_claim_made_often_brings_what_it_brings_once(string what)
    {
        var (once, often) = (After(what, times: 1), After(what, times: 4));
        Assert.Equal(once, often);
        Assert.NotEqual(After(what, times: 0), once);
    }

    private static string After(string what, int times)
    {
        using var server = new TestServer(options => options with { Seed = 7 }, isJudged: true);
        var client = server.Player();
        server.Pass(10);
        server.Game.Accounts.Change(client.Id, account => _claims[what].Due(NothingIsDue(account, 1, server.Clock.GetUtcNow())));
        server.Pass(10);
        Claims(client);

        var second = server.Client();
        second.LogIn();
        if (times > 1)
            Claims(second);
        second.JoinLobby();
        if (times > 1)
            Claims(second);
        server.Pass(10);
        return Wealth(server, second.Id);

        void Claims(TestClient from)
        {
            for (var i = 0; i < times; i++)
                from.Line.OpCustomCommand(new Table
                {
                    { ParameterCodes.RequestCode, (short)_claims[what].Claim.GetType().GetCustomAttribute<RequestAttribute>()!.Code },
                    { ParameterCodes.Content, TableRecord.ToTable(_claims[what].Claim) },
                });
        }
    }

    /// <summary>A value as the request should hold it, but for what it says.</summary>
    private static object Any(Type type, Random chance)
    {
        if (type == typeof(string))
            return _values.OfType<string>().ElementAt(chance.Next(_values.OfType<string>().Count()));
        if (type == typeof(bool))
            return chance.Next(2) == 0;
        if (type == typeof(int) || type.IsEnum)
        {
            // Both players are among them.
            int[] numbers = [-1, 0, 1, 2, 3, 5, 10, 101, 1001, 1002, int.MaxValue, int.MinValue];
            var number = numbers[chance.Next(numbers.Length)];
            return type.IsEnum ? Enum.ToObject(type, number) : number;
        }

        if (type.IsGenericType)
        {
            var list = Array.CreateInstance(type.GetGenericArguments()[0], chance.Next(4));
            for (var i = 0; i < list.Length; i++)
                list.SetValue(Any(type.GetGenericArguments()[0], chance), i);
            return list;
        }

        var constructor = type.GetConstructors()[0];
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => Any(parameter.ParameterType, chance))]);
    }

    private static Table Content(object? value) => value is Table table ? table : new Table { { (byte)0, value }, { (byte)1, value }, { (byte)2, value } };

    /// <summary>A player who has taken everything and can pay for nothing.</summary>
    private static Account NothingIsDue(Account account, int level, DateTimeOffset today) => account with
    {
        Level = level,
        RewardedLevel = level,
        Gold = 0,
        Chests = [],
        GivenChests = [],
        Untold = [],
        FreeChestAt = today.AddDays(3),
        FreeDieAt = today.AddDays(3),
        FreeRewardsAt = today.AddDays(3),
        DidTutorial = true,
        DidTryVip = true,
        Season = account.Season with { Claimed = [.. Enumerable.Range(0, 2000)] },
    };

    private static string Wealth(TestServer server, int id)
    {
        var account = server.Game.Accounts.Get(id);
        return JsonSerializer.Serialize(new
        {
            account.Chips, account.PowerDice, account.Gold, account.VipPoints, account.VipLevel, account.MemberUntil, account.Level, account.Experience,
            account.Stars, account.ChatItems, account.GivenChests, account.Untold, account.Collection.Parts, account.Season.Points, account.Season.Pass, account.Chests,
        });
    }
}
