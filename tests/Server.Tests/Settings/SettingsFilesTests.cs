using Protocol;
using Server.Settings;

namespace Server.Tests.Settings;

public sealed class SettingsFilesTests
{
    [Fact]
    public void The_files_of_the_game_are_in_order()
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);

        Assert.Equal(150, settings.Players.ExperienceToNext(1));
        Assert.Equal(300, settings.Players.ExperienceToNext(2));
        Assert.Equal(15000, settings.Players.ExperienceToNext(12));
        Assert.Equal(180000, settings.Players.ExperienceToNext(40));
        Assert.Equal("pebble", settings.Leagues.Of(9).Name);
        Assert.Equal("copper", settings.Leagues.Of(10).Name);
        Assert.Equal("legend", settings.Leagues.Of(1000).Name);
    }

    [Theory]
    [InlineData("leagues.json", "\"TotalStars\": 10", "\"TotalStar\": 10", "leagues.json: leagues[0].TotalStar, line 5: there is no such key")]
    [InlineData("leagues.json", "\"TotalStars\": 10, ", "", "leagues.json: leagues[0], line 5: lacks \"TotalStars\"")]
    [InlineData("leagues.json", "\"TotalStars\": 10", "\"TotalStars\": \"ten\"", "leagues.json: leagues[0].TotalStars, line 5: must be a number, without quotes")]
    [InlineData("leagues.json", "\"TotalStars\": 10", "\"TotalStars\": 11", "leagues.json: leagues[0]", "from 1 to 10")]
    [InlineData("leagues.json", "\"Name\": \"pebble\"", "\"Name\": 1", "leagues.json: leagues[0].Name, line 5: must be a text in quotes")]
    [InlineData("tables.json", "\"Bet\": 100", "\"Bet\": 99.5", "tables.json: duel.Tables[1].Bet, line 6: must be a whole number")]
    [InlineData("tables.json", "\"Rate\": 0.95", "\"Rate\": -1", "tables.json: duel.Rate", "above 0")]
    [InlineData("leagues.json", "\"Id\": 1,", "\"Id\": 0,", "leagues.json: leagues", "0 twice")]
    [InlineData("chests.json", "\"MaxChipsReward\": 200", "\"MaxChipsReward\": 20", "chests.json: Settings.wooden.MaxChipsReward", "20")]
    [InlineData("chests.json", "\"RewardType\": 0", "\"RewardType\": 99", "chests.json: freeRewards.Rewards[0]", "99")]
    [InlineData("shop.json", "\"Prices\": {\"USD\": 0.99, ", "\"Prices\": {", "shop.json: store net.morvanta.dobrix.gold100.Prices", "USD")]
    [InlineData("vip.json", "{", "", "vip.json: ", "line 2")]
    [InlineData("tables.json", "\"Chest\": \"golden\"", "\"Chest\": \"gold\"", "tables.json: duel.Tables[1].Chests", "\"gold\"", "golden")]
    [InlineData("season.json", "\"days\": 28", "\"days\": 99999", "season.json: seasonRules.days", "10000 days")]
    [InlineData("season.json", "\"type\": 0", "\"type\": 99", "season.json: level 1", "type 99")]
    [InlineData("events.json", "ChestPreview/wooden", "ChestPreview/wood", "events.json: elevator.floors", "\"wood\"")]
    [InlineData("events.json", "\"turnsPerDie\": 10", "\"turnsPerDie\": 0", "events.json: piggyBank", "turnsPerDie above 0")]
    [InlineData("vip.json", "Dice/dice_08", "Dice/dice_88", "vip.json: level 3", "dice_88")]
    [InlineData("tournaments.json", "\"places\": \"10\"", "\"places\": \"4-10\"", "tournaments.json: kinds[0].groups[3]: places", "as \"10\"")]
    [InlineData("tournaments.json", "\"hard\": 4", "\"expert\": 4", "tournaments.json: rivals", "expert")]
    [InlineData("tournaments.json", "\"hard\": 4", "\"hard\": 4000000", "tournaments.json: rivals.hard", "0 to 100")]
    [InlineData("events.json", "\"ChestPreview/wooden\", 1]", "\"ChestPreview/wooden\", 1000000]", "events.json: elevator.floors", "1000000")]
    [InlineData("chests.json", "\"rare\": 0.13", "\"seldom\": 0.13", "chests.json: chestRules.partRarity", "rare")]
    [InlineData("chests.json", "\"copper\": {\"Name\": \"copper\"", "\"bronze\": {\"Name\": \"bronze\"", "chests.json: Settings", "copper")]
    [InlineData("matches.json", "\"maxRounds\": 10", "\"maxRounds\": 1000000", "matches.json: duel.maxRounds", "1 to 100")]
    [InlineData("matches.json", "\"ready\": 15", "\"ready\": 1", "matches.json: seconds.ready", "at least 6")]
    [InlineData("matches.json", "\"seatKept\": 60", "\"seatKept\": 5000000", "matches.json: seconds.seatKept", "from 0 to 86400")]
    [InlineData("matches.json", "\"bankFrom\": 300", "\"bankFrom\": 400", "matches.json: rules.bankFrom", "300")]
    public void A_wrong_file_is_named_with_its_key(string file, string right, string wrong, params string[] told)
    {
        using var folder = new TemporaryFolder();
        foreach (var path in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "settings")))
            File.Copy(path, Path.Combine(folder.Path, Path.GetFileName(path)));
        var text = File.ReadAllText(Path.Combine(folder.Path, file));
        var at = text.IndexOf(right, StringComparison.Ordinal);
        File.WriteAllText(Path.Combine(folder.Path, file), text.Remove(at, right.Length).Insert(at, wrong));

        var error = Assert.Throws<SettingsException>(() => ServerSettings.Read(new SettingsFolder(folder.Path)));

        foreach (var part in told)
            Assert.Contains(part, error.Message, StringComparison.Ordinal);
    }
}
