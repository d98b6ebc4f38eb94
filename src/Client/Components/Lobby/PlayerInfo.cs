using System.Globalization;

namespace Components.Lobby;

/// <summary>All that the server tells a player about himself, read as a whole: one wrong value makes the rest worthless too.</summary>
public sealed record PlayerInfo
{
    public required int PlayerId { get; init; }
    public required int AccType { get; init; }
    public required string? Username { get; init; }
    public required string? AvatarUrl { get; init; }
    public required int Chips { get; init; }
    public required int PowerDice { get; init; }
    public required int Gold { get; init; }
    public required LevelProgress Level { get; init; }
    public required LevelProgress VipLevel { get; init; }

    /// <summary>Seconds.</summary>
    public required int MembershipTimeLeft { get; init; }
    public required bool SkipVipChestAvailable { get; init; }
    public required bool LastGameIsLost { get; init; }
    public required bool ShowInterstitialAd { get; init; }
    public required int TimeToNextFreePowerDice { get; init; }
    public required int TimeToNextTournament { get; init; }

    /// <summary>Stars of the season.</summary>
    public required int LadderProgress { get; init; }
    public required int TimeToLadderEnd { get; init; }

    public required IReadOnlyList<Chest> Chests { get; init; }
    public required int TimeToFreeChest { get; init; }
    public required int FreeRewardsLevel { get; init; }
    public required int TimeToFreeRewards { get; init; }

    /// <summary>Asset names of the player's cup and dice; null where there is no choice yet.</summary>
    public required (string? Cup, string? Dice) Skins { get; init; }
    public required IReadOnlyList<KeyValuePair<string, string>> RiskStats { get; init; }
    public required IReadOnlyList<KeyValuePair<string, string>> DuelStats { get; init; }
    public required IReadOnlyList<KeyValuePair<string, string>> TournamentStats { get; init; }

    public required bool NeedToRate { get; init; }
    public required (RewardType Type, int Value) InvitationReward { get; init; }
    public required (int Collection, int Friendship) Badges { get; init; }
    public required int CostForUpdateLots { get; init; }
    public required int TimeToNewLots { get; init; }

    /// <param name="Reached">Points since the level began.</param>
    /// <param name="Missing">Points until it ends.</param>
    public readonly record struct LevelProgress(int Level, int Reached, int Missing);

    /// <param name="TimeToUnlock">Seconds; negative while it doesn't open yet.</param>
    public sealed record Chest(int Slot, int Id, string Name, int TimeToUnlock, int CostForUnlock);

    /// <exception cref="ProtocolException">Something is missing or of another type than agreed.</exception>
    public static PlayerInfo Read(Table info)
    {
        var skins = info.Get<Table>(12);
        var statistics = info.Get<Table>(15);
        var badges = Numbers(info, 20, 2);
        var invitation = info[18] as Table;
        return new PlayerInfo
        {
            Chips = info.Get<int>(1),
            PowerDice = info.Get<int>(2),
            Level = Progress(info, 3),
            Username = info[4] as string,
            AvatarUrl = info[5] as string,
            AccType = info.Get<int>(6),
            Chests = [.. info.Get<Table[]>(8).Select(ReadChest)],
            TimeToFreeChest = info.Get<int>(9),
            FreeRewardsLevel = info.Get<int>(10),
            TimeToFreeRewards = info.Get<int>(11),
            Skins = (skins["cup"] as string, skins["dice"] as string),
            MembershipTimeLeft = info.Get<int>(13),
            RiskStats = Statistics(statistics, "risk"),
            DuelStats = Statistics(statistics, "duel"),
            TournamentStats = Statistics(statistics, "tournament"),
            NeedToRate = info.Get<bool>(16),
            InvitationReward = ((RewardType)Number(invitation?[0]), Number(invitation?[1])),
            PlayerId = info.Get<int>(19),
            Badges = (badges[0], badges[1]),
            Gold = info.Get<int>(22),
            CostForUpdateLots = info.Get<int>(23),
            TimeToNewLots = info.Get<int>(24),
            LadderProgress = info.Get<int>(25),
            TimeToLadderEnd = info.Get<int>(26),
            LastGameIsLost = info.Get<bool>(27),
            VipLevel = Progress(info, 28),
            SkipVipChestAvailable = info.Get<bool>(29),
            TimeToNextFreePowerDice = info.Get<int>(30),
            TimeToNextTournament = Number(info[31]),
            ShowInterstitialAd = Number(info[32]) != 0,
        };
    }

    private static LevelProgress Progress(Table info, byte key) =>
        Numbers(info, key, 3) is [var level, var reached, var missing, ..] ? new(level, reached, missing) : default;

    private static int[] Numbers(Table info, byte key, int least) =>
        info.Get<int[]>(key) is { } numbers && numbers.Length >= least
            ? numbers
            : throw new ProtocolException($"Key {key} should hold {least} numbers.");

    private static Chest ReadChest(Table chest) =>
        new(chest.Get<int>(0), chest.Get<int>(1), chest.Get<string>(2).ToLowerInvariant(), chest.Get<int>(3), chest.Get<int>(5));

    private static KeyValuePair<string, string>[] Statistics(Table statistics, string kind) =>
        [.. statistics.Get<Table>(kind).Select(entry => entry is { Key: string name, Value: string value }
            ? KeyValuePair.Create(name, value)
            : throw new ProtocolException($"A statistic of \"{kind}\" is no text."))];

    /// <summary>These may come in any width, or as text; what isn't there is 0.</summary>
    private static int Number(object? value)
    {
        try
        {
            return Convert.ToInt32(value, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            throw new ProtocolException($"{value} is no number.");
        }
    }
}
