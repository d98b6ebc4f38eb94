using System.Globalization;
using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;
using Server.Shop;

namespace Server.Chests;

/// <summary>An advert makes a chest open sooner, whether its clock runs already or not.</summary>
internal sealed class ChestAdverts(ServerSettings settings, ServerLoop loop) : IAdvertReward
{
    public string Placement => AdPlacementCodes.CHEST_SPEED_UP;

    public Account? Give(Account player, string detail)
    {
        if (!int.TryParse(detail, NumberStyles.None, CultureInfo.InvariantCulture, out var id) || player.Chest(id) is not { } chest || chest.Left(loop.Today) <= TimeSpan.Zero)
            return null;
        var less = settings.Chests.ChestRules.AdvertMinutes * 60;
        return player.With(chest with { UnlockSeconds = Math.Max(0, chest.UnlockSeconds - less), ReadyAt = chest.ReadyAt?.AddSeconds(-less) });
    }
}

/// <summary>Members of the VIP club may have the gift at once, but not two times running.</summary>
internal sealed class GiftAdverts(ServerLoop loop) : IAdvertReward
{
    public string Placement => AdPlacementCodes.VIP_CHEST;

    public Account? Give(Account player, string detail) =>
        player.CanSkipFreeChestWait(loop.Today) ? player with { FreeChestAt = null, FreeChestWasSkipped = true } : null;
}
