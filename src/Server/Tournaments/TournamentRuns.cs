using Protocol.Lobby;
using Server.Accounts;
using Server.Events;
using Server.Loop;
using Server.Matches;
using Server.Rewards;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>The tournaments by the clock: whoever plays gets a place, and his prize when one is over.</summary>
internal sealed class TournamentRuns : ITournaments
{
    private const int PodiumPlaces = 3;

    /// <summary>A timer runs no longer than this: it stands still while the machine sleeps, and the calendar goes on.</summary>
    private static readonly TimeSpan _longest = TimeSpan.FromMinutes(1);

    /// <summary>Whoever has played in one that begins later than that did so while the machine's clock was ahead.</summary>
    private static readonly TimeSpan _farAhead = TimeSpan.FromDays(1);

    private readonly TournamentSettings _settings;
    private readonly AccountBook _accounts;
    private readonly ServerLoop _loop;
    private readonly TournamentCalendar _calendar;
    private readonly TournamentRivals _rivals;
    private readonly Treasury _treasury;

    public TournamentRuns(ServerOptions options, ServerSettings settings, AccountBook accounts, Rivals rivals, Treasury treasury, ServerLoop loop)
    {
        (_settings, _accounts, _treasury, _loop) = (settings.Tournaments, accounts, treasury, loop);
        _calendar = new TournamentCalendar(settings.Tournaments, accounts.Started, options.TournamentLength);
        _rivals = new TournamentRivals(settings, rivals);
        // What can't be settled now mustn't keep the server from starting.
        loop.Post(SettleEnded);
    }

    /// <summary>Those that can be entered now.</summary>
    public IReadOnlyList<TournamentRun> Running => _calendar.At(_loop.Today);

    /// <summary>When the next one begins.</summary>
    public DateTimeOffset Next(DateTimeOffset today) => _calendar.Next(today);

    /// <summary>One that is over and in which a player waits for his place.</summary>
    public TournamentRun? AwaitedBy(int player)
    {
        var today = _loop.Today;
        return _calendar.At(today - TournamentRun.Overtime)
            .Where(run => run.End <= today && _accounts.TournamentEntries.Of(run.Id).Find(player) is not null)
            .MinBy(run => run.Closes);
    }

    public Stake? Find(string tournamentId) =>
        Running.FirstOrDefault(run => run.Id == tournamentId) is { } run ? new Stake(run.Kind.Bet.Type, run.Kind.Bet.Value) : null;

    public bool IsOpen(string tournamentId) => _calendar.Find(tournamentId) is { } run && _loop.Today < run.Closes;

    public TournamentStanding Standing(string tournamentId, int accountId, int score)
    {
        var run = _calendar.Find(tournamentId) ?? throw new InvalidOperationException($"There was no tournament {tournamentId}.");
        return Of(run).With(accountId, score, _loop.Today);
    }

    public Standings Of(TournamentRun run) => Of(run, _loop.Today);

    private Standings Of(TournamentRun run, DateTimeOffset at) => new(run, _rivals.Of(run), _accounts, _settings, at);

    /// <summary>Gives everybody his place in what is over, also since the server last ran, and waits for the next end.</summary>
    private void SettleEnded()
    {
        var today = _loop.Today;
        var next = _calendar.At(today - TournamentRun.Overtime).Min(run => run.Closes);
        _loop.After(next - today < _longest ? next - today : _longest, SettleEnded);
        foreach (var id in _accounts.TournamentEntries.Tournaments)
        {
            if (_calendar.Find(id) is not { } run)
                Settle(id, (account, _) => account);
            else if (run.Closes <= today)
                Settle(run);
            else if (run.Start - today > _farAhead)
                Settle(id, (account, entry) => _treasury.Give(account, new Reward(run.Kind.Bet.Type, run.Kind.Bet.Name, run.Kind.Bet.Value * entry.Matches)));
            else if (_accounts.TournamentEntries.IsPartlySettled(id))
                // The clock was ahead. Those who know their places already would get nothing for what they play from now on.
                Settle(run);
        }
    }

    private void Settle(TournamentRun run)
    {
        var standings = Of(run, run.Closes);
        var podium = standings.Podium(PodiumPlaces);
        Settle(run.Id, (account, entry) =>
        {
            var place = standings.PlaceOf(account.Id);
            var over = new TournamentOver(run.Kind.Name, place, entry.Score, podium, standings.PrizesAt(place));
            return account with { EndedTournaments = [.. account.EndedTournaments, over] };
        });
    }

    /// <summary>Thousands may have taken part, and nobody's match waits for all of them. What fails is taken up again within a minute.</summary>
    private void Settle(string id, Func<Account, TournamentEntry, Account> change)
    {
        if (_accounts.SettleSome(id, change))
            _loop.After(TimeSpan.Zero, () => Settle(id, change));
    }
}
