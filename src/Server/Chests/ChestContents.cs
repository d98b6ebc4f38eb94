using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Matches;
using Server.Rewards;
using Server.Settings;

namespace Server.Chests;

/// <summary>Draws what is in a chest and books it. The cards that the client shows are what came of that.</summary>
public sealed class ChestContents(ServerSettings settings, Treasury treasury, IChance chance)
{
    private static readonly Dictionary<RewardType, string> _currencies = new()
    {
        [RewardType.Chips] = "Chips",
        [RewardType.PowerDice] = "PowerDice",
        [RewardType.Gold] = "Gold",
        [RewardType.VipPoints] = "VipPoints",
    };

    private ChestSettings.OpeningRules Rules => settings.Chests.ChestRules;

    public (Account Account, OpenedChest Chest) Open(Account player, string kind)
    {
        var holds = settings.Chests.Settings[kind];
        var parts = new List<PartsPrize>();
        var (account, prizes) = Give(
            player,
            new Reward(RewardType.Chips, "", Between(holds.MinChipsReward, holds.MaxChipsReward)),
            new Reward(RewardType.PowerDice, "", Between(holds.MinPowerDiceReward, holds.MaxPowerDiceReward)));
        foreach (var (rarity, count) in PartsOf(holds))
        {
            (account, var found) = treasury.FindParts(account, rarity, count);
            parts.AddRange(found.Select(Card));
        }

        return Opened(account, kind, prizes, parts);
    }

    /// <summary>Chips and points of the VIP club for everybody; its members find more.</summary>
    /// <param name="isFull">Else there are chips alone.</param>
    public (Account Account, OpenedChest Chest) OpenGift(Account player, bool isMember, bool isFull)
    {
        var level = settings.Vip.At(player.VipLevel)!.FreeChestRewards;
        var (account, prizes) = Give(player, [
            new Reward(RewardType.Chips, "", Between(Rules.Free.Chips[0], Rules.Free.Chips[1])),
            .. level.Where(reward => isFull && (isMember || reward.Type == RewardType.VipPoints)),
        ]);
        return Opened(account, "free", prizes, []);
    }

    /// <summary>Its cards are kept until the player has looked at them.</summary>
    private static (Account Account, OpenedChest Chest) Opened(Account player, string kind, IReadOnlyList<CurrencyPrize> amounts, IReadOnlyList<PartsPrize> parts)
    {
        var chest = new OpenedChest(ToldGift.NewId(), kind, amounts, parts);
        return (player with { OpenedChests = [.. player.OpenedChests.Append(chest).TakeLast(RewardNews.MostUnseen)] }, chest);
    }

    private static PartsPrize Card(FoundParts found) => new(
        PartsPrize.KindName,
        Lobby.Skins.Term(found.Item.Id),
        Lobby.Skins.Picture(found.Item.Id),
        found.Count,
        found.Brings?.Type ?? RewardType.Chips,
        found.Brings?.Value ?? 0,
        found.IsDuplicate,
        found.Item.Rarity);

    /// <summary>What has no card, as the gifts of a new VIP level, is shown afterwards.</summary>
    private (Account Account, IReadOnlyList<CurrencyPrize> Prizes) Give(Account player, params IEnumerable<Reward> rewards)
    {
        var grant = treasury.Book(player, rewards);
        var cards = grant.Items.ToLookup(item => _currencies.ContainsKey(item.RewardType));
        var others = cards[false].ToArray();
        var account = others.Length + grant.PaidOut.Count == 0
            ? grant.Account
            : grant.Account with { Untold = [.. grant.Account.Untold, new ShopRewards(true, others, grant.PaidOut)] };
        return (account, [.. cards[true].Select(item => new CurrencyPrize(_currencies[item.RewardType], item.Amount))]);
    }

    /// <summary>Parts by rarity: those that are always inside, and the rest by chance.</summary>
    private IEnumerable<(string Rarity, int Count)> PartsOf(ChestKind holds)
    {
        var parts = Rules.PartRarity.Keys.ToDictionary(rarity => rarity, _ => 0);
        foreach (var always in holds.GuaranteedParts)
            parts[always.Rarity.ToLowerInvariant()] += always.Count;
        for (var rest = holds.PartsReward - parts.Values.Sum(); rest > 0; rest--)
            parts[AnyRarity()]++;
        return parts.Where(one => one.Value > 0).Select(one => (one.Key, one.Value));
    }

    private string AnyRarity()
    {
        const int whole = 10_000;
        var drawn = (double)chance.Next(whole) / whole;
        foreach (var (rarity, share) in Rules.PartRarity)
            if ((drawn -= share) < 0)
                return rarity;
        return Rules.PartRarity.Keys.First();
    }

    private int Between(int least, int most) => least + chance.Next(most - least + 1);
}
