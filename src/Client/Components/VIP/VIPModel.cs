using Protocol.Lobby;

namespace Components.Common;

/// <summary>Something that VIP players may do, or get more of.</summary>
/// <param name="stringKey">One of <see cref="VipConst"/>.</param>
public sealed record Perk(string stringKey, int value);

/// <summary>Keys of the perks that the client acts on.</summary>
public static class VipConst
{
    /// <summary>One more league star for a won duel.</summary>
    public const string Star = "AdditionalLadderStar";

    /// <summary>One more chest may open meanwhile.</summary>
    public const string ChestSlot = "AdditionalChestSlot";
    public const string NoAds = "RemoveInterstitial";
    public const string Cashback = "DuelCoeff";
}

public sealed class VIPLevelModel
{
    /// <summary>From 1.</summary>
    public int VIPLvl { get; init; }
    public IReadOnlyList<Perk> Perks { get; init; } = [];
    public IReadOnlyList<Reward> FreeChestRewards { get; init; } = [];
    public IReadOnlyList<Reward> LevelRewards { get; init; } = [];

    /// <summary>Needed to come here from the level below.</summary>
    public int VipPoints { get; init; }
}

/// <summary>What the VIP levels bring. The player's own level is his account's.</summary>
public sealed class VIPModel
{
    public List<VIPLevelModel> Levels { get; } = [];

    public bool HasPerk(int level, string perk) => Levels.Exists(entry => entry.VIPLvl == level && entry.Perks.Any(one => one.stringKey == perk));
}

/// <summary>Takes over the VIP levels that the server has set.</summary>
public sealed class HandleVIPLevelsSettingsCommand(VIPModel model) : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings)
    {
        model.Levels.Clear();
        model.Levels.AddRange(settings.VipLevels.Select(level => new VIPLevelModel
        {
            VIPLvl = level.Level,
            Perks = [.. level.Perks.Select(perk => new Perk(perk.Key, perk.Value))],
            FreeChestRewards = [.. level.FreeChestRewards.Select(Reward.Of)],
            LevelRewards = [.. level.LevelRewards.Select(Reward.Of)],
            VipPoints = level.VipPoints,
        }));
    }
}

public sealed class VipInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<VIPModel>();
        bind.Hears<HandleVIPLevelsSettingsCommand>();
    }
}
