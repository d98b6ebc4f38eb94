using Server.Matches;

namespace Server;

/// <summary>No tournament is on.</summary>
internal sealed class NothingRuns : ITournaments
{
    public Stake? Find(string tournamentId) => null;

    public TournamentStanding Standing(string tournamentId, int accountId, int score) =>
        throw new InvalidOperationException("No tournament is on.");
}
