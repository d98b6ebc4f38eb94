using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Matches;
using Server.Settings;

namespace Server.Rewards;

/// <summary>One grant on its way into an account: what it brings is added up, so that the player sees each thing once.</summary>
internal sealed class Booking(Account account, ServerSettings settings, IChance chance, DateTimeOffset today)
{
    /// <summary>Parts of one rarity go to so many items at a time.</summary>
    private const int SharedBy = 2;

    private static readonly RewardType[] _memberships = [RewardType.Vip, RewardType.Vip1, RewardType.Vip7];

    private readonly List<PurchasedItem> _items = [];
    private readonly List<CollectedItem> _paidOut = [];
    private Account _account = account;

    private ChestSettings.CollectionRules Rules => settings.Chests.Collection;

    public Grant Done() => new(_account, _items, _paidOut);

    public void Add(Reward reward)
    {
        var (type, name, value) = reward;
        if (value <= 0)
            return;
        switch (type)
        {
            case RewardType.Cards:
                AddCards(name.Contains("epic", StringComparison.OrdinalIgnoreCase) ? "epic" : "rare", value, _ => true);
                break;
            case RewardType.RareCard:
                AddCards("rare", value, _ => true);
                break;
            case RewardType.EpicCard:
                AddCards("epic", value, _ => true);
                break;
            case RewardType.RareDiceParts or RewardType.EpicDiceParts:
                AddCards(type == RewardType.RareDiceParts ? "rare" : "epic", value, Skins.IsDie);
                break;
            case RewardType.RareCupParts or RewardType.EpicCupParts:
                AddCards(type == RewardType.RareCupParts ? "rare" : "epic", value, id => !Skins.IsDie(id));
                break;
            case RewardType.Dice or RewardType.Cup or RewardType.CollectionItem:
                AddItem(Rules.ItemOf(type, name) ?? throw new InvalidOperationException($"The collection has no {type} \"{name}\"."));
                break;
            case RewardType.Emoji or RewardType.QuickPhrase:
                AddChatItem(type, name);
                break;

            // It opens in the lobby, and shows there what is in it.
            case RewardType.Chest:
                _account = _account with { GivenChests = [.. _account.GivenChests, .. Enumerable.Repeat(ChestSettings.KindOf(name), value)] };
                break;
            // What it opens is noted by the one who gives it.
            case RewardType.Perk:
                Show($"offers/{name}_title", $"Perk/{name}", value, type);
                break;
            case RewardType.VipPoints when IsAtTop:
                break;
            default:
                _account = WithValue(type, value);
                Show($"rewards/{type}", $"rewards/{type}", value, type);
                if (type == RewardType.VipPoints || _memberships.Contains(type))
                    RiseInClub();
                break;
        }
    }

    /// <summary>Shares parts among unfinished items; those that nobody needs any more are paid out.</summary>
    public IReadOnlyList<FoundParts> FindParts(string rarity, int count, Func<int, bool> isMeant)
    {
        var items = Rules.Items.Where(item => item.Rarity == rarity && isMeant(item.Id)).ToList();
        var found = new Dictionary<ChestSettings.Item, int>();
        var open = new List<ChestSettings.Item>();
        for (; count > 0; count--)
        {
            open.RemoveAll(IsWhole);
            var further = items.Where(item => !IsWhole(item) && !open.Contains(item)).ToList();
            while (open.Count < SharedBy && further.Count > 0)
            {
                var next = further[chance.Next(further.Count)];
                further.Remove(next);
                open.Add(next);
            }

            if (open.Count == 0)
                break;
            var lucky = open[chance.Next(open.Count)];
            found[lucky] = found.GetValueOrDefault(lucky) + 1;
            _account = _account with { Collection = _account.Collection.With(lucky.Id, _account.Collection.PartsOf(lucky.Id) + 1) };
        }

        var all = found.Select(one => new FoundParts(one.Key, one.Value, IsDuplicate: false, IsWhole(one.Key) ? Paid(Rules.Complete[rarity]) : null)).ToList();
        if (count > 0 && items.Count > 0)
            all.Add(new FoundParts(items[chance.Next(items.Count)], count, IsDuplicate: true, Paid(new Reward(RewardType.Chips, "", count * settings.Chests.ChestRules.DuplicateChips[rarity]))));
        return all;
    }

