using Components.Events.WelcomeChallenge;
using Protocol;
using Protocol.Lobby;

namespace Client.Tests.Components.Events;

public sealed class WelcomeChallengeTests : IDisposable
{
    private readonly WholeClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_stage_is_known_by_what_it_asks_and_gives() => Assert.Equal(1035394156, EventDataService.GetId(3, "abc"));

    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(2, 3, 2)]
    [InlineData(3, 3, 3)]
    public void What_was_counted_for_the_last_stage_isnt_counted_for_this_one(int seen, int played, int expected)
    {
        var (data, model) = (_client.Get<EventDataService>(SceneNames.Root), _client.Get<WelcomeChallengeModel>(SceneNames.Root));
        _client.Run(() =>
        {
            data.FillState(new ChallengeStage(seen, 5, [new(RewardType.Cup, "02", 1)], true, 202), apply: true);
            data.CacheMatches();
            data.FillState(new ChallengeStage(played, 5, [], true, 202), apply: true);
        });
        Assert.Equal((expected, "CupModel/02"), (model.CachedMatches, data.Get3DAsset()));
    }

    /// <summary>The connection is lost, and leads him to the login screen before the server has told how far he is.</summary>
    [Fact]
    public void Who_is_led_elsewhere_while_the_popup_is_on_its_way_is_spared_it()
    {
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.Lobby_Main));
        _client.Passes(1);
        var opens = _client.Run(() =>
        {
            _client.Get<EventDataService>(SceneNames.Root).FillState(new ChallengeStage(1, 5, [new(RewardType.Cup, "02", 1)], true, 202), apply: true);
            return _client.Get<ShowEventPopupCommand>(SceneNames.Root).Execute(CancellationToken.None);
        });
        _client.Passes(1);
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.LoginScreen));
        _client.Passes(8);
        Assert.True(opens.IsCompletedSuccessfully);
        Assert.False(_client.Sees(SceneNames.Event_ProgressRewards));
    }
}
