using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Settings;
using Server.Accounts;
using Server.Rewards;

namespace Server.Tests.Rewards;

public sealed class TreasuryTests
{
    [Theory]
    [InlineData(RewardType.Chips, "Chips", 500, "Chips 3500", "rewards/Chips 500")]
    [InlineData(RewardType.Gold, "Gold", 5, "Gold 25", "rewards/Gold 5")]
    [InlineData(RewardType.PowerDice, "PowerDice", 3, "PowerDice 8", "rewards/PowerDice 3")]
    [InlineData(RewardType.Chips, "Chips", int.MaxValue, "Chips 2147483647", "rewards/Chips 2147483647")]
    [InlineData(RewardType.Xp, "Xp", 160, "Level 2, Experience 10", "rewards/Xp 160")]
    [InlineData(RewardType.Fp, "Fp", 20, "SeasonPoints 20", "rewards/Fp 20")]
    [InlineData(RewardType.Dice, "Dice/dice_08", 1, "Items 108:1", "dc/dice_08 1")]
    [InlineData(RewardType.Dice, "D/07", 1, "Items 107:1", "dc/dice_07 1")]
    [InlineData(RewardType.Cup, "02", 1, "Items 202:20", "cp/cup_02 1")]
    [InlineData(RewardType.Dice, "Dice/dice_01", 1, "Gold 30", "", "Dice/dice_01 Gold 10")]
    [InlineData(RewardType.Emoji, "emoji/season_01_a", 1, "ChatItems emoji/season_01_a", "rewards/Emoji 1")]
    [InlineData(RewardType.Chest, "ChestPreview/silver", 2, "GivenChests silver silver", "")]
    [InlineData(RewardType.VipPoints, "VipPoints", 160, "VipLevel 2, VipPoints 10", "rewards/VipPoints 160")]
    public void Every_kind_of_reward_reaches_the_account_and_is_shown(
        RewardType type, string name, int value, string expected, string shown, string paidOut = "")
    {
        using var server = new TestServer();
        var player = server.Game.Accounts.Get(server.Player().Id);

        var grant = server.Game.Treasury.Book(player, new Reward(type, name, value));

        Assert.Equal(expected, Describe(grant.Account, expected));
        Assert.Equal(shown, string.Join(", ", grant.Items.Select(item => $"{item.Name} {item.Amount}")));
        Assert.Equal(paidOut, string.Join(", ", grant.PaidOut.Select(item => $"{item.Preview} {item.RewardType} {item.RewardAmount}")));
    }

    [Fact]
    public void Cards_fill_up_unfinished_items_and_are_paid_out_when_all_are_whole()
    {
        using var server = new TestServer(options => options with { Seed = 7 });
        var player = server.Game.Accounts.Get(server.Player().Id);

        // Two rare dice and two rare cups take 320 parts. Each one finished brings 1500 chips.
        var some = server.Game.Treasury.Book(player, new Reward(RewardType.RareCard, "RareCard", 10));
        Assert.InRange(some.Items.Count, 1, 2);
        Assert.Equal(10, some.Items.Sum(item => item.Amount));
        Assert.Equal(10, some.Account.Collection.Parts.Values.Sum());

        var all = server.Game.Treasury.Book(some.Account, new Reward(RewardType.Cards, "Shop/rare_cards", 320));
        Assert.Equal((60, 100, 60, 100), (Parts(104), Parts(105), Parts(204), Parts(205)));
        Assert.Equal(6000, Assert.Single(all.Items, item => item.RewardType == RewardType.Chips).Amount);
        Assert.Equal((RewardType.Chips, 250), (all.PaidOut.Single().RewardType, all.PaidOut.Single().RewardAmount));
        Assert.Equal(3000 + 6000 + 250, all.Account.Chips);

        int Parts(int item) => all.Account.Collection.PartsOf(item);
    }

    [Fact]
    public void Memberships_are_lengthened_and_bring_what_the_club_level_had_waiting()
    {
        using var server = new TestServer();
        var treasury = server.Game.Treasury;
        var now = server.Clock.GetUtcNow();
        var guest = treasury.Book(server.Game.Accounts.Get(server.Player().Id), new Reward(RewardType.VipPoints, "", 150)).Account;
        Assert.Equal((2, 0, 3000), (guest.VipLevel, guest.RewardedVipLevel, guest.Chips));

        var member = treasury.Book(guest, new Reward(RewardType.Vip, "Vip", 30)).Account;
        Assert.Equal((now.AddDays(30), 2, 3000 + 1000 + 3000, 10), (member.MemberUntil, member.RewardedVipLevel, member.Chips, member.PowerDice));

        var longer = treasury.Book(member, new Reward(RewardType.Vip7, "Vip7", 1), new Reward(RewardType.Vip1, "Vip1", 1)).Account;
        Assert.Equal((now.AddDays(38), member.Chips), (longer.MemberUntil, longer.Chips));
    }

    [Fact]
    public void A_player_sees_what_he_was_given_once_and_only_in_the_lobby()
    {
        using var server = new TestServer();
        var client = server.Player();
        client.Do(line => line.CreateRoom(new RoomOptions
        {
            MaxPlayers = 2,
            Plugins = ["dobrix"],
            CustomProperties = new Table { { "C0", 100 }, { "C1", false }, { "logicName", "dobrix" } },
        }));
        Give();
        server.Pass(20);
        Assert.Equal(0, client.Count(NetworkCodes.Master.ShopRewards));

        server.KillAndStart();
        client = server.Player('a');
        server.Pass(10);
        Assert.Equal(1, client.Count(NetworkCodes.Master.ShopRewards));

        Give();
        server.Pass();
        var told = TableRecord.Read<ShopRewards>(client.Events.Last(one => one.Code == NetworkCodes.Master.ShopRewards).Content);
        Assert.Equal(new PurchasedItem("rewards/Gold", "rewards/Gold", 100, RewardType.Gold), Assert.Single(told.Purchased));
        server.Pass(60);
        Assert.Equal(2, client.Count(NetworkCodes.Master.ShopRewards));

        void Give() => server.Game.Accounts.Change(client.Id, player => server.Game.Treasury.Give(player, new Reward(RewardType.Gold, "Gold", 100)));
    }

    private static string Describe(Account account, string expected) => string.Join(", ", expected.Split(", ").Select(part => part.Split(' ')[0]).Select(name => name switch
    {
        "Items" => $"Items {string.Join(' ', account.Collection.Parts.Select(one => $"{one.Key}:{one.Value}"))}",
        "SeasonPoints" => $"SeasonPoints {account.Season.Points}",
        _ => $"{name} {(typeof(Account).GetProperty(name)!.GetValue(account) is IEnumerable<string> list ? string.Join(' ', list) : typeof(Account).GetProperty(name)!.GetValue(account))}",
    }));
}
