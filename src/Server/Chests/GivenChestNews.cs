using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;

namespace Server.Chests;

/// <summary>Opens the chests that a player has bought or was given, as soon as he can see it.</summary>
internal sealed class GivenChestNews(AccountBook accounts, ChestContents contents, ServerLoop loop) : ILobbyNews
{
    public void Tell(Session session, bool isEntering)
    {
        if (isEntering && accounts.Get(session.PlayerId).Chests.Any(chest => chest.Left(loop.Today).TotalSeconds > chest.UnlockSeconds))
            accounts.Change(session.PlayerId, player => player with { Chests = [.. player.Chests.Select(Wound)] });

        while (accounts.Get(session.PlayerId) is { GivenChests.Count: > 0 } player)
        {
            var kind = player.GivenChests[0];
            var (account, prizes) = contents.Open(player with { GivenChests = [.. player.GivenChests.Skip(1)] }, kind);
            accounts.Change(player.Id, _ => account);
            session.Tell(new ChestGiven(true, kind, ChestPrize.ToTables(prizes)));
        }
    }

    /// <summary>After the machine's clock was put back nobody waits longer than a chest takes.</summary>
    private Chest Wound(Chest chest) =>
        chest.Left(loop.Today).TotalSeconds > chest.UnlockSeconds ? chest with { ReadyAt = loop.Today.AddSeconds(chest.UnlockSeconds) } : chest;
}
