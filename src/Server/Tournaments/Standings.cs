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
    private readonly List<Contender> _contenders;
    private readonly int _pool;

    public Standings(TournamentRun run, IReadOnlyList<TournamentRival> rivals, AccountBook accounts, TournamentSettings settings, DateTimeOffset now)
    {
        (_run, _accounts) = (run, accounts);
        var entries = accounts.TournamentEntries.Of(run.Id);
        var matches = entries.Sum(entry => entry.Matches);
        _contenders = [.. entries.Select(entry => new Contender(entry.Account, null, entry.Score, entry.At))];
        foreach (var rival in rivals)
        {
            var played = rival.Matches.Where(match => match.At <= now).ToList();
            matches += played.Count;
            if (played.Count > 0 && played.MaxBy(match => (match.Score, -match.At.UtcTicks)) is var best)
                _contenders.Add(new Contender(0, rival, best.Score, best.At));
        }

        _contenders.Sort(Contender.Better);
        _pool = (int)Math.Min(int.MaxValue, (long)(Math.Max(matches, settings.PoolAtLeastEntries) * (long)run.Kind.Bet.Value * (decimal)settings.PoolShare));
    }

    /// <summary>What changes for all who watch.</summary>
    public string Mark => string.Join(' ', _contenders.Select(one => one.Score).Prepend(_pool));

    /// <summary>From 1; 0 for a player without a match.</summary>
    public int PlaceOf(int account) => _contenders.FindIndex(one => one.Rival == null && one.Account == account) + 1;

    public int ScoreOf(int account) => PlaceOf(account) is > 0 and var place ? _contenders[place - 1].Score : 0;

    public TournamentInfo Describe(int account, DateTimeOffset now)
    {
        var place = PlaceOf(account);
        return new TournamentInfo(
            _run.Kind.Name,
            _run.Kind.Order,
            _run.Id,
            [new TournamentBet(_run.Kind.Bet.Type, _run.Kind.Bet.Value)],
            [new PrizePool(_run.Kind.Bet.Type, _pool)],
            [.. _run.Kind.Groups.Select(group => new PrizeGroup(group.Places, PrizesOf(group), ScoreAt(LastOf(group))))],
            now.SecondsTo(_run.End),
            new OwnStanding(_accounts.Get(account).Avatar, place, ScoreOf(account), PrizesAt(place)));
    }

    /// <summary>What a place wins; nothing for those behind the last group.</summary>
    public IReadOnlyList<Prize> PrizesAt(int place) =>
        place > 0 && _run.Kind.Groups.FirstOrDefault(group => place <= LastOf(group)) is { } group ? PrizesOf(group) : [];

    /// <summary>The best, and in any case the player who asks.</summary>
    public IReadOnlyList<TournamentLeader> Leaders(int account, int count) =>
    [
        .. _contenders.Index().Where(one => one.Index < count || IsOf(one.Item, account)).Select(one =>
        {
            var (name, avatar, stars) = Introduce(one.Item);
            return new TournamentLeader(one.Index + 1, one.Item.Score, name, avatar, IsOf(one.Item, account), stars);
        }),
    ];

    public IReadOnlyList<PodiumPlace> Podium(int places) =>
        [.. _contenders.Take(places).Select(one => Introduce(one) is var (name, avatar, stars) ? new PodiumPlace(name, avatar, one.Score, stars) : null!)];

    /// <summary>The standings as one player sees them, as if this score of his counted already.</summary>
    public TournamentStanding With(int account, int score, DateTimeOffset now)
    {
        var earlier = _contenders.Find(one => IsOf(one, account));
        var own = earlier == null || score > earlier.Score ? new Contender(account, null, score, now) : earlier;
        List<Contender> all = [.. _contenders.Where(one => one != earlier)];
        var place = 0;
        if (earlier != null || score != 0)
        {
            all.Add(own);
            all.Sort(Contender.Better);
            place = all.IndexOf(own) + 1;
        }

        // The best, the player, and the one whom he could overtake next.
        var shown = place <= Lines ? Enumerable.Range(1, Lines) : [1, 2, 3, place - 1, place];
        return new TournamentStanding(earlier?.Score ?? 0, place, [.. shown.Where(one => one <= all.Count).Select(one =>
        {
            var (name, avatar, stars) = Introduce(all[one - 1]);
            return new StandingsLine(one, all[one - 1].Score, one == place, avatar, stars, name);
        })]);
    }

    private static int LastOf(TournamentSettings.Group group) => int.Parse(group.Places, System.Globalization.CultureInfo.InvariantCulture);

    private static bool IsOf(Contender one, int account) => one.Rival == null && one.Account == account;

    private IReadOnlyList<Prize> PrizesOf(TournamentSettings.Group group)
    {
        var share = new Prize(_run.Kind.Bet.Type, Math.Max(1, (int)(_pool * (decimal)group.Share)));
        return group.Chest.Length > 0 ? [share, new Prize(RewardType.Chest, 1, group.Chest)] : [share];
    }

    private int ScoreAt(int place) => place <= _contenders.Count ? _contenders[place - 1].Score : 0;

    private (string Name, string Avatar, int Stars) Introduce(Contender one) =>
        one.Rival is { } rival ? (rival.Who.Name, rival.Who.Avatar, rival.Who.Stars)
        : _accounts.Find(one.Account) is { } player ? (player.Name, player.Avatar, player.Stars)
        : ("", "", 0);

    /// <param name="Rival">Null for somebody with an account.</param>
    private sealed record Contender(int Account, TournamentRival? Rival, int Score, DateTimeOffset At)
    {
        /// <summary>Whoever had a score first stands higher.</summary>
        public static readonly Comparison<Contender> Better = (one, other) =>
            one.Score != other.Score ? other.Score.CompareTo(one.Score) : one.At.CompareTo(other.At);
    }
}
