using System.Net;
using Components.InviteFriends;
using Core;
using Engine;
using Protocol.Wire;
using Server.Hosting;

namespace Desktop;

/// <summary>What the command line says. Playing needs none of it.</summary>
public sealed record Options
{
    public const string Usage = """
        Dobrix [options]

          --server host[:port]   play on that server instead of this machine's own, this time only
          --profile name         play as a separate player; only his folder here bears the name
          --link address         follow an invitation, in the window that is open if there is one
          --size 540x960         size of the window
          --mute                 no sounds
          --log level            debug, info, warning, error or off
          --help                 this text

        Dobrix --serve [port]    be a server and open no window; "--serve --help" tells more

        The game starts a server for this machine by itself, on the ports 4530 and 4531 or, where they are taken,
        on the next free ones. DOBRIX_PORT names another one.
        """;

    /// <summary>
    /// Where a server listens if nothing else is said, and nobody else does. The environment can name another port, for a second game
    /// that must know nothing of the first.
    /// </summary>
    public static int ServerPort { get; } =
        int.TryParse(Environment.GetEnvironmentVariable("DOBRIX_PORT"), out var port) && port is > 0 and < 65535 ? port : ServerPorts.Usual;

    /// <summary>Where this user's own server listens, or would; null if that isn't known, since somebody else's has the usual port.</summary>
    public static int? OwnPort =>
        PortNote.Read(Homes.ServerIn(Engine.Profile.Home("Dobrix"))) is > 0 and var port ? port : ServerPorts.IsTaken(ServerPort) ? null : ServerPort;

    /// <summary>How the system starts the program when the player has clicked on a link, or on the game in a menu. What follows was written by somebody else, and sets no options.</summary>
    internal const string ClickedLink = "--clicked";

    /// <summary>Null for this machine's own server, which the game starts by itself.</summary>
    public string? Host { get; init; }
    public int Port { get; init; } = ServerPort;

    /// <summary>The server runs on this machine.</summary>
    public bool IsHere => Host is null or "localhost" || (IPAddress.TryParse(Host.Trim('[', ']'), out var address) && IPAddress.IsLoopback(address));

    /// <summary>An invitation has led to the server, and the player has agreed.</summary>
    public bool IsInvited { get; init; }

    /// <summary>Where the server is.</summary>
    public string Address => $"{Host}:{Port}";

    /// <summary>By this a server on another machine is known; null as long as it has never answered.</summary>
    public string? ServerKey { get; init; }
    public string? Profile { get; init; }

    /// <summary>An invitation that the player has followed, or nothing.</summary>
    public string Link { get; init; } = "";

    /// <summary>The server to which the link leads, if that isn't the one which the player has named himself, or this machine's own.</summary>
    public ServerAddress? Elsewhere =>
        InvitationLinks.ServerOf(Link) is { } server && (Host == null ? !Way.LeadsHere(server) : server != ServerAddress.Of(Host, Port)) ? server : null;

    public (int Width, int Height)? Size { get; init; }
    public bool IsMute { get; init; }
    public LogLevel Log { get; init; } = LogLevel.Info;

    /// <exception cref="ArgumentException">An option is unknown or wrong; the text says which.</exception>
    public static Options Parse(IReadOnlyList<string> arguments)
    {
        if (arguments is [ClickedLink, ..])
            return new Options { Link = arguments.ElementAtOrDefault(1) ?? "" };
        var options = new Options();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out var name))
            options = options.With(name, () => words.TryDequeue(out var value) ? value : throw new ArgumentException($"{name} needs a value."));
        return options;
    }

    private Options With(string name, Func<string> value) => name switch
    {
        "--server" => WithServer(value()),
        "--profile" => this with { Profile = value() },
        "--link" => this with { Link = value() },
        "--size" => this with { Size = ParseSize(value()) },
        "--mute" => this with { IsMute = true },
        "--log" => this with { Log = Enum.TryParse<LogLevel>(value(), ignoreCase: true, out var level) && Enum.IsDefined(level) ? level : throw Wrong(name) },
        _ => throw new ArgumentException($"The option {name} is unknown."),
    };

    private Options WithServer(string address)
    {
        if (!Uri.TryCreate("tcp://" + address, UriKind.Absolute, out var uri) || uri.Host.Length == 0 || uri.AbsolutePath != "/" || uri.UserInfo.Length > 0 || uri.Port == 0)
            throw Wrong("--server");
        var server = this with { Host = uri.HostNameType == UriHostNameType.Dns ? uri.IdnHost : uri.Host };
        return server with { Port = !uri.IsDefaultPort ? uri.Port : (server.IsHere ? OwnPort : null) ?? ServerPort };
    }

    private static (int, int) ParseSize(string text) =>
        text.Split('x', 'X') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h) && w > 0 && h > 0 ? (w, h) : throw Wrong("--size");

    private static ArgumentException Wrong(string name) => new($"{name} has a wrong value.");
}
