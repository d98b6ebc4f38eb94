using System.Security.Cryptography;
using Protocol;
using Server.Lobby;
using Server.Loop;
using Server.Matches;
using Server.Seasons;
using Server.Settings;

namespace Server.Accounts;

/// <summary>All players the server knows. A change is on disk before the call that makes it returns.</summary>
public sealed partial class AccountBook : IDisposable
{
    /// <summary>
    /// When so many accounts are known, those that nobody has asked for since the last time are forgotten, and read again when
    /// they are needed. All who can be here at once have room.
    /// </summary>
    private const int Kept = 10_000;

    /// <summary>Takes a few milliseconds, for which everybody waits.</summary>
    private const int SettledAtOnce = 20;

    /// <summary>For so long whoever comes is told that the accounts were lost: he may have had one.</summary>
    private static readonly TimeSpan _mourning = TimeSpan.FromDays(7);

    private static readonly TimeSpan _placesKept = TimeSpan.FromSeconds(10);

    private readonly AccountDatabase _database;
    private readonly DiskFlush _disk;
    private readonly CopyRounds _copies;
    private readonly ServerLog _log;
    private readonly ServerSettings _settings;
    private readonly ServerLoop _loop;
    private readonly SeasonTrack _track;
    private readonly bool _raisesLevels;
    private Dictionary<int, Account> _known = [];
    private Dictionary<int, Account> _knownBefore = [];
    private readonly Dictionary<(int Account, int Stars), int> _places = [];
    private TimeSpan _placesFrom;

    /// <exception cref="IOException">The folder cannot be used.</exception>
    internal AccountBook(ServerOptions options, ServerSettings settings, ServerLoop loop, ServerLog log)
    {
        _settings = settings;
        _loop = loop;
        _track = new SeasonTrack(settings);
        _raisesLevels = options.RaisesLevels;
        _log = log;
        _database = AccountDatabase.Open(options.DataFolder);
        _disk = new DiskFlush(_database, loop);
        _copies = new CopyRounds(_database, loop, log, id => Find(id));
        if (_database.Loss != Loss.Nothing)
            log.AccountsDamaged(_database.Loss);
        if (_database.Loss == Loss.Everything)
            _database.Fact("lost", () => $"{_loop.Today:O}");
        var start = DateTimeOffset.Parse(_database.Fact("started", () => $"{_loop.Today:O}"));
        Started = start;
        TournamentEntries = new TournamentEntries(_database);
        LeagueSeasons = new Calendar(start, options.LeagueSeason ?? TimeSpan.FromDays(settings.Leagues.SeasonDays));
        PassSeasons = new Calendar(start, options.PassSeason ?? TimeSpan.FromDays(settings.Season.SeasonRules.Days));
        ShopLots = new Calendar(start, TimeSpan.FromHours(settings.Shop.StoreRules.LotsHours));
        SigningKey = Convert.FromBase64String(_database.Fact("signing key", () => Convert.ToBase64String(RandomNumberGenerator.GetBytes(32))));
        try
        {
            ReturnedStakes = ReturnStakes();
        }
        catch
        {
            // Whoever tries again finds the accounts free.
            _database.Dispose();
            throw;
        }

        _copies.Start();
    }

    /// <summary>An account is not what it was; the argument is the new state.</summary>
    public event Action<Account>? Changed;

    /// <summary>When a server first used these accounts.</summary>
    public DateTimeOffset Started { get; }

    public Calendar LeagueSeasons { get; }

    public Calendar PassSeasons { get; }

    /// <summary>When the lots of the shop are renewed.</summary>
    public Calendar ShopLots { get; }

    public TournamentEntries TournamentEntries { get; }

    /// <summary>Signs the ids of test accounts; made once for each data folder.</summary>
    internal byte[] SigningKey { get; }

    /// <summary>Tells these accounts from others with the same numbers. No secret.</summary>
    public string Mark => Convert.ToHexStringLower(SHA256.HashData(SigningKey))[..8];

