using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Lobby;

/// <summary>Nobody waits longer for a thing than it takes, though the machine's clock was put back since.</summary>
internal sealed class LongWaits(AccountBook accounts, ServerSettings settings, ServerLoop loop) : ILobbyNews
{
    private const int RewardsDays = 1;
    private const int MembershipDays = 30;

    public void Tell(Session session, bool isEntering)
    {
        if (!isEntering)
            return;
        var player = accounts.Get(session.PlayerId);
        var shortened = Shorten(player);
        if (shortened != player)
            accounts.Change(player.Id, _ => shortened);
    }

    private Account Shorten(Account player) => player with
    {
        Chests = player.Chests.Any(IsLate)
            ? [.. player.Chests.Select(chest => IsLate(chest) ? chest with { ReadyAt = loop.Today.AddSeconds(chest.UnlockSeconds) } : chest)]
            : player.Chests,
        FreeChestAt = NoLaterThan(loop.Today.AddMinutes(settings.Chests.ChestRules.Free.EveryMinutes), player.FreeChestAt),
        FreeRewardsAt = NoLaterThan(loop.Today.AddDays(RewardsDays), player.FreeRewardsAt),
        FreeDieAt = NoLaterThan(loop.Today.AddHours(settings.Shop.StoreRules.FreeDieHours), player.FreeDieAt),
        VipOfferAt = NoLaterThan(loop.Today.AddDays(MembershipDays), player.VipOfferAt),
    };

    private static DateTimeOffset? NoLaterThan(DateTimeOffset latest, DateTimeOffset? end) => end > latest ? latest : end;

    private bool IsLate(Chest chest) => chest.Left(loop.Today).TotalSeconds > chest.UnlockSeconds;
}
