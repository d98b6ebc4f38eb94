using Protocol;
using Protocol.Lobby;
using Server.Accounts;

namespace Server.Tests.Events;

public sealed class WelcomeChallengeTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly TestClient _client;

    public WelcomeChallengeTests()
    {
        _client = _server.Player();
        _server.Pass(10);
    }

    private Account Player => _server.Game.Accounts.Get(_client.Id);

    private ChallengeStage Stage => TableRecord.Read<ChallengeStage>(_client.Ask(NetworkCodes.Master.EventWelcomeChallenge)!);

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Each_stage_gives_its_prize_once_and_after_the_last_one_it_is_over()
    {
        Assert.Equal(1, _client.Count(NetworkCodes.Master.EventWelcomeChallenge));
        foreach (var (required, item) in new[] { (1, 102), (3, 202), (5, 104) })
        {
            Plays(required - 1);
            Assert.False(Claims());
            // More than enough counts for nothing else.
            Plays(required + 2);
            Assert.Equal((required, required, item), (Stage.Played, Stage.Required, Stage.ItemId));
            Assert.True(Claims());
            Assert.False(Claims());
            Assert.True(Player.Collection.PartsOf(item) > 0);
        }

        Assert.Equal((false, 0), (Stage.IsRunning, Stage.Rewards.Count));
        Assert.Empty(Player.Untold);
    }

    [Fact]
    public void Who_has_the_prize_already_sees_what_is_paid_for_it()
    {
        Plays(1);
        var before = _server.Game.Accounts.Change(_client.Id, player => player with { Collection = player.Collection.With(102, 1000) }).Gold;
        Assert.True(Claims());
        _server.Pass(2);
        Assert.Equal(before + 10, Player.Gold);
        Assert.Equal(1, _client.Count(NetworkCodes.Master.ShopRewards));
    }

    private bool Claims() => _client.Ask(NetworkCodes.Master.ClaimWelcomeChallengeReward)!.Get<bool>(0);

    private void Plays(int duels) => _server.Game.Accounts.Change(_client.Id, player => player with
    {
        Events = player.Events with { WelcomeChallenge = player.Events.WelcomeChallenge with { Played = duels } },
    });
}
