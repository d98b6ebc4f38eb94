using Protocol;

namespace Client.Tests.Components.Common;

public sealed class FeatureLocksTests : IResponseCache
{
    private readonly Prefs _prefs = new(new Log());
    private readonly PlayerGlobalData _player = new() { PlayerId = 42, Level = 10 };
    private readonly FeatureLockLevels _levels;
    private readonly TriggerFeatureCommand _trigger;
    private readonly List<FeatureUnlockData> _told = [];
    private ResponseWrapper? _answer;

    public FeatureLocksTests()
    {
        _levels = new FeatureLockLevels(_prefs);
        _trigger = new TriggerFeatureCommand(_levels, _player);
        _levels.GetFeature(FeatureType.BattlePass).UnlockObservable.Subscribe(_told.Add);
    }

    [Fact]
    public void A_feature_opens_at_its_level_and_shows_that_once()
    {
        _levels.GetFeature(FeatureType.BattlePass).UnlockLevel = 10;

        Assert.True(Trigger());
        Assert.True(Trigger());

        Assert.Equal([new FeatureUnlockData(true, true), new FeatureUnlockData(true, false)], _told);
        Assert.Equal(1, _prefs.Int("Tutorial_BattlePass_42"));
    }

    [Fact]
    public void A_feature_that_is_locked_again_will_show_its_opening_again()
    {
        Trigger();
        _levels.GetFeature(FeatureType.BattlePass).UnlockLevel = 11;

        Assert.False(Trigger());
        Assert.Equal(new FeatureUnlockData(false, false), _told[^1]);
        Assert.False(_levels.FeatureViewed(FeatureType.BattlePass, 42));

        _player.Level = 11;
        Trigger();
        Assert.Equal(new FeatureUnlockData(true, true), _told[^1]);
    }

    [Fact]
    public void The_server_sets_the_levels_by_number_or_by_name()
    {
        var seen = new List<int>();
        _levels.GetFeature(FeatureType.Leagues).UnlockLevelReactive.Subscribe(seen.Add);

        Assert.True(Configure("""{"features":[{"featureType":3,"unlockLevel":4},{"featureType":"RiskGame","unlockLevel":7},{"featureType":"0","unlockLevel":2}],"betLevels":[{"bet":5,"unlockLevel":1}]}"""));

        Assert.Equal([0, 4], seen);
        Assert.Equal(7, _levels.GetAllFeatures()[FeatureType.RiskGame].UnlockLevel);
        Assert.Equal(2, _levels.GetFeature(FeatureType.Tournaments).UnlockLevel);
    }

    [Fact]
    public void Levels_that_cannot_be_read_change_nothing()
    {
        using var game = new GameLoop();
        game.Run(() => Assert.False(Configure("[]")));
        game.Run(() => Assert.False(Configure("{}")));
        game.Run(() => Assert.False(Configure(null)));

        Assert.All(_levels.GetAllFeatures().Values, feature => Assert.Equal(0, feature.UnlockLevel));
    }

    [Fact]
    public void What_a_player_has_seen_can_be_forgotten()
    {
        _levels.SetFeatureViewed(FeatureType.Leagues, 42, true);
        _levels.SetFeatureViewed(FeatureType.Leagues, 7, true);

        _levels.ClearFeaturesCache(42);

        Assert.False(_prefs.Has("Tutorial_Leagues_42"));
        Assert.True(_levels.FeatureViewed(FeatureType.Leagues, 7));
    }

    ResponseWrapper? IResponseCache.GetEventResponse(ResponseKey key) => _answer;

    private bool Trigger() => _trigger.Execute(FeatureType.BattlePass, !_levels.FeatureViewed(FeatureType.BattlePass, _player.PlayerId));

    private bool Configure(string? json)
    {
        _answer = new ResponseWrapper(new Table { { (byte)0, json } }, isSuccessful: true);
        var command = new HandleLockersConfigCommand(_levels);
        command.SetResponses(this);
        return command.Execute().IsSuccess;
    }
}
