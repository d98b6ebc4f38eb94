using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Chests;

/// <summary>
/// Opens the chests that a player has bought or was given, as soon as he can see it. What was in any chest is told again at
/// each of his visits until he has looked at all of it.
/// </summary>
internal sealed class GivenChestNews(AccountBook accounts, ChestContents contents) : ILobbyNews
{
    /// <summary>Others wait while chests are opened.</summary>
    private const int AtOnce = 10;

    public void Tell(Session session, bool isEntering)
    {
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
}
