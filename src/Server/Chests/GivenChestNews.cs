using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;
using Server.Settings;

namespace Server.Chests;

/// <summary>
/// Opens the chests that a player has bought or was given, as soon as he can see it. What was in any chest is told again at
/// each of his visits until he has looked at all of it.
/// </summary>
internal sealed class GivenChestNews(AccountBook accounts, ServerSettings settings, ChestContents contents, ServerLoop loop) : ILobbyNews
{
    /// <summary>Others wait while chests are opened.</summary>
    private const int AtOnce = 10;

    public void Tell(Session session, bool isEntering)
    {
        if (isEntering && IsLate(accounts.Get(session.PlayerId)))
            accounts.Change(session.PlayerId, player => player with
            {
                Chests = [.. player.Chests.Select(chest => IsLate(chest) ? chest with { ReadyAt = loop.Today.AddSeconds(chest.UnlockSeconds) } : chest)],
                FreeChestAt = player.FreeChestAt > NextGift ? NextGift : player.FreeChestAt,
                FreeRewardsAt = player.FreeRewardsAt > NextRewards ? NextRewards : player.FreeRewardsAt,
                FreeDieAt = player.FreeDieAt > NextDie ? NextDie : player.FreeDieAt,
                VipOfferAt = player.VipOfferAt > NextVip ? NextVip : player.VipOfferAt,
            });

        var player = accounts.Get(session.PlayerId);
        if (player.GivenChests.Count > 0)
        {
            var now = player with { GivenChests = [.. player.GivenChests.Skip(AtOnce)] };
            foreach (var kind in player.GivenChests.Take(AtOnce))
                (now, _) = contents.Open(now, kind);

            // The change brings the next ones, after everybody else had his turn.
            player = accounts.Change(player.Id, _ => now);
        }

        foreach (var chest in player.OpenedChests)
            if (session.Announce(chest.Id, again: isEntering))
                session.Tell(new ChestGiven(true, chest.Kind, chest.Prizes));
    }

    private DateTimeOffset NextGift => loop.Today.AddMinutes(settings.Chests.ChestRules.Free.EveryMinutes);

    private DateTimeOffset NextRewards => loop.Today.AddDays(1);

    private DateTimeOffset NextDie => loop.Today.AddHours(settings.Shop.StoreRules.FreeDieHours);

    private DateTimeOffset NextVip => loop.Today.AddDays(30);

    /// <summary>Nobody waits longer than a chest takes, though the machine's clock was put back meanwhile.</summary>
    private bool IsLate(Account player) => player.FreeChestAt > NextGift || player.FreeRewardsAt > NextRewards || player.FreeDieAt > NextDie || player.VipOfferAt > NextVip || player.Chests.Any(IsLate);

    private bool IsLate(Chest chest) => chest.Left(loop.Today).TotalSeconds > chest.UnlockSeconds;
}
