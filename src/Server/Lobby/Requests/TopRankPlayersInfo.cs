using Protocol;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>The best players of the league season; the asking one stands at the end when he is not among them.</summary>
internal sealed class TopRankPlayersInfo(AccountBook accounts) : ILobbyRequest
{
    private const int Rows = 10;

    public byte Code => NetworkCodes.Master.TopRankPlayersInfo;

    public Table Answer(Session session, Table content)
    {
        var rows = accounts.Best(Rows).Select((player, index) => Row(player, index + 1, session)).ToList();
        var self = accounts.Get(session.PlayerId);
        if (!rows.Exists(row => row.Get<bool>(4)))
            rows.Add(Row(self, accounts.Place(self), session));
        return new Table { { 0, rows.ToArray() } };
    }

    private static Table Row(Account player, int place, Session session) => new()
    {
        { 0, player.Name },
        { 1, player.Avatar },
        { 2, player.Stars },
        { 3, place },
        { 4, player.Id == session.PlayerId },
    };
}
