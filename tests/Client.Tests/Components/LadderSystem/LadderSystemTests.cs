using Client.Tests.Core.Network;
using Protocol;

namespace Client.Tests.Components;

public sealed class LadderSystemTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 10)]
    [InlineData(9, 0, 9, 1)]
    [InlineData(10, 1, 0, 20)]
    [InlineData(29, 1, 19, 1)]
    [InlineData(30, 2, 0, -1)]
    [InlineData(75, 2, 45, -1)]
    [InlineData(-1, 0, -1, 11)]
    public void The_stars_of_a_season_give_league_and_rank(int progress, int league, int stars, int rank)
    {
        var ladder = Ladder("""{"Id":0,"TotalStars":10}""", """{"Id":1,"TotalStars":20}""", """{"Id":2,"TotalStars":30}""");

        var standing = ladder.GetStanding(progress);

        Assert.Equal((league, stars, rank), (standing.League.Id, standing.Stars, standing.Rank));
    }

    [Fact]
    public void New_settings_replace_the_old_ones_and_damaged_ones_do_not()
    {
        var ladder = Ladder("""{"Id":5,"TotalStars":1,"Rewards":[{"RewardType":5,"Name":"Shop/epic_cards","Value":3},{"RewardType":5,"Value":2}]}""");
        Assert.Equal([(RewardType.EpicCard, 3), (RewardType.RareCard, 2)], ladder.Leagues[0].Rewards.Select(reward => (reward.RewardType, reward.Value)));

        Ladder("""{"Id":6}""", "damaged");
        Assert.Single(_client.TakeErrors());
        Assert.Equal([5], ladder.Leagues.Select(league => league.Id));
    }

    [Fact]
    public void The_highest_league_is_kept_until_the_season_ends()
    {
        var ladder = Ladder();
        ladder.TryUpdateMaxLeague(3);
        ladder.TryUpdateMaxLeague(2);
        Assert.Equal(3, new LadderSystem(_client.Game.Prefs, _client.Clock).MaxLeagueIndexReceived);

        ladder.ResetMaxLeague();
        Assert.Equal(0, new LadderSystem(_client.Game.Prefs, _client.Clock).MaxLeagueIndexReceived);
    }

    private LadderSystem Ladder(params string[] leagues)
    {
        var settings = new Told { Content = new Table { { 6, leagues } } };
        var ladder = _client.Get<LadderSystem>();
        _client.Run(() => new HandleLadderSystemSettingsCommand(new GetResponseCommand(settings), ladder).Execute());
        return ladder;
    }
}
