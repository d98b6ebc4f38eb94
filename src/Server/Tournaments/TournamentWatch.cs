using Protocol;
using Protocol.Lobby;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;

namespace Server.Tournaments;

/// <summary>Tells those who look at the tournaments what changes, every two seconds at most.</summary>
internal sealed class TournamentWatch(TournamentRuns runs, OnlinePlayers players, ServerLoop loop)
{
    private static readonly TimeSpan _pace = TimeSpan.FromSeconds(2);

    /// <summary>By player, what he was told last of each tournament, in short.</summary>
    private readonly Dictionary<Session, Dictionary<string, string>> _told = [];

    public void Begin(Session session)
    {
        if (_told.Count == 0)
            loop.After(_pace, Look);
        _told[session] = [];
        Tell(session, TournamentNews.All, [.. runs.Running.Select(run => (run, runs.Of(run)))]);
    }

    public void End(Session session) => _told.Remove(session);

    private void Look()
    {
        foreach (var session in _told.Keys.Where(one => one.Seat != null || players.Find(one.PlayerId) != one).ToList())
            _told.Remove(session);
        if (_told.Count == 0)
            return;
        loop.After(_pace, Look);
        var running = runs.Running.Select(run => (run, runs.Of(run))).ToList();
        // Thousands may look, and nobody's match waits until all of them are told.
        foreach (var session in _told.Keys)
            loop.After(TimeSpan.Zero, () => TellChanges(session));

        void TellChanges(Session session)
        {
            if (_told.ContainsKey(session))
                Tell(session, TournamentNews.Changes, running);
        }
    }

    private void Tell(Session session, string extent, List<(TournamentRun Run, Standings Standings)> running)
    {
        var told = _told[session];
        var news = new Dictionary<string, Table>();
        foreach (var over in told.Keys.Where(id => running.TrueForAll(one => one.Run.Id != id)).ToList())
        {
            told.Remove(over);
            news[over] = Table.Empty;
        }

        foreach (var (run, standings) in running)
        {
            var now = $"{standings.PlaceOf(session.PlayerId)} {standings.ScoreOf(session.PlayerId)} {standings.Mark}";
            if (told.GetValueOrDefault(run.Id) == now)
                continue;
            told[run.Id] = now;
            news[run.Id] = TableRecord.ToTable(standings.Describe(session.PlayerId, loop.Today));
        }

        if (news.Count > 0 || extent == TournamentNews.All)
            session.Tell(new TournamentNews(extent, news));
    }
}

internal sealed class SubscribeToTournaments(TournamentWatch watch) : LobbyRequest<WatchTournaments>
{
    protected override void Hear(Session session, WatchTournaments asked) => watch.Begin(session);
}

internal sealed class UnsubscribeFromTournaments(TournamentWatch watch) : LobbyRequest<UnwatchTournaments>
{
    protected override void Hear(Session session, UnwatchTournaments asked) => watch.End(session);
}

internal sealed class TournamentLeaderboard(TournamentRuns runs) : LobbyRequest<AskForLeaderboard, TournamentLeaders>
{
    private const int Rows = 30;

    protected override TournamentLeaders Answer(Session session, AskForLeaderboard asked) =>
        new(runs.Running.FirstOrDefault(run => run.Id == asked.Tournament) is { } run ? runs.Of(run).Leaders(session.PlayerId, Rows) : []);
}
