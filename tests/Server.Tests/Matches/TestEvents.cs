using Protocol.Matches;
using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Tests.Matches;

/// <summary>One tournament, in which everybody else has 5000 points, and a Combomania from level 2 on when a test wants one.</summary>
internal sealed class TestEvents : ITournaments, ITimedEvents
{
    public const string Tournament = "t1";

    public string? Combomania { get; init; }

    public string? CombomaniaAt(int level) => level < 2 ? null : Combomania;

    public int Best { get; init; }

    public Stake? Find(string tournamentId) => tournamentId == Tournament ? new Stake(RewardType.PowerDice, 2) : null;

    public bool IsOpen(string tournamentId) => true;

    public TournamentStanding Standing(string tournamentId, int accountId, int score)
    {
        var best = Math.Max(Best, score);
        var place = best == 0 ? 0 : best > 5000 ? 1 : 2;
        return new TournamentStanding(Best, place, [new StandingsLine(place, best, IsLocal: true, Stars: 5)]);
    }
}
