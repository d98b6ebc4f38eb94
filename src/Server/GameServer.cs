using Protocol.Serving;
using Microsoft.Extensions.Logging;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Matches;
using Server.Rooms;
using Server.Settings;

namespace Server;

/// <summary>
/// The whole server except the network around it. A program lets it <see cref="Run"/>; a test calls <see cref="Step"/>
/// from its own thread, connects clients through a <see cref="LocalNetwork"/> and moves the clock.
/// </summary>
public sealed class GameServer : IDisposable
{
    private readonly ServerLoop _loop;
    private readonly Reception _reception;

    /// <param name="referees">Makes those who judge the matches; null for the game's own.</param>
    /// <param name="assetsFor">
    /// The address at which the client behind a connection finds the server's pictures, by the address of its peer.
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
        _loop = new ServerLoop(time, Log.Failed);
        Accounts = new AccountBook(options, settings, _loop);
        if (Accounts.ReturnedStakes > 0)
            Log.StakesReturned(Accounts.ReturnedStakes);

        var nothing = new NothingRuns();
        var office = new Office(
            settings,
            Accounts,
            nothing,
            nothing,
            _loop,
            options.Seed is { } seed ? new SeededChance(seed) : new FairChance(),
            options.ComputerJoinsAfter);
        Rooms = new RoomList(Accounts, referees!(office));

        var signIn = new TestSignIn(Accounts.SigningKey);
        var avatars = new Avatars(settings.Avatars);
        var requests = new RequestDesk(
            [
                new AvatarsSettings(Accounts, avatars),
                new BannersSetup(),
                new BattlePassRewardsSetup(settings),
                new ChatSetup(settings),
                new Info(),
                new LockersSettings(settings),
                new ProcessRateUsResponse(Accounts),
                new RiskAndDuelSetup(settings),
                new SetNewAvatar(Accounts, avatars),
                new StoreSetup(settings, Accounts),
                new TopRankPlayersInfo(Accounts),
            ],
            Log);
        _reception = new Reception(
            new LoginDesk(Accounts, signIn, options.LowestVersion),
            Accounts,
            Rooms,
            requests,
            new QuickChat(settings.Chat),
            new PlayerInfo(settings, Accounts.LeagueSeasons, Accounts.ShopLots),
            _loop,
            Log,
            Faults,
            assetsFor ?? (_ => "http://localhost/assets"));
        Accounts.Changed += _reception.Changed;

        Listener = new PeerListener(_reception, time);
        Listener.Stirred += () => _loop.Post(Listener.Service);
    }

    /// <summary>Takes connections.</summary>
    public PeerListener Listener { get; }

    public AccountBook Accounts { get; }

    public RoomList Rooms { get; }

    public Faults Faults { get; } = new();

    /// <summary>Does what is due now; false when there was nothing to do.</summary>
    public bool Step() => _loop.Step();

    /// <summary>Does what is due, until cancelled.</summary>
    public void Run(CancellationToken cancellation) => _loop.Run(cancellation);

    public void Dispose()
    {
        Listener.Dispose();
        Accounts.Dispose();
        _loop.Dispose();
    }

    internal ServerLog Log { get; }
}
