using System.Runtime.InteropServices;
using Core;
using Desktop;
using Engine;
using Protocol;
using Server.Hosting;

const string title = "Dobrix";
var home = Profile.Home(title);

if (args is ["--serve", .. var rest])
{
    if (rest.Contains("--for"))
        OwnServer.StandAlone();
    else
        Terminal.Join();
    if (rest.Contains("--help"))
    {
        Console.WriteLine(HostOptions.Usage);
        return 0;
    }
    var ended = ServerProgram.Run(rest, Homes.ServerIn(home), Options.ServerPort);
    Homes.Settle(home);
    return (int)ended;
}
if (args.Contains("--help") || args.Contains("-h"))
{
    Terminal.Join();
    Console.WriteLine(Options.Usage);
    return 0;
}
try
{
    return Play(Options.Parse(args), home);
}
catch (ArgumentException error)
{
    Terminal.Join();
    Console.Error.WriteLine($"{error.Message}\n\n{Options.Usage}");
    return 2;
}
catch (Exception error) when (error is ProfileException or PlatformException)
{
    Window.Complain(title, error.Message);
    return 1;
}

static int Play(Options options, string home)
{
    Window.Prepare();
    // Half of a start is code that runs for the first time; other threads go ahead.
    Task.Run(ClientApp.Prepare);
    // Who names a player wants him, and no window of another one.
    if (options is { Link.Length: > 0, Profile: null } && LinkDoor.HandOver(home, options.Link))
        return 0;
    if ((options.Elsewhere ?? WayBack.Of(options, home)) is { } server)
    {
        bool? goes = null;
        var ended = Open(options, home, way => way with { Elsewhere = server, GoesElsewhere = answer => goes = answer });
        if (goes == false && options.Link.Length == 0)
            WayBack.Refuse(options, home);
        if (goes == true)
            ended = Open(options with { Host = server.Host, Port = server.Port, IsInvited = true }, home, way => way with { GoesHome = GoesHome });
        if (goes != false)
            return ended;
        // Whoever has clicked on a link while he played has his window.
        if (options is { Link.Length: > 0, Profile: null } && IsPlaying(home))
            return 0;
        options = options with { Link = "" };

        void GoesHome()
        {
            goes = false;
            GameLoop.Current.App.Quit();
        }
    }
    return Open(options, home);
}

static bool IsPlaying(string home) => Homes.All(home).Any(place => LinkDoor.IsOpen(Profile.FolderOf(place, "1")));

// By "asks" the player can say where he wants to play. Until he has, no server is started for him.
static int Open(Options options, string home, Func<ClientOptions, ClientOptions>? asks = null)
{
    for (var isFirst = true; ; isFirst = false)
    {
        var way = Homes.Recognize(options, home);
        if (way is { IsInvited: true, ServerKey: not null } && !Homes.IsOwn(way, home))
            WayBack.Remember(way, home);
        string? another = null;
        // Where two servers fight for one address, no window opens again and again.
        var mayChange = isFirst;
        var ended = OpenFor(way, home, asks, game => new KnownServer(game, way.ServerKey, ChangesPlayer)
        {
            IsMet = key => mayChange && Homes.IsMet(key, home),
            Meets = () => Homes.Meet(way, home),
        });
        if (another == null)
            return ended;
        options = way with { ServerKey = another };

        void ChangesPlayer(string key)
        {
            another = key;
            GameLoop.Current.App.Quit();
        }
    }
}

static int OpenFor(Options options, string home, Func<ClientOptions, ClientOptions>? asks, Func<GameLoop, KnownServer> findServer)
{
    var log = new Log { Level = options.Log };
    var own = new OwnServer(log, Homes.ServerIn(home));
    using var profile = Homes.Open(options, home);
    using var file = new LogFile(log, profile.LogFile);
    if (options.Host == null && asks == null)
        own.Start();
    var opening = new TaskCompletionSource();
    try
    {
        var language = Window.SystemLanguage();
        // The first screens are built while the window opens.
        var making = Task.Run(() => Begin(options, profile, log, language, FindWay, opening.Task));
        using var window = new Window(new WindowSettings(title, options.Size, "mascot-puffin"), profile, log);
        opening.SetResult();
        using var game = making.GetAwaiter().GetResult();
        // Ctrl+C and the system's shutdown end the game like the window's cross.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var closing = new CancellationTokenSource();
        _ = Task.Run(() => LinkDoor.Open(profile, link => Takes(game, link), log, closing.Token));
        // It starts a program, and can wait until the player is in the game.
        game.Run(() => game.Clock.After(3, () => Task.Run(() => LinkAddress.Register(log))));
        window.Run(game);
        closing.Cancel();
        log.Info("The player leaves");
        return 0;

        ClientOptions FindWay(GameLoop player)
        {
            var way = Way.To(options, own, findServer(player));
            return asks == null ? way : asks(way);
        }

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            game.Post(game.App.Quit);
        }
    }
    catch (PlatformException error)
    {
        log.Error("There is no window", error);
        throw;
    }
    catch (Exception error)
    {
        log.Error("The game has to close", error);
        Window.Complain(title, $"Something went wrong and the game has to close. What happened is written in {profile.LogFile}");
        return 1;
    }
    finally
    {
        opening.TrySetResult();
    }
}

static GameLoop Begin(Options options, Profile profile, Log log, string? language, Func<GameLoop, ClientOptions> findWay, Task opening)
{
    Task.Run(Renderer.LoadLibrary);
    Task.Run(TableRecord.Prepare);
    var game = new GameLoop(() => DateTimeOffset.UtcNow, Environment.TickCount, profile, log) { HasHelpers = true };
    game.App.Name = title;
    game.App.Language = language ?? game.App.Language;
    game.Audio.Muted = options.IsMute;
    game.Audio.Device = new SoundDevice(log);
    log.Info($"{title} {game.App.Version} begins as player {profile.Name}");
    ClientApp.Start(game, findWay(game) with
    {
        RatedIn = Setting("StoreName") is { } store && Setting("StorePage") is { } page ? new RatingStore(store, page) : null,
        SupportAddress = Setting("SupportAddress"),
        Link = options.Link,
    });
    game.PlayUnseen(opening);
    return game;
}

// The game knows whether a link is for this window; its loop may just be at rest.
static Task<bool> Takes(GameLoop game, string link)
{
    var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
    game.Post(() => answer.SetResult(game.App.Follow(link)));
    return answer.Task;
}

// Whoever distributes the game sets these when he makes the program.
static string? Setting(string name) => AppContext.GetData($"Dobrix.{name}") is string { Length: > 0 } value ? value : null;
