using Components.AdsManagement;
using Components.Shop;
using Core;
using Engine;
using Microsoft.Extensions.Logging;
using Protocol.Serving;
using Protocol.Wire;
using Server;
using Server.Accounts;
using Server.Matches;
using Server.Settings;
using Server.Tests;
using Utils;

namespace Playing;

/// <summary>
/// A real server and its players, all on the test's own thread and on one clock that moves only when a player does
/// something. Where nothing moves, time passes in long steps.
/// </summary>
public sealed class World : Surroundings, IDisposable
{
    /// <summary>Length of a frame while something moves.</summary>
    public const double Step = 1 / 60.0;

    private static readonly ServerSettings _usual = ServerSettings.Read(SettingsFolder.Default);

    private readonly string _folder = Directory.CreateTempSubdirectory("world").FullName;
    private readonly List<ILink> _links = [];
    private readonly Dictionary<GameLoop, OwnLine> _lines = [];
    private readonly Queue<(OwnLine Line, Task<HttpResponseMessage> Asked, TaskCompletionSource<HttpResponseMessage> Answer)> _webCalls = [];
    private readonly PriorityQueue<Action, (double At, long Age)> _due = new();
    private readonly MovedClock _clock = new();
    private readonly ErrorBook _errors = new();
    private ServerOptions _options;
    private readonly ServerSettings _settings;
    private readonly Func<Office, IReferees>? _referees;
    private int _stillFrames;
    private long _age;
    private double _now;

    /// <param name="seed">The same dice, shakes and sparks each time.</param>
    /// <param name="options">Changes to the server's options.</param>
    /// <param name="referees">In place of the game's own, or with something else to go by.</param>
    /// <param name="hasChallenge">New players have the welcome challenge, which shows itself in the lobby.</param>
    /// <param name="settings">Changes to the economy.</param>
    public World(
        int seed = 7, Func<ServerOptions, ServerOptions>? options = null, Func<Office, IReferees>? referees = null, bool hasChallenge = false,
        Func<ServerSettings, ServerSettings>? settings = null)
    {
        Seed = seed;
        _referees = referees;
        _settings = hasChallenge ? _usual : _usual with { Events = _usual.Events with { WelcomeChallenge = new([]) } };
        _settings = settings?.Invoke(_settings) ?? _settings;
        _options = new ServerOptions { DataFolder = Path.Combine(_folder, "server"), Seed = seed };
        _options = options?.Invoke(_options) ?? _options;
        Start();
    }

    public GameServer Server { get; private set; } = null!;

    public override double Now => _now;

    public override DateTimeOffset Today => _clock.GetUtcNow();

    /// <summary>What becomes of the adverts of players who begin from now on; most tests do without.</summary>
    public AdvertOutcome Adverts { get; set; } = AdvertOutcome.None;

    /// <summary>The same for purchases.</summary>
    public PurchaseOutcome Purchases { get; set; } = PurchaseOutcome.Asked;

    /// <summary>Offers show themselves in the lobby to players who begin from now on; most tests would have to close them.</summary>
    public bool FeaturesOffers { get; set; }

    /// <summary>Seconds that everything takes on its way, there as well as back, for players who begin from now on.</summary>
    public double Lag { get; set; } = 0.05;

    /// <summary>The invitation by which players come who begin from now on.</summary>
    public string Link { get; set; } = "";

    /// <summary>New connections fail, for everybody.</summary>
    public bool IsDown
    {
        get;
        set
        {
            field = value;
            foreach (var line in _lines.Values)
                line.IsDown = value;
        }
    }

    /// <summary>The same for <see cref="LocalNetwork.IsSilent"/>.</summary>
    public bool IsSilent
    {
        get;
        set
        {
            field = value;
            foreach (var line in _lines.Values)
                line.IsSilent = value;
        }
    }

    /// <summary>What keeps the players' programs from the server.</summary>
    public ServerTrouble Trouble { get; set; }

