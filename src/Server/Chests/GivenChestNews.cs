using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;
using Server.Settings;

namespace Server.Chests;

/// <summary>Opens the chests that a player has bought or was given, as soon as he can see it.</summary>
internal sealed class GivenChestNews(AccountBook accounts, ServerSettings settings, ChestContents contents, ServerLoop loop) : ILobbyNews
{
    public void Tell(Session session, bool isEntering)
    {
        if (isEntering && IsLate(accounts.Get(session.PlayerId)))
            accounts.Change(session.PlayerId, player => player with
            {
                Chests = [.. player.Chests.Select(chest => IsLate(chest) ? chest with { ReadyAt = loop.Today.AddSeconds(chest.UnlockSeconds) } : chest)],
                FreeChestAt = player.FreeChestAt > NextGift ? NextGift : player.FreeChestAt,
            });

        while (accounts.Get(session.PlayerId) is { GivenChests.Count: > 0 } player)
        {
            var kind = player.GivenChests[0];
            var (account, prizes) = contents.Open(player with { GivenChests = [.. player.GivenChests.Skip(1)] }, kind);
            accounts.Change(player.Id, _ => account);
            session.Tell(new ChestGiven(true, kind, ChestPrize.ToTables(prizes)));
        }
    }

    private DateTimeOffset NextGift => loop.Today.AddMinutes(settings.Chests.ChestRules.Free.EveryMinutes);

    /// <summary>Nobody waits longer than a chest takes, though the machine's clock was put back meanwhile.</summary>
    private bool IsLate(Account player) => player.FreeChestAt > NextGift || player.Chests.Any(IsLate);

    private bool IsLate(Chest chest) => chest.Left(loop.Today).TotalSeconds > chest.UnlockSeconds;
}
