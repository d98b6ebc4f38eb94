using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;

namespace Server.Tournaments;

/// <summary>Tells a player who isn't looking at the tournaments how many there are, and when his place in the last one comes.</summary>
internal sealed class TournamentOutlookNews(TournamentRuns runs, ServerLoop loop) : ILobbyNews
{
    public void Greet(Session session) => Tell(session, isEntering: true);

    public void Tell(Session session, bool isEntering)
    {
        var awaited = runs.AwaitedBy(session.PlayerId);
        var open = runs.Running.Count;
        var known = $"{open} {awaited?.Id}";
        if (!isEntering && session.KnownTournaments == known)
            return;
        session.KnownTournaments = known;
        session.Tell(new TournamentOutlook(open, awaited?.Kind.Name ?? "", loop.Today.SecondsTo(awaited?.Closes)));
    }

    public DateTimeOffset? NextAt(Account player)
    {
        var next = runs.Next(loop.Today);
        return runs.AwaitedBy(player.Id) is { } awaited && awaited.Closes < next ? awaited.Closes : next;
    }
}