    /// <summary>Starts a client. One who comes back under the same name finds what he left.</summary>
    /// <param name="account">What has become of the guest on the server before he starts.</param>
    /// <param name="language">Of the player's system, in two letters.</param>
    /// <param name="wantsLesson">The host offers him one, if he is new.</param>
    /// <param name="wantsReminders">The season shows itself when it is due.</param>
    public TestPlayer Player(
        string? name = null, Func<Account, Account>? account = null, string language = "en", int width = 540, int height = 960,
        bool wantsLesson = false, bool wantsReminders = false)
    {
        var profile = Profile.Open(_folder, name);
        if (account != null)
            Server.Accounts.Change(Server.Accounts.Enter(Identity.Guest(profile.DeviceId.GetMd5Hash()), "").Id, account);
        return new(this, profile, language, width, height, wantsLesson, wantsReminders);
    }

    /// <summary>One who is alone here. The world ends with him.</summary>
    internal TestPlayer OnlyPlayer(string language, int width, int height) =>
        new(this, Profile.Open(_folder), language, width, height, ownWorld: this);

    /// <inheritdoc cref="MovedClock.Sleep"/>
    public void Sleeps(double seconds) => _clock.Sleep(TimeSpan.FromSeconds(seconds));

    /// <summary>Breaks all connections.</summary>
    public void Breaks()
    {
        foreach (var line in _lines.Values)
            line.Breaks();
    }

    public override void Passes(double seconds)
    {
        for (var end = Now + seconds; end - Now > 1e-6;)
            Frame(end - Now);
    }

    /// <summary>A frame is over, and all that it has brought.</summary>
    public event Action? Moved;

    /// <summary>Something happens in so many seconds, whatever the players do then.</summary>
    public void Later(double seconds, Action does) => _due.Enqueue(does, (Now + seconds, _age++));

