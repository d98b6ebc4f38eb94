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
        var ladder = Ladder(News.League(0, 10), News.League(1, 20), News.League(2, 30));

        var standing = ladder.GetStanding(progress);

        Assert.Equal((league, stars, rank), (standing.League.Id, standing.Stars, standing.Rank));
    }

    [Fact]
    public void Cards_are_as_rare_as_their_picture()
    {
        var ladder = Ladder(News.League(5, 1, new Protocol.Settings.Reward(RewardType.Cards, "Shop/epic_cards", 3), new Protocol.Settings.Reward(RewardType.Cards, "", 2)));
        Assert.Equal([(RewardType.EpicCard, 3), (RewardType.RareCard, 2)], ladder.Leagues[0].Rewards.Select(reward => (reward.RewardType, reward.Value)));
    }

    private LadderSystem Ladder(params Protocol.Settings.League[] leagues)
    {
        var ladder = _client.Get<LadderSystem>();
        _client.Run(() => new HandleLadderSystemSettingsCommand(ladder).Hear(News.Settings with { Leagues = leagues }));
        return ladder;
    }
}
