using System.Text.Json.Nodes;

namespace Assets.Tests;

public class CatalogueTests
{
    private static readonly string[] Chests = ["free", "wooden", "copper", "silver", "golden", "royal"];
    private static readonly string[] Items = ["01", "02", "03", "04", "05", "06", "07", "08"];
    private static readonly string[] Events = ["grandhotel", "derby", "combomania_skin1", "endless_rewards_skin1", "piggy"];

    private static readonly string[] Rewards =
    [
        "Chips", "Xp", "Chest", "PowerDice", "Gold", "Cards", "VipPoints", "CollectionItem", "Fp", "QuickPhrase", "Emoji", "Vip",
        "RareCard", "EpicCard", "Vip1", "Vip7", "RareDiceParts", "RareCupParts", "EpicDiceParts", "EpicCupParts", "Dice", "Cup", "Perk",
    ];

    /// <summary>What the client asks for by names that it puts together itself, so that no compiler sees them.</summary>
    private static readonly string[] AskedFor =
    [
        .. Chests.SelectMany(chest => new[] { $"ChestPreview/{chest}", $"ChestPrefab/{chest}" }),
        .. Chests.Skip(1).Select(chest => $"ChestPreview/{chest}_straight"),
        .. Items.SelectMany(item => new[]
        {
            $"Dice/dice_{item}", $"DicePreview/{item}", $"D/{item}", $"DiceSkin/dice_{item}", $"DiceModel/dice_{item}", $"DiceModel/cube_{item}",
            $"Cup/cup_{item}", $"CupPreview/{item}", $"C/{item}", $"CupSkin/cup_{item}", $"CupModel/cup_{item}", $"CupModel/{item}",
        }),
        "configuration/iconSprites",
        .. Rewards.Select(reward => $"rewards/{reward}"),
        "Chips", "PowerDice", "Gold", "VipPoints", "RareCard", "EpicCard", "Vip7", "BattlePass/bubble",
        "RemoveInterstitial", "AdditionalChestSlot", "AdditionalLadderStar", "DuelCoeff",
        "Shop/chips", "Shop/chips1", "Shop/power_dice", "Shop/powerdice1", "Shop/gold", "Shop/gold1", "Shop/vip_points", "Shop/vippoints_icon",
        "Shop/vip", "Shop/rare_cards", "Shop/epic_cards", "Shop/chest_golden", "Shop/chest_royal",
        "Shop/elevator", "Shop/endless_1", "Shop/endless_2", "Shop/piggy",
        .. Numbered("Shop/gold_", 6), .. Numbered("Shop/chips_", 5), .. Numbered("Shop/power_dice_", 3),
        "Rarity/default", "Rarity/common", "Rarity/rare", "Rarity/epic", "Rarity/unique", "Rarity/vip",
        "Tables/practice", .. Numbered("Tables/duel_", 8), .. Numbered("Tables/risk_", 5),
        "Offers/starter", "Offers/starter_s", "Offers/starter_b", "Offers/goldenpass", "Offers/goldenpass_s", "Offers/goldenpass_b", "Offers/quickduel_s",
        "season_01_header", "season_01_logo", "season_01_lobby_character", "season_01_preview_rewards",
        "season_01_rewards_content_preview", "season_01_preview_character_anim",
        .. Events.SelectMany(name => new[] { $"event/lobby_{name}", $"event/{name}_hub" }),
        "combomania/skin1", "combomania/points_skin1", "combomania/game_back_skin1", "combomania/skin1_game_widget", "endless_rewards/skin1",
        "emoji/puffin-laugh", "emoji/puffin-love", "emoji/puffin-wow", "emoji/puffin-cry", "emoji/puffin-angry", "emoji/puffin-cool",
        "emoji/seal-hello", "emoji/fox-wink", "emoji/frog-party", "emoji/bear-sleep", "emoji/owl-dizzy", "emoji/rabbit-please",
        "emoji/season_01_a", "emoji/season_01_b",
    ];

    /// <summary>Names that must answer before the server is known, or when it fails.</summary>
    private static readonly string[] AskedForBeforeLogin =
    [
        "ChestPreview/free", "ChestPrefab/free", "Rarity/common", "Shop/default_icon",
        "Shop/chips1", "Shop/powerdice1", "Shop/gold1", "Shop/vippoints_icon", "BattlePass/bubble",
    ];

    [Fact]
    public void Every_name_that_the_client_asks_for_is_there()
    {
        Assert.Empty(AskedFor.Except(Keys("remote/catalogue.json"), StringComparer.OrdinalIgnoreCase));
        Assert.Empty(AskedForBeforeLogin.Except(Keys("catalogue.json"), StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("catalogue.json")]
    [InlineData("remote/catalogue.json")]
    public void A_name_stands_for_one_thing_that_is_there(string file)
    {
        var assets = Output.Json(file)["assets"]!.AsArray();
        var dice = Output.Json("dice/skins.json")["dice"]!.AsArray().Select(die => (int)die!["id"]!).ToList();

        Assert.Distinct(Keys(file), StringComparer.OrdinalIgnoreCase);
        Assert.All(assets, asset =>
        {
            var record = asset!["record"];
            var pictures = Output.Strings(asset["files"])
                .Concat(Output.Strings(record?["pictures"]))
                .Concat(Output.Strings(record?["rewardReference"]))
                .Select(picture => picture.Text)
                .ToList();
            var die = asset["die"] ?? record?["values"]?["die"];

            Assert.True(pictures.Count > 0 || die is not null, $"{asset["key"]} shows nothing.");
            Assert.All(pictures, picture => Assert.True(File.Exists(Path.Combine(Output.Folder, "pictures", picture + ".skp")), picture));
            if (die is not null)
                Assert.Contains((int)die, dice);
        });
    }

    /// <summary>In the settings a name with a stroke is a picture, a text or an avatar.</summary>
    [Fact]
    public void The_settings_name_only_what_is_there()
    {
        var known = Keys("remote/catalogue.json")
            .Concat(Output.Json("texts/English.json").Select(text => text.Key))
            .Concat(Directory.EnumerateFiles(Path.Combine(Output.Folder, "remote", "avatars")).Select(file => "avatars/" + Path.GetFileName(file)))
            .ToHashSet(StringComparer.OrdinalIgnoreCase);

        var names = Directory.EnumerateFiles(Path.Combine(Output.Folder, "settings"), "*.json")
            .SelectMany(file => Output.Strings(JsonNode.Parse(File.ReadAllText(file))))
            .Where(name => name.Text.Contains('/'));

        Assert.All(names, name => Assert.Contains(name.Text, known));
    }

    private static IEnumerable<string> Keys(string file) => Output.Json(file)["assets"]!.AsArray().Select(asset => (string)asset!["key"]!);

    private static IEnumerable<string> Numbered(string name, int last) => Enumerable.Range(1, last).Select(number => name + number);
}
