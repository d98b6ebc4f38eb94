using Components.Lobby;
using Protocol.Lobby;
using Protocol.Settings;

namespace Components.Common;

/// <summary>Something that VIP players may do, or get more of.</summary>
/// <param name="stringKey">One of <see cref="VipConst"/>.</param>
public sealed record Perk(string stringKey, int value);

public sealed class VIPLevelModel
{
    /// <summary>From 1.</summary>
    public int VIPLvl { get; init; }
    public IReadOnlyList<Perk> Perks { get; init; } = [];

    /// <summary>Without those that a lower level has brought for good.</summary>
    public IReadOnlyList<Perk> PerksWithoutDuplicates { get; init; } = [];
    public IReadOnlyList<Reward> FreeChestRewards { get; init; } = [];
    public IReadOnlyList<Reward> LevelRewards { get; init; } = [];

    /// <summary>Needed to come here from the level below.</summary>
    public int VipPoints { get; init; }
}

/// <summary>Something of the VIP club that is sold for gold.</summary>
/// <param name="Amount">Days of membership, or points.</param>
public sealed record VipLot(string ProductId, int Price, int Amount, bool IsActive);

/// <summary>What the VIP levels bring, and what the club sells. The player's own level is his account's.</summary>
public sealed class VIPModel(Clock clock)
{
    private readonly AutoStartingTimer _resetOffer = new(clock);

    /// <summary>Ascending from level 1.</summary>
    public List<VIPLevelModel> Levels { get; } = [];

    /// <summary>Null until the store has told of it.</summary>
    public Live<VipLot?> Membership { get; } = new();
    public Live<VipLot?> VipPointsLot { get; } = new();

    /// <summary>Seconds until a membership can be bought again.</summary>
    public int ResetOfferTimer { set => _resetOffer.TimeLeft = value; }
    public ILive<int> ResetOfferTimerReactive => _resetOffer.TimeLeftReactive;

    /// <summary>Points from this level to the next; 0 at the last.</summary>
    public int GetRequiredVipPoints(int level) => level >= 0 && level < Levels.Count ? Levels[level].VipPoints : 0;

    public bool HasPerk(int level, string perk) => Levels.Exists(entry => entry.VIPLvl == level && entry.Perks.Any(one => one.stringKey == perk));
}

/// <summary>Takes over the VIP levels that the server has set.</summary>
public sealed class HandleVIPLevelsSettingsCommand(VIPModel model) : MessageCommand<LobbySettings>
{
    /// <summary>Who has one of these has it once; the others grow with the level.</summary>
    private static readonly string[] _uniquePerkKeys = [VipConst.Star, VipConst.ChestSlot, VipConst.NoAds];

    public override void Hear(LobbySettings settings)
    {
        var seen = new HashSet<string>();
        model.Levels.Clear();
        foreach (var level in settings.VipLevels)
        {
            Perk[] perks = [.. level.Perks.Select(perk => new Perk(perk.Key, perk.Value))];
            model.Levels.Add(new VIPLevelModel
            {
                VIPLvl = level.Level,
                Perks = perks,
                PerksWithoutDuplicates = [.. perks.Where(perk => !_uniquePerkKeys.Contains(perk.stringKey) || seen.Add(perk.stringKey))],
                FreeChestRewards = [.. level.FreeChestRewards.Select(Reward.Of)],
                LevelRewards = [.. level.LevelRewards.Select(Reward.Of)],
                VipPoints = level.VipPoints,
            });
        }
    }
}

/// <summary>Finds what belongs to the club among the store's lots.</summary>
public sealed class HandleVipLotsCommand(VIPModel model) : MessageCommand<StoreNews>
{
    public override void Hear(StoreNews news) => (model.Membership.Value, model.VipPointsLot.Value) = (Find(news, StoreProduct.Membership), Find(news, StoreProduct.VipPoints));

    private static VipLot? Find(StoreNews news, string id) =>
        news.Store.Lots.FirstOrDefault(lot => lot.ProductId.Contains(id)) is { } lot
            ? new VipLot(lot.ProductId, (int)lot.Prices[CurrencyCodes.GOLD], lot.Amount, lot.State == 0)
            : null;
}

public sealed class VipOfferInfo(VIPModel model) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => model.ResetOfferTimer = info.TimeToVipOffer;
}

public sealed class VipInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<VIPModel>();
        bind.Hears<HandleVIPLevelsSettingsCommand>();
        bind.Hears<HandleVipLotsCommand>();
        bind.Single<IHearsPlayerInfo, VipOfferInfo>();
    }
}
