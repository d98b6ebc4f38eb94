using Components.BattlePass;

namespace Client.Tests.Components.BattlePass;

public sealed class BattlePassAutoshowTests
{
    private const string Key = "Battle_Pass_AutoshowData";

    private static readonly DateTime _now = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly Log _log = new();

    [Theory]
    [InlineData("season_01:{0}", 8 * 3600, false)]
    [InlineData("season_01:{0}", (8 * 3600) + 1, true)]
    [InlineData("season_02:{0}", 60, true)]
    [InlineData("season_01", 60, true)]
    [InlineData("season_01:soon", 60, true)]
    [InlineData("season_01:9223372036854775807", 60, true)]
    public void An_offer_comes_when_the_last_one_was_hours_ago_or_in_another_season(string stored, int secondsAgo, bool isReady)
    {
        var prefs = new Prefs(_log);
        prefs.Set(Key, string.Format(stored, _now.AddSeconds(-secondsAgo).ToBinary()));
        var data = Read(prefs);
        data.UpdateBattlePassId("season_01");
        Assert.Equal(isReady, data.AutoShowReady);

        // Shown now, it rests, also after a restart.
        data.SetCurrentUtcAsLastShownDate("season_01");
        Assert.False(data.AutoShowReady);
        data = Read(prefs);
        data.UpdateBattlePassId("season_01");
        Assert.False(data.AutoShowReady);
    }

    private BattlePassAutoshowData Read(Prefs prefs) => new(prefs, new Clock(_log, () => _now));
}
