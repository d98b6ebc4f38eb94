using GameLogic;
using Server.Lobby;
using Server.Matches;
using Server.Matches.Computer;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>A player run by the server in one tournament.</summary>
/// <param name="Stars">Of the league season.</param>
/// <param name="Matches">When each of his matches ends, and with how many points.</param>
internal sealed record Rival(string Name, string Avatar, int Stars, IReadOnlyList<(DateTimeOffset At, int Score)> Matches);

/// <summary>
/// Fills the tournaments with players run by the server. Who they are and how they play follows from the tournament's id
/// alone, so that they are the same after a restart.
/// </summary>
internal sealed class Rivals(ServerSettings settings)
{
    /// <summary>Those of the running tournaments and of the ones before.</summary>
    private const int Kept = 8;

    private const int MostStars = 60;

    private readonly Dictionary<string, IReadOnlyList<Rival>> _known = [];
    private readonly GenActions _actions = new(new Dice());

    public IReadOnlyList<Rival> Of(TournamentRun run)
    {
        if (_known.TryGetValue(run.Id, out var rivals))
            return rivals;
        if (_known.Count >= Kept)
            _known.Clear();
        return _known[run.Id] = Invite(run);
    }

    private List<Rival> Invite(TournamentRun run)
    {
        var chance = new SeededChance(run.Id.Aggregate(0, (seed, sign) => unchecked((seed * 31) + sign)));
        var match = new LonelyMatch(settings.Matches, _actions, chance);
        var names = settings.Opponents.Names.ToList();
        var rivals = new List<Rival>();
        foreach (var (strength, count) in settings.Tournaments.Rivals.OrderBy(one => one.Key, StringComparer.Ordinal))
        {
            for (var i = 0; i < count; i++)
            {
                var name = names[chance.Next(names.Count)];
                names.Remove(name);
                var pictures = settings.Avatars.Avatars;
                var picture = pictures[chance.Next(pictures.Count)].Picture;
                var stars = chance.Next(MostStars);
                var matches = chance.Next(settings.Tournaments.RivalMatches[1] - settings.Tournaments.RivalMatches[0] + 1) + settings.Tournaments.RivalMatches[0];
                rivals.Add(new Rival(name, AssetAddress.Of(picture), stars, [.. Enumerable.Range(0, matches).Select(_ => (
                    run.Start + ((run.End - run.Start) * (chance.Next(1000) / 1000.0)),
                    match.Play(settings.Opponents.Strengths[strength], settings.Matches.Tournament.MaxRounds)))]));
            }
        }

        return rivals;
    }
}