    /// <summary>By this players' programs know the server.</summary>
    /// <param name="first">Makes it for new accounts.</param>
    internal string ServerKey(Func<string> first) => _database.Fact("server key", first);

    /// <inheritdoc cref="DiskFlush.WhenSaved"/>
    public void WhenSaved(Action then) => _disk.WhenSaved(then);

    /// <summary>The account as of now, or null.</summary>
    public Account? Find(int id)
    {
        if (!_known.TryGetValue(id, out var account))
        {
            account = _knownBefore.GetValueOrDefault(id) ?? _database.Read(id) ?? Mend(id);
            if (account is null)
                return null;
            Keep(account);
        }

        return _track.During(PassSeasons.Season(_loop.Today), account.In(LeagueSeasons.Season(_loop.Today)));
    }

    public Account Get(int id) => Find(id) ?? throw new InvalidOperationException($"There is no player {id}.");

    /// <summary>Changes an account; the others hear of it when it is on disk.</summary>
    public Account Change(int id, Func<Account, Account> change)
    {
        var account = change(Get(id));
        _database.Write(account);
        Keep(account);
        Changed?.Invoke(account);
        return account;
    }

    /// <summary>Changes two accounts; both changes are on disk, or neither.</summary>
    /// <param name="change">Gets an account and the id of the other one.</param>
    public void ChangeBoth(int one, int other, Func<Account, int, Account> change) =>
        Together(() => { }, [change(Get(one), other), change(Get(other), one)]);

    /// <summary>The account a player logs in to, made on his first visit, and from now on that of his device.</summary>
    /// <param name="name">His name where he signed in, or empty.</param>
    public Account Enter(Identity identity, string name)
    {
        var id = _database.FindLogin(identity.Login);
        var account = (id is null ? null : Find(id.Value)) ?? Create(identity, isLost: id is not null);
        if (_database.FindDevice(identity.Device) != account.Id)
            _database.WriteDevice(account.Id, identity.Device);
        return name.Length == 0 || name == account.Name ? account : Change(account.Id, _ => account with { Name = name });
    }

    /// <summary>What the player has lost without being told. From now on he has been.</summary>
    public Loss TellLoss(int id)
    {
        var loss = Get(id).Loss;
        if (loss != Loss.Nothing)
            Change(id, account => account with { Loss = Loss.Nothing });
        return loss;
    }

    /// <summary>The account now used on a device, if it is one of this type.</summary>
    public Account? OnDevice(string device, AccountType type) =>
        OnDevice(device) is { } account && account.Type == type ? account : null;

    /// <summary>The account that somebody uses who is known by this id where he signed in.</summary>
    public Account? Known(AccountType type, string socialId) => _database.FindLogin(Identity.LoginOf(type, socialId)) is { } id ? Find(id) : null;

    /// <summary>The ids of the newest players who come by a service.</summary>
    public IReadOnlyList<string> KnownBy(AccountType type, int count)
    {
        var beginning = Identity.LoginOf(type, "");
        return [.. _database.Logins(beginning, count).Select(login => login[beginning.Length..])];
    }

    /// <summary>The account now used on a device.</summary>
    public Account? OnDevice(string device) => _database.FindDevice(device) is { } id ? Find(id) : null;

    /// <summary>Changes the accounts of the next few who have played in a tournament. After the last of them its scores are forgotten.</summary>
    /// <returns>Whether there are more.</returns>
    public bool SettleSome(string tournament, Func<Account, TournamentEntry, Account> change)
    {
        var some = TournamentEntries.Unsettled(tournament, SettledAtOnce);
        var away = some.Select(entry => entry.Account).Where(id => !_known.ContainsKey(id) && !_knownBefore.ContainsKey(id)).ToList();
        Together(
            () => TournamentEntries.Settled(tournament, some.Count < SettledAtOnce ? null : some[^1].Account),
            some.Where(entry => Find(entry.Account) is not null).Select(entry => change(Get(entry.Account), entry)));
        // Thousands that nobody needs now would fill the memory, and everybody waits while the runtime tidies it up.
        away.ForEach(Forget);
        return some.Count == SettledAtOnce;
    }

