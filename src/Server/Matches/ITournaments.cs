namespace Server.Matches;

/// <summary>The running tournaments, as far as a match needs them.</summary>
public interface ITournaments
{
    /// <summary>The stake of a running tournament, or null when there is none of that id.</summary>
    Stake? Find(string tournamentId);

    /// <summary>A match still counts, or the places are final already.</summary>
    bool IsOpen(string tournamentId);

    /// <summary>The standings as one player sees them, as if this score of his counted already.</summary>
    TournamentStanding Standing(string tournamentId, int accountId, int score);
}
