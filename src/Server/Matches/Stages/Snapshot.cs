using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Stages;

/// <summary>The whole state of a running match, for a player who may have missed something.</summary>
internal static class Snapshot
{
    /// <param name="lastId">The id of the receiver's own last request.</param>
    public static Table Of(MatchState match, int players, int lastId, int secondsLeft)
    {
        var turn = match.Turn;
        var rounds = new Scorecard.Round[players][];
        for (var actor = 1; actor <= players; actor++)
        {
            // Both players have as many rounds, the one being played included.
            var played = rounds[actor - 1] = new Scorecard.Round[match.Round];
            for (var i = 0; i < match.CardOf(actor).Rounds.Count; i++)
                played[i] = match.CardOf(actor).Rounds[i];
            if (actor == match.Active)
                played[^1] = new Scorecard.Round(turn.Points, turn.Marks);
        }

        return new Table
        {
            [0] = match.Active,
            [1] = lastId,
            [2] = secondsLeft,
            [3] = Array.ConvertAll(rounds, played => Array.ConvertAll(played, round => round.Score)),
            [4] = Array.ConvertAll(rounds, played => Array.ConvertAll(played, round => (short)round.Marks)),
            [5] = turn.Roll.Select(value => (byte)value).ToArray(),
            [6] = Enumerable.Range(0, turn.Roll.Count).Where(turn.IsSetAside).Select(index => (byte)index).ToArray(),
            [7] = turn.Rows.Select(row => row.Select(value => (byte)value).ToArray()).ToArray(),
            [9] = (byte)turn.State,
        };
    }
}