    public void Delete(int id)
    {
        TournamentEntries.Forget(id);
        _database.Delete(id);
        Forget(id);
    }

    /// <summary>The players with the most league stars, best first.</summary>
    public IReadOnlyList<Account> Best(int count) =>
        [.. _database.Best(LeagueSeasons.Season(_loop.Today), count).Select(Find).OfType<Account>()];

    /// <summary>The players on a board, those with the most points first; see <see cref="Account.Boards"/>.</summary>
    public IReadOnlyList<Account> OnBoard(string board, int count) =>
        [.. _database.OnBoard(board, count).Select(Find).OfType<Account>().Where(one => one.Boards.ContainsKey(board))];

    /// <summary>A player's place in the ranking by league stars, from 1. All who are before him are counted, so this is kept for some seconds.</summary>
    public int Place(Account account)
    {
        if (_loop.Now - _placesFrom > _placesKept)
        {
            _places.Clear();
            _placesFrom = _loop.Now;
        }

        return _places.TryGetValue((account.Id, account.Stars), out var place)
            ? place
            : _places[(account.Id, account.Stars)] = _database.Place(LeagueSeasons.Season(_loop.Today), account.Stars, account.Id);
    }

    /// <summary>The player can't pay the smallest bet. Chips on a table are his until the match is decided.</summary>
    public bool IsPoor(Account player)
    {
        var limit = _settings.Chests.ChestRules.Free.AtOnceBelowChips;
        return player.Chips < limit && player.Chips + _database.ChipsOnTables(player.Id) < limit;
    }

    public void Dispose()
    {
        _copies.Dispose();
        _database.Dispose();
    }

    private Account? Mend(int id)
    {
        if (!_database.Has(id))
            return null;
        var account = _database.Mend(id);
        _log.AccountDamaged(id, account?.Loss ?? Loss.Everything);
        return account;
    }

    /// <param name="isLost">The player had an account that can't be read any more.</param>
    private Account Create(Identity identity, bool isLost)
    {
        isLost |= _database.Fact("lost") is { } day && (_loop.Today - DateTimeOffset.Parse(day)).Duration() < _mourning;
        var start = _settings.Players.NewPlayer;
        var pictures = _settings.Avatars.Avatars;
        return Keep(_database.Create(identity.Login, id => new Account
        {
            Id = id,
            Type = identity.Type,
            Name = $"Player {id}",
            Avatar = AssetAddress.Of(pictures[id % pictures.Count].Picture),
            Created = _loop.Today,
            Chips = start.Chips,
            PowerDice = start.PowerDice,
            Gold = start.Gold,
            LeagueSeason = LeagueSeasons.Season(_loop.Today),
            Season = new SeasonProgress { Season = PassSeasons.Season(_loop.Today) },
            OpponentMark = _settings.Opponents.Mark.Start,
            Loss = isLost ? Loss.Everything : Loss.Nothing,
        }.WithChest(start.Chest.Kind, start.Chest.ReadySeconds)));
    }

    /// <summary>Stores accounts and something else in one transaction.</summary>
    private void Together(Action also, IEnumerable<Account> changes)
    {
        var changed = changes.ToList();
        _database.InOne(() =>
        {
            also();
            changed.ForEach(_database.Write);
        });
        Tell(changed);
    }

    private void Tell(List<Account> changed)
    {
        changed.ForEach(account => Keep(account));
        changed.ForEach(account => Changed?.Invoke(account));
    }

    private void Forget(int id)
    {
        _known.Remove(id);
        _knownBefore.Remove(id);
    }

    private Account Keep(Account account)
    {
        if (_known.Count >= Kept)
            (_knownBefore, _known) = (_known, []);
        return _known[account.Id] = account;
    }
}
