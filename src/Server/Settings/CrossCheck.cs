using Protocol;
using Protocol.Settings;

namespace Server.Settings;

/// <summary>
/// Whether the files fit together. A prize that there isn't could be given to nobody, and whatever brings it, a match or a
/// visit to the lobby, would fail each time.
/// </summary>
internal static class CrossCheck
{
    public static void Check(ServerSettings settings)
    {
        var (chests, tables, tournaments) = (settings.Chests, settings.Tables.Duel.Tables, settings.Tournaments);
        Chest("players.json", "newPlayer.chest.kind", settings.Players.NewPlayer.Chest.Kind);
        foreach (var (index, table) in tables.Index())
            foreach (var tier in table.Chests)
                Chest("tables.json", $"duel.Tables[{index}].Chests", tier.Chest);
        foreach (var (index, kind) in tournaments.Kinds.Index())
            foreach (var group in kind.Groups.Where(group => group.Chest.Length > 0))
                Chest("tournaments.json", $"kinds[{index}].groups", group.Chest);
        foreach (var strength in tournaments.Rivals.Keys)
            new SettingsCheck("tournaments.json").That(settings.Opponents.Strengths.ContainsKey(strength), "rivals", $"has \"{strength}\", which is no strength of opponents.json");
        foreach (var (file, key, rewards) in Rewards(settings))
        {
            var check = new SettingsCheck(file);
            foreach (var (type, name, value) in rewards)
            {
                check.That(Enum.IsDefined(type), key, $"has \"{name}\" of type {(int)type}, which there isn't");
                if (type == RewardType.Chest)
                    Chest(file, key, ChestSettings.KindOf(name));
                if (type is RewardType.Dice or RewardType.Cup or RewardType.CollectionItem)
                    check.That(chests.Collection.ItemOf(type, name) != null, key, $"has \"{name}\", which is not in the collection of chests.json");
                check.That(IsSum(type) || value <= ChestSettings.MostThings, key, $"has {value} of \"{name}\"; there may be {ChestSettings.MostThings}");
            }
        }

        void Chest(string file, string key, string kind) =>
            new SettingsCheck(file).That(chests.Settings.ContainsKey(kind), key, $"has \"{kind}\", which is no chest of chests.json: there are {string.Join(", ", chests.Settings.Keys)}");
    }

    /// <summary>All else is given one by one.</summary>
    private static bool IsSum(RewardType type) =>
        type is RewardType.Chips or RewardType.PowerDice or RewardType.Gold or RewardType.Xp or RewardType.Fp or RewardType.VipPoints;

    private static IEnumerable<(string File, string Key, IEnumerable<Reward> Rewards)> Rewards(ServerSettings settings)
    {
        var events = settings.Events;
        yield return ("chests.json", "freeRewards", settings.Chests.FreeRewards.Rewards);
        yield return ("chests.json", "invitation", [settings.Chests.Invitation]);
        yield return ("events.json", "combomania.levels", events.Combomania.Levels.SelectMany(level => level.Rewards));
        yield return ("events.json", "combomania.placeRewards", events.Combomania.PlaceRewards.SelectMany(place => place));
        yield return ("events.json", "elevator.floors", events.Elevator.Floors);
        yield return ("events.json", "horseRace.places", events.HorseRace.Places.SelectMany(place => place));
        yield return ("events.json", "endlessRewards.Chain", events.EndlessRewards.Chain.SelectMany(gift => gift.Rewards));
        yield return ("events.json", "welcomeChallenge.stages", events.WelcomeChallenge.Stages.Select(stage => stage.Reward));
        yield return ("events.json", "scriptedMatch.rewards", events.ScriptedMatch.Rewards);
        foreach (var league in settings.Leagues.Leagues)
            yield return ("leagues.json", $"leagues, {league.Name}", league.Rewards);
        foreach (var row in settings.Season.Turns().SelectMany(season => season.Rows))
            yield return ("season.json", $"level {row.Level}", row.FreeRewards.Concat(row.GoldRewards).Select(reward => new Reward(reward.Type, reward.Name, reward.Value)));
        var store = settings.Shop.Store;
        foreach (var product in store.Products.Concat(store.EventProducts).Concat(store.Lots).Select(one => one.ProductId).Union(settings.Shop.StoreRules.Grants.Keys))
            yield return ("shop.json", product, settings.Shop.ContentOf(product));
        foreach (var level in settings.Vip.Levels)
            yield return ("vip.json", $"level {level.Level}", level.FreeChestRewards.Concat(level.LevelRewards));
    }
}
