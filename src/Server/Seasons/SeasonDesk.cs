using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;

namespace Server.Seasons;

/// <param name="Purchases">A buyer waits for news also when a purchase has changed nothing here.</param>
internal sealed record KnownSeason(int Season, SeasonState State, int Claimed, int Purchases);

/// <summary>Keeps a player informed of the season pass.</summary>
internal sealed class SeasonDesk(AccountBook accounts, SeasonTrack track, ServerLoop loop) : ILobbyNews
{
    public void Tell(Session session, bool isEntering)
    {
        var player = accounts.Get(session.PlayerId);
        var now = Known(player);

        // A client that was there before its connection was lost doesn't ask again.
        if (session.KnownSeason?.Season != now.Season)
            Show(session);
        else if (session.KnownSeason != now)
            TellState(session, player);
    }

    /// <summary>Tells all of the season, so that the client forgets what it thought.</summary>
    public void Show(Session session)
    {
        var player = accounts.Get(session.PlayerId);
        // He took his last reward, and closed the game instead of going back.
        if (player.Season.IsOver && !track.Open(player).Any())
            player = accounts.Change(player.Id, one => one with { Season = one.Season.Next() });
        session.Tell(new SeasonNews(track.Of(player)));
        TellState(session, player);
    }

    private void TellState(Session session, Account player)
    {
        session.KnownSeason = Known(player);
        var left = player.Season.IsOver ? 0 : loop.Today.SecondsTo(accounts.PassSeasons.End(loop.Today));
        session.Tell(session.KnownSeason.State with { TimeLeft = left });
    }

    /// <summary>The time goes by without news, unless it is over.</summary>
    private KnownSeason Known(Account player)
    {
        var (level, points, needed) = track.LevelOf(player);
        var season = player.Season;
        var state = new SeasonState(season.Pass != PremiumPassTypes.None, season.IsOver ? 0 : 1, level, points, needed, season.Pass, SeasonPointsAdvert.IsOn(player, track, loop.Today));
        return new KnownSeason(season.Season, state, season.Claimed.Count, player.Shopping.Transactions.Count);
    }
}
