using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests.Accounts;

public sealed class CalendarTests
{
    private static readonly DateTimeOffset _start = new(2027, 1, 1, 0, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData(0, 0)]
    [InlineData(6.9, 0)]
    [InlineData(7, 1)]
    [InlineData(-0.1, -1)]
    [InlineData(-7, -1)]
    [InlineData(-365, -53)]
    public void Seasons_run_before_the_beginning_as_after_it(double days, int season)
    {
        var (calendar, today) = (new Calendar(_start, TimeSpan.FromDays(7)), _start.AddDays(days));
        Assert.Equal(season, calendar.Season(today));
        Assert.InRange(today, calendar.Start(today), calendar.End(today).AddTicks(-1));
        Assert.Equal(TimeSpan.FromDays(7), calendar.End(today) - calendar.Start(today));
    }

    [Fact]
    public void A_server_that_began_while_the_clock_was_ahead_has_seasons_events_and_tournaments_all_the_same()
    {
        using var server = new TestServer();
        server.Clock.Sleep(TimeSpan.FromDays(400));
        server.KillAndStart(() => Directory.Delete(server.Data, recursive: true));
        var ada = server.Player();
        server.Game.Accounts.Change(ada.Id, player => player with { Level = 5, RewardedLevel = 5, Stars = 7, Season = player.Season.With(70) });
        ada.Ask(Master.BattlePassRewardsSetup);

        server.Clock.Sleep(TimeSpan.FromDays(-400));
        server.Pass(60);
        var events = TableRecord.Read<EventsNews>(ada.Events.Last(one => one.Code == Master.GetActiveEvents).Content).Events;
        Assert.All(events, one => Assert.InRange(one.TimeLeft, 1, 14 * 86_400));
        var info = TableRecord.Read<PlayerInfo>(ada.Events.Last(one => one.Code == Master.Info).Content);
        Assert.InRange(info.TimeToTournament, 1, 86_400);
        Assert.InRange(info.TimeToLadderEnd, 1, 31 * 86_400);
        Assert.Equal((7, 0), (server.Game.Accounts.Get(ada.Id).Stars, ada.Count(Master.LeagueReward)));
        ada.Ask(Master.BattlePassRewardsSetup);
        var season = TableRecord.Read<SeasonState>(ada.Events.Last(one => one.Code == Master.BattlePassInfo).Content);
        Assert.Equal((2, 10), (season.Level, season.LevelProgress));
        Assert.InRange(season.TimeLeft, 1, 28 * 86_400);
    }
}