    private void AddCards(string rarity, int count, Func<int, bool> isMeant)
    {
        foreach (var (item, parts, isDuplicate, brings) in FindParts(rarity, count, isMeant))
        {
            if (!isDuplicate)
                Show(Skins.Term(item.Id), Skins.Picture(item.Id), parts, RewardType.CollectionItem);
            if (brings is not { } paid)
                continue;
            if (isDuplicate)
                _paidOut.Add(new CollectedItem(Skins.Picture(item.Id), paid.Type, paid.Value));
            else
                Show($"rewards/{paid.Type}", $"rewards/{paid.Type}", paid.Value, paid.Type);
        }
    }

    /// <summary>A whole die or cup, whatever parts of it there are.</summary>
    private void AddItem(ChestSettings.Item item)
    {
        if (IsWhole(item))
        {
            PayOut(Skins.Picture(item.Id));
            return;
        }

        _account = _account with { Collection = _account.Collection.With(item.Id, item.Parts) };
        Show(Skins.Term(item.Id), Skins.Picture(item.Id), 1, Skins.IsDie(item.Id) ? RewardType.Dice : RewardType.Cup);
    }

    private void AddChatItem(RewardType type, string name)
    {
        if (_account.ChatItems.Contains(name))
        {
            PayOut(type == RewardType.Emoji ? name : "BattlePass/bubble");
            return;
        }

        _account = _account with { ChatItems = [.. _account.ChatItems, name] };
        Show($"rewards/{type}", name, 1, type);
    }

    private void PayOut(string picture)
    {
        var paid = Paid(Rules.OwnedAgain);
        _paidOut.Add(new CollectedItem(picture, paid.Type, paid.Value));
    }

    private Reward Paid(Reward reward)
    {
        _account = WithValue(reward.Type, reward.Value);
        return reward;
    }

    private bool IsWhole(ChestSettings.Item item) => _account.Collection.PartsOf(item.Id) >= item.Parts;

    private Account WithValue(RewardType type, int value) => type switch
    {
        RewardType.Chips => _account with { Chips = Account.Sum(_account.Chips, value) },
        RewardType.PowerDice => _account with { PowerDice = Account.Sum(_account.PowerDice, value) },
        RewardType.Gold => _account with { Gold = Account.Sum(_account.Gold, value) },
        RewardType.Xp => _account.WithExperience(value, settings.Players),
        RewardType.Fp => _account with { Season = _account.Season.With(value) },
        RewardType.VipPoints => _account with { VipPoints = Account.Sum(_account.VipPoints, value) },
        RewardType.Vip or RewardType.Vip1 => WithMembership(value),
        RewardType.Vip7 => WithMembership(7 * value),
        _ => throw new InvalidOperationException($"{type} is nothing that a player can be given."),
    };

    private Account WithMembership(int days) =>
        _account with { MemberUntil = (_account.MemberUntil > today ? _account.MemberUntil.Value : today).AddDays(days) };

    private bool IsAtTop => _account.VipLevel >= settings.Vip.Levels.Count;

    /// <summary>Points lift a player through the club's levels; what a level brings waits until he is a member.</summary>
    private void RiseInClub()
    {
        while (!IsAtTop && _account.VipPoints >= settings.Vip.Levels[_account.VipLevel].VipPoints)
            _account = _account with { VipPoints = _account.VipPoints - settings.Vip.Levels[_account.VipLevel].VipPoints, VipLevel = _account.VipLevel + 1 };

        while (_account.IsMember(today) && _account.RewardedVipLevel < _account.VipLevel)
        {
            _account = _account with { RewardedVipLevel = _account.RewardedVipLevel + 1 };
            foreach (var reward in settings.Vip.Levels[_account.RewardedVipLevel - 1].LevelRewards)
                Add(reward);
        }
    }

    private void Show(string name, string picture, int amount, RewardType type)
    {
        var index = _items.FindIndex(item => (item.Name, item.Preview, item.RewardType) == (name, picture, type));
        if (index < 0)
            _items.Add(new PurchasedItem(name, picture, amount, type));
        else
            _items[index] = _items[index] with { Amount = Account.Sum(_items[index].Amount, amount) };
    }
}
