using Components.AdsManagement;

namespace Play.Wild;

public sealed class WildPartyTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(2), ShowsAdvertsBetweenMatches = true }, hasChallenge: true)
    {
        Adverts = AdvertOutcome.Shown,
    };

    public void Dispose() => _world.Dispose();

    /// <summary>Whatever moves or is on its way, a click may hit it, and a connection may break.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(4, 2)]
    public void However_wildly_they_play_all_find_home_and_can_sit_down_again(int seed, int players)
    {
        var told = new Queue<string>();
        try
        {
            var party = new WildParty(_world, players)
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
