using Components.AdsManagement;

namespace Play.Wild;

public sealed class WildPartyTests : IDisposable
{
    /// <summary>Seasons, tournaments and events end while they play.</summary>
    private readonly World _world = new(options: options => options with
    {
        ComputerJoinsAfter = TimeSpan.FromSeconds(2),
        ShowsAdvertsBetweenMatches = true,
        LeagueSeason = TimeSpan.FromMinutes(11),
        PassSeason = TimeSpan.FromMinutes(13),
        TournamentLength = TimeSpan.FromMinutes(7),
        EventLength = TimeSpan.FromMinutes(5),
    }, hasChallenge: true)
    {
        Adverts = AdvertOutcome.Shown,
        FeaturesOffers = true,
    };

    /// <summary>Some seeds, or as many as WILD_SEEDS asks for: "100-199".</summary>
    public static TheoryData<int> Seeds =>
        Environment.GetEnvironmentVariable("WILD_SEEDS")?.Split('-') is [var first, var last]
            ? [.. Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1)]
            : [1, 2, 3, 4];

    public void Dispose() => _world.Dispose();

    /// <summary>Whatever moves or is on its way, a click may hit it, and a connection may break.</summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void However_wildly_they_play_all_find_home_and_can_sit_down_again(int seed)
    {
        var players = 1 + (seed / 2 % 2);
        var told = new Queue<string>();
        try
        {
            var party = new WildParty(_world, players, seed)
            {
                Tells = line =>
                {
                    told.Enqueue(line);
                    if (told.Count > 40)
                        told.Dequeue();
                },
            };
            party.Does(Deed.Some(seed, 400, players));
            // Some have deleted their accounts on the way, and are beginners again.
            party.Players[0].ChoosesDuel();
            party.Players[0].BeginsDuel();
        }
        catch (PlayException error)
        {
            throw new PlayException($"{error.Message}\nBefore it:\n{string.Join('\n', told)}");
        }
    }
}
