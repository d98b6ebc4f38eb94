using Server;
using Server.Accounts;
using Server.Settings;

namespace Bench;

/// <summary>The fullest screens are those of a player who has everything, and many friends.</summary>
internal static class Wealth
{
    private const int Friends = 500;

    public static void Give(AccountBook accounts, int id)
    {
        var items = ServerSettings.Read(SettingsFolder.Default).Chests.Collection.Items;
        var friends = Enumerable.Range(1, Friends).Select(i => accounts.Enter(Identity.Guest($"{i:x32}"), $"Friend {i}").Id).ToArray();
        accounts.Change(id, account => account with
        {
            Chips = 1_234_567,
            PowerDice = 321,
            Gold = 4_321,
            Level = 30,
            RewardedLevel = 30,
            Stars = 500,
            MostStars = 500,
            VipLevel = 5,
            RewardedVipLevel = 5,
            MemberUntil = account.Created.AddYears(1),
            Collection = account.Collection with { Parts = items.ToDictionary(item => item.Id, item => item.Parts), Seen = [.. items.Select(item => item.Id)] },
            Season = account.Season with { Points = 2_000 },
            Friends = account.Friends with { All = friends },
        });
    }
}