    /// <summary>Ends the server as a kill would, and starts it again on the same data.</summary>
    /// <param name="damage">What becomes of the data in between; it is told their folder.</param>
    /// <param name="options">Changes to the server's options.</param>
    public void RestartsServer(Action<string>? damage = null, Func<ServerOptions, ServerOptions>? options = null)
    {
        Breaks();
        var killed = Path.Combine(_folder, "killed");
        Directory.CreateDirectory(killed);
        foreach (var file in Directory.GetFiles(_options.DataFolder))
            File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));
        Server.Dispose();
        // What was asked of it is never answered.
        while (_webCalls.TryDequeue(out var call))
            WithoutGame(() => call.Answer.TrySetException(new HttpRequestException("The server is gone.")));
        Directory.Delete(_options.DataFolder, recursive: true);
        Directory.Move(killed, _options.DataFolder);
        damage?.Invoke(_options.DataFolder);
        _options = options?.Invoke(_options) ?? _options;
        Start();
    }

    public void Dispose()
    {
        foreach (var player in Players.ToArray())
            player.Dispose();
        Server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    public override ClientOptions OptionsFor(GameLoop game)
    {
        var lag = Lag;
        var line = _lines[game] = new OwnLine(Server.Listener, arrives => Later(lag, arrives), _links) { IsDown = IsDown, IsSilent = IsSilent };
        return new()
        {
            Dialer = line,
            Web = new WebRoad(this, line),
            Adverts = Adverts,
            Purchases = Purchases,
            FeaturesOffers = FeaturesOffers,
            Link = Link,
            Trouble = () => Trouble,
            TrustNewKey = () => Trouble = ServerTrouble.None,
        };
    }

    internal OwnLine LineOf(TestPlayer player) => _lines[player.Game];

    public override void Frame() => Frame(Clock.LongestStep);

    private void Frame(double most)
    {
        var step = Math.Min(most, NextStep());
        _now += step;
        MovePlayers(step);
        WithoutGame(() =>
        {
            _clock.Pass(TimeSpan.FromSeconds(step), () =>
            {
                while (Server.Step())
                {
                }
            });
            // The server has done its part; what is left of the answer another thread does at once.
            while (_webCalls.TryDequeue(out var call))
            {
                var answer = call.Asked.GetAwaiter().GetResult();
                call.Line.Carry(() => WithoutGame(() => call.Answer.TrySetResult(answer)));
            }
        });
        CheckPlayers();
        if (_errors.Take() is { } error)
            throw new PlayException($"The server logged an error. {error}");
        while (_due.TryPeek(out var does, out var next) && next.At <= Now)
        {
            _due.Dequeue();
            does();
        }
        Moved?.Invoke();
    }

    /// <summary>The server and the web belong to no game.</summary>
    private static void WithoutGame(Action action)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            action();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    /// <summary>Short frames while anything moves; else until something arrives or a player's clock rings.</summary>
    private double NextStep()
    {
        var due = _due.TryPeek(out _, out var next) ? next.At - Now : double.MaxValue;
        if (Players.Count == 0)
            return due;
        _links.RemoveAll(link => link.State == LinkState.Closed && link.Waiting == 0);
        if (_links.Exists(link => link.Waiting > 0) || Players.Any(p => !p.Game.IsStill))
            _stillFrames = 0;
        // Waiting for a frame or two needs real frames; waiting for a condition may take long.
        var settled = ++_stillFrames > (Players.Any(p => p.Game.Clock.HasFrameWaits) ? 10 : 1);
        return settled ? Math.Clamp(Players.Select(p => p.Game.Clock.NextDue - p.Game.Clock.Now).Append(due).Min(), Step, Clock.LongestStep) : Step;
    }

    private void Start()
    {
        Server = new GameServer(_options, _settings, _clock, _errors, _referees, assetsFor: _ => "http://localhost:4531/assets");
        foreach (var line in _lines.Values)
            line.LeadsTo(Server.Listener);
    }

    /// <summary>
    /// HTTP as it would be without a network. Everything between the call and its answer runs on the test's own thread,
    /// so that the answer always comes with the same frame.
    /// </summary>
    private sealed class WebRoad(World world, OwnLine line) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            var answer = new TaskCompletionSource<HttpResponseMessage>();
            token.Register(() => WithoutGame(() => answer.TrySetCanceled(token)));
            if (line.IsDown)
                return Task.FromException<HttpResponseMessage>(new HttpRequestException("The network is down."));
            // Who gives up throws away what he has sent, and it arrives all the same.
            var body = request.Content?.ReadAsStringAsync(token).GetAwaiter().GetResult() ?? "";
            var call = new global::Server.Web.WebCall(request.Method.Method, Uri.UnescapeDataString(request.RequestUri!.AbsolutePath), body);
            line.Carry(() => WithoutGame(() => world._webCalls.Enqueue((line, Ask(request, call), answer))));
            return answer.Task;
        }

        private async Task<HttpResponseMessage> Ask(HttpRequestMessage request, global::Server.Web.WebCall call)
        {
            var answer = await world.Server.Web.Answer(call).ConfigureAwait(false);
            var content = new ByteArrayContent(answer.Body.ToArray());
            content.Headers.TryAddWithoutValidation("Content-Type", answer.ContentType);
            return new HttpResponseMessage((System.Net.HttpStatusCode)answer.Status) { Content = content, RequestMessage = request };
        }
    }

    /// <summary>Keeps the first error that the server logs.</summary>
    private sealed class ErrorBook : ILogger
    {
        private string? _error;

        public string? Take() => Interlocked.Exchange(ref _error, null);
        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
        public bool IsEnabled(Microsoft.Extensions.Logging.LogLevel level) => level >= Microsoft.Extensions.Logging.LogLevel.Error;

        public void Log<TState>(Microsoft.Extensions.Logging.LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
        {
            if (IsEnabled(level))
                _error ??= $"{format(state, error)} {error}";
        }
    }
}
