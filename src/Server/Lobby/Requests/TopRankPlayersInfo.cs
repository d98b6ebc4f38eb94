using Protocol.Lobby;
using Server.Accounts;

namespace Server.Lobby.Requests;

internal sealed class TopRankPlayersInfo(AccountBook accounts) : LobbyRequest<AskForTopPlayers, TopPlayers>
{
    private const int Rows = 10;

    protected override TopPlayers Answer(Session session, AskForTopPlayers asked)
    {
        var rows = accounts.Best(Rows).Select((player, index) => Row(player, index + 1, session)).ToList();
        var self = accounts.Get(session.PlayerId);
        if (!rows.Exists(row => row.IsSelf))
            rows.Add(Row(self, accounts.Place(self), session));
        return new TopPlayers(rows);
    }

    private static TopPlayer Row(Account player, int place, Session session) =>
        new(player.Name, player.Avatar, player.Stars, place, player.Id == session.PlayerId);
}
