using Protocol.Lobby;
using Server.Accounts;
using Server.Events;
using Server.Loop;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The best of the league season. Places that no player has earned yet are taken by players of the server's own.</summary>
internal sealed class TopRankPlayersInfo(AccountBook accounts, Rivals rivals, ServerSettings settings, ServerLoop loop) : LobbyRequest<AskForTopPlayers, TopPlayers>
{
    private const int Rows = 10;

    protected override TopPlayers Answer(Session session, AskForTopPlayers asked)
    {
        var self = accounts.Get(session.PlayerId);
        var best = accounts.Best(Rows);
        var isAmongThem = best.Any(player => player.Id == self.Id);
        if (best.Count == Rows)
            return new TopPlayers([.. best.Select((player, index) => Row(player, index + 1, self)), .. isAmongThem ? [] : new[] { Row(self, accounts.Place(self), self) }]);

        var players = (isAmongThem ? best : [.. best, self]).Select(player => Row(player, 0, self)).ToList();
        var all = players.Concat(RivalRows().Take(Rows - players.Count)).OrderByDescending(row => row.Stars);
        return new TopPlayers([.. all.Select((row, index) => row with { Place = index + 1 })]);
    }

    private static TopPlayer Row(Account player, int place, Account self) => new(player.Name, player.Avatar, player.Stars, place, player.Id == self.Id);

    /// <summary>The strongest first. They win their stars evenly, from the first day of the season on.</summary>
    private IEnumerable<TopPlayer> RivalRows()
    {
        var seasons = accounts.LeagueSeasons;
        var day = 1 / (double)settings.Leagues.SeasonDays;
        var past = (loop.Today - seasons.Start(loop.Today)) / (seasons.End(loop.Today) - seasons.Start(loop.Today));
        var (most, least) = settings.Leagues.RivalStars;
        return rivals.Of(seasons.Season(loop.Today), Rows).Select((rival, index) =>
        {
            var final = most - ((most - least) * index / (Rows - 1.0));
            return new TopPlayer(rival.Name, rival.Avatar, (int)Math.Ceiling(final * (past + day) / (1 + day)), 0, false);
        });
    }
}
