using Microsoft.Extensions.Logging;
using Protocol.Serving;
using Server.Accounts;
using Server.Events;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Matches;
using Server.Rewards;
using Server.Rooms;
using Server.Settings;
using Server.Shop;
using Server.Social;
using Server.Tournaments;
using Server.Web;

namespace Server;

/// <summary>
/// The whole server except the network around it. A program lets it <see cref="Run"/>; a test calls <see cref="Step"/>
/// from its own thread, connects clients through a <see cref="LocalNetwork"/> and moves the clock.
/// </summary>
public sealed class GameServer : IDisposable
{
    private static readonly TimeSpan _betweenLooks = TimeSpan.FromSeconds(1);

    private readonly CancellationTokenSource _over = new();
    private readonly ServerLoop _loop;
    private readonly Reception _reception;
    private readonly Friendships _friendships;

    /// <param name="referees">Makes those who judge the matches; null for the game's own.</param>
    /// <param name="assetsFor">
    /// The address at which the client behind a connection finds the server's assets, by the address of its peer.
    /// </param>
    /// <exception cref="IOException">The data folder cannot be used.</exception>
    public GameServer(
        ServerOptions options,
        ServerSettings settings,
        TimeProvider time,
        ILogger logger,
        Func<Office, IReferees>? referees = null,
        Func<string, string>? assetsFor = null)
    {
        Log = new ServerLog(logger);
        _loop = new ServerLoop(time, Failed) { HasHelpers = options.HasHelpers };
        Accounts = new AccountBook(options, settings, _loop, Log);
        if (Accounts.ReturnedStakes > 0)
            Log.StakesReturned(Accounts.ReturnedStakes);

        IChance chance = options.Seed is { } seed ? new SeededChance(seed) : new FairChance();
        Treasury = new Treasury(settings, chance, _loop);
        var signIn = new TestSignIn(Accounts.SigningKey);
        var (players, seats) = (new OnlinePlayers(), new Seats());
        var features = new Features(options, settings, Accounts, new Avatars(settings.Avatars), chance, Treasury, players, seats, _loop, Log);
        _friendships = features.Get<Friendships>();
        Accounts.MatchCounters = features.All<ICountsMatches>();

        var tournaments = features.Get<TournamentRuns>();
        Tournaments = tournaments;
        var office = new Office(settings, Accounts, tournaments, features.Get<TimedEvents>(), _loop, chance, options.ComputerJoinsAfter)
        {
            ComputerJoinsOnlyPlayerAfter = () => players.Count == 1 ? options.ComputerJoinsOnlyPlayerAfter : null,
        };
        Rooms = new RoomList(Accounts, seats, referees?.Invoke(office) ?? new Referees(office));
        _reception = new Reception(
            new LoginDesk(Accounts, signIn, options.LowestVersion),
            Accounts,
            Rooms,
            new RequestDesk(features.All<ILobbyRequest>(), Log),
            new QuickChat(Accounts, features.Get<ChatMenu>()),
            _friendships,
            new PlayerDescriber(settings, Accounts, tournaments.Next, options.ShowsAdvertsBetweenMatches),
            features.All<ILobbyNews>(),
            players,
            _loop,
            Log,
            Faults,
            assetsFor ?? (_ => $"http://localhost{WebBackEnd.Assets}"));
        Accounts.Changed += _reception.Changed;
        Web = new WebBackEnd(
            new AssetFiles(options.AssetsFolder), Accounts, signIn, features.Get<WatchedAdverts>(), features.Get<TestStore>(), features.Get<Purchases>(), features.Get<InvitationLinks>(),
            features.Get<Acquaintances>(), _loop, Delete);

        Listener = new PeerListener(_reception, time);
        Action service = Listener.Service;
        Listener.Stirred += () => _loop.Post(service);
        if (options.EndsWhenAloneFor is { } patience)
            WatchPlayers(patience, options.IsNeeded ?? (() => false));
        // Whoever has asked the last server to go waits until this one runs.
        if (options.MakesWay is { } makesWay)
            _loop.Post(() => WatchOthers(makesWay));
    }

    /// <summary>Takes connections.</summary>
    public PeerListener Listener { get; }

    /// <summary>Answers HTTP.</summary>
    public WebBackEnd Web { get; }

    public AccountBook Accounts { get; }

    public RoomList Rooms { get; }

    public ITournaments Tournaments { get; }

    /// <summary>Gives players what they have earned or bought.</summary>
    public Treasury Treasury { get; }

    public Faults Faults { get; } = new();

    /// <summary>The disk has damaged the accounts. A server that is started now puts them aside and goes on from the last good copy.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>Nobody needs the server any more, or it can't go on.</summary>
    public bool IsOver => _over.IsCancellationRequested;

    internal ServerLog Log { get; }

    /// <summary>Does what is due now; false when there was nothing to do.</summary>
    public bool Step() => _loop.Step();

    /// <summary>Does what is due, until cancelled or no longer needed.</summary>
    public void Run(CancellationToken cancellation)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(cancellation, _over.Token);
        _loop.Run(end.Token);
    }

    public void Dispose()
    {
        Listener.Dispose();
        Accounts.Dispose();
        _over.Dispose();
    }

    private void Failed(Exception error)
    {
        Log.Failed(error);
        if (!AccountDatabase.IsDamage(error))
            return;
        IsDamaged = true;
        _over.Cancel();
    }

    private void Delete(Account account)
    {
        _reception.Dismiss(account.Id, "The account is deleted.");
        _friendships.Forget(account);
        Accounts.Delete(account.Id);
        Log.AccountDeleted(account.Id);
    }

    private void WatchOthers(Func<bool> makesWay) => _loop.After(_betweenLooks, () =>
    {
        if (makesWay())
            _over.Cancel();
        else
            WatchOthers(makesWay);
    });

    private void WatchPlayers(TimeSpan patience, Func<bool> isNeeded)
    {
        IDisposable? alone = null;
        Wait();
        _reception.CountChanged += Wait;

        void Wait()
        {
            alone?.Dispose();
            alone = _reception.Count > 0 ? null : _loop.After(patience, Decide);
        }

        void Decide()
        {
            if (isNeeded())
                Wait();
            else
                _over.Cancel();
        }
    }
}
