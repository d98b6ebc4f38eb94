using GameLogic;
using Server.Events;
using Server.Matches;
using Server.Matches.Computer;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>A player run by the server in one tournament.</summary>
/// <param name="Matches">When each of his matches ends, and with how many points.</param>
internal sealed record TournamentRival(Rival Who, IReadOnlyList<(DateTimeOffset At, int Score)> Matches);

/// <summary>
/// Fills the tournaments with players run by the server. Who they are and how they play follows from the tournament's id
/// alone, so that they are the same after a restart.
/// </summary>
internal sealed class TournamentRivals(ServerSettings settings, Rivals rivals)
{
    /// <summary>Those of the running tournaments and of the ones before.</summary>
    private const int Kept = 8;

    private const int Stars = 30;

    private readonly Dictionary<string, IReadOnlyList<TournamentRival>> _known = [];
    private readonly GenActions _actions = new(new Dice());

    public IReadOnlyList<TournamentRival> Of(TournamentRun run)
    {
        if (_known.TryGetValue(run.Id, out var known))
            return known;
        if (_known.Count >= Kept)
            _known.Clear();
        return _known[run.Id] = Invite(run);
    }

    private List<TournamentRival> Invite(TournamentRun run)
    {
        var seed = run.Id.Aggregate(0, (seed, sign) => unchecked((seed * 31) + sign));
        var chance = new SeededChance(seed);
        var match = new LonelyMatch(settings.Matches, _actions, chance);
        var (least, most) = (settings.Tournaments.RivalMatches[0], settings.Tournaments.RivalMatches[1]);
        var strengths = settings.Tournaments.Rivals.OrderBy(one => one.Key, StringComparer.Ordinal).SelectMany(one => Enumerable.Repeat(one.Key, one.Value)).ToList();
        return
        [
            .. rivals.Of(seed, strengths.Count, Stars).Zip(strengths, (rival, strength) => new TournamentRival(
                rival,
                [.. Enumerable.Range(0, least + chance.Next(most - least + 1)).Select(_ => (
                    run.Start + ((run.End - run.Start) * (chance.Next(1000) / 1000.0)),
                    match.Play(settings.Opponents.Strengths[strength], settings.Matches.Tournament.MaxRounds)))])),
        ];
    }
}
