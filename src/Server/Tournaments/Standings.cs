using Protocol;
using Protocol.Lobby;
using Protocol.Matches;
using Protocol.Settings;
using Server.Accounts;
using Server.Matches;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>How a tournament stands at one moment: everybody with a score, best first, and the prizes.</summary>
internal sealed class Standings
{
    /// <summary>Lines that the table and the result have room for.</summary>
    private const int Lines = 5;

    private readonly TournamentRun _run;
    private readonly AccountBook _accounts;
    private readonly Ranking _players;

    /// <summary>The players run by the server, best first, with their places among all.</summary>
    private readonly List<(int Place, Contender Rival)> _rivals;
    private readonly int _pool;

    public Standings(TournamentRun run, IReadOnlyList<TournamentRival> rivals, AccountBook accounts, TournamentSettings settings, DateTimeOffset now)
    {
        (_run, _accounts) = (run, accounts);
        _players = accounts.TournamentEntries.Of(run.Id);
        var matches = _players.Matches;
        var contenders = new List<Contender>();
        foreach (var rival in rivals)
        {
            var played = rival.Matches.Where(match => match.At <= now).ToList();
            matches += played.Count;
            if (played.Count > 0 && played.MaxBy(match => (match.Score, -match.At.UtcTicks)) is var best)
                contenders.Add(new Contender(rival, new TournamentEntry(int.MaxValue, 0, best.Score, best.At)));
        }

        _rivals = [.. contenders.OrderByDescending(one => one.Score).ThenBy(one => one.Entry.At).Select((one, index) => (_players.Above(one.Entry) + index + 1, one))];
        _pool = (int)Math.Min(int.MaxValue, (long)(Math.Max(matches, settings.PoolAtLeastEntries) * (long)run.Kind.Bet.Value * (decimal)settings.PoolShare));
        Mark = string.Join(' ', run.Kind.Groups.Select(group => ScoreAt(group.LastPlace)).Prepend(_pool));
    }

    /// <summary>What changes for all who watch.</summary>
    public string Mark { get; }

    private int Count => _players.Entries.Count + _rivals.Count;

    /// <summary>From 1; 0 for a player without a match.</summary>
    public int PlaceOf(int account) => _players.Find(account) is { } entry ? PlaceOf(entry) : 0;

    public int ScoreOf(int account) => _players.Find(account)?.Score ?? 0;

    public TournamentInfo Describe(int account, DateTimeOffset now)
    {
        var place = PlaceOf(account);
        return new TournamentInfo(
            _run.Kind.Name,
            _run.Kind.Order,
            _run.Id,
            [new TournamentBet(_run.Kind.Bet.Type, _run.Kind.Bet.Value)],
            [new PrizePool(_run.Kind.Bet.Type, _pool)],
            [.. _run.Kind.Groups.Select(group => new PrizeGroup(group.Places, PrizesOf(group), ScoreAt(group.LastPlace)))],
            now.SecondsTo(_run.End),
            new OwnStanding(_accounts.Get(account).Avatar, place, ScoreOf(account), PrizesAt(place)));
    }

    /// <summary>What a place wins; nothing for those behind the last group.</summary>
    public IReadOnlyList<Prize> PrizesAt(int place) =>
        place > 0 && _run.Kind.Groups.FirstOrDefault(group => place <= group.LastPlace) is { } group ? PrizesOf(group) : [];

    /// <summary>The best, and in any case the player who asks.</summary>
    public IReadOnlyList<TournamentLeader> Leaders(int account, int count) =>
    [
        .. Enumerable.Range(1, Math.Min(count, Count)).Append(PlaceOf(account)).Where(place => place > 0).Distinct().Select(place =>
        {
            var one = At(place);
            var (name, avatar, stars) = Introduce(one);
            return new TournamentLeader(place, one.Score, name, avatar, one.Entry.Account == account, stars);
        }),
    ];

    public IReadOnlyList<PodiumPlace> Podium(int places) =>
        [.. Enumerable.Range(1, Math.Min(places, Count)).Select(At).Select(one => Introduce(one) is var (name, avatar, stars) ? new PodiumPlace(name, avatar, one.Score, stars) : null!)];

    /// <summary>The standings as one player sees them, as if this score of his counted already.</summary>
    public TournamentStanding With(int account, int score, DateTimeOffset now)
    {
        var earlier = _players.Find(account);
        var own = earlier == null || score > earlier.Score ? new TournamentEntry(account, 0, score, now) : earlier;
        var place = earlier != null || score != 0 ? PlaceOf(own) : 0;
        // Who hasn't improved stands where he stood; otherwise his earlier place is free, and it was a lower one.
        var left = earlier != null ? PlaceOf(earlier) : int.MaxValue;
        var count = Count + (earlier == null && place > 0 ? 1 : 0);

        // The best, the player, and the one whom he could overtake next.
        var shown = place <= Lines ? Enumerable.Range(1, Lines) : [1, 2, 3, place - 1, place];
        return new TournamentStanding(earlier?.Score ?? 0, place, [.. shown.Where(one => one <= count).Select(one =>
        {
            var contender = one == place ? new Contender(null, own) : At(place > 0 && one > place && one <= left ? one - 1 : one);
            var (name, avatar, stars) = Introduce(contender);
            return new StandingsLine(one, contender.Score, one == place, avatar, stars, name);
        })]);
    }

    private int PlaceOf(TournamentEntry entry) =>
        _players.Above(entry) + _rivals.Count(one => (one.Rival.Score, entry.At).CompareTo((entry.Score, one.Rival.Entry.At)) > 0) + 1;

    private Contender At(int place)
    {
        var above = _rivals.Count(one => one.Place < place);
        return above < _rivals.Count && _rivals[above].Place == place ? _rivals[above].Rival : new Contender(null, _players.Entries[place - above - 1]);
    }

    private IReadOnlyList<Prize> PrizesOf(TournamentSettings.Group group)
    {
        var share = new Prize(_run.Kind.Bet.Type, Math.Max(1, (int)(_pool * (decimal)group.Share)));
        return group.Chest.Length > 0 ? [share, new Prize(RewardType.Chest, 1, group.Chest)] : [share];
    }

    private int ScoreAt(int place) => place <= Count ? At(place).Score : 0;

    private (string Name, string Avatar, int Stars) Introduce(Contender one) =>
        one.Rival is { } rival ? (rival.Who.Name, rival.Who.Avatar, rival.Who.Stars)
        : _accounts.Find(one.Entry.Account) is { } player ? (player.Name, player.Avatar, player.Stars)
        : ("", "", 0);

    /// <param name="Rival">Null for somebody with an account.</param>
    private sealed record Contender(TournamentRival? Rival, TournamentEntry Entry)
    {
        public int Score => Entry.Score;
    }
}
