using System.Globalization;
using Protocol.Wire;

namespace Server.Hosting;

/// <summary>What the command line says of a server.</summary>
public sealed record HostOptions
{
    public const string Usage = """
        --serve [port]            be a server; the web port is the next one (4530 and 4531, or the next free ones)
          --host <name>           the name by which players reach this server, if it is not its own address
          --lowest-version <v>    ask players with an older game to update
          --opponent <seconds>    how long a lonely player waits for the computer, or "off"
          --league-season <hours> the length of a league season
          --tournaments <hours>   the length of every tournament
          --events <hours>        the length of each run of a timed event
          --season <hours>        the length of a season of the season pass
          --level-up              every finished match raises the player's level
          --seed <number>         the same dice each time
          --for <process>         started by this client: only this machine can join, and it ends when nobody is left
        """;

    /// <summary>More than the system keeps for itself in a row.</summary>
    private const int MostPorts = 2000;

    public required ServerOptions Server { get; init; }

    public int Port { get; init; } = ServerPorts.Usual;

    /// <summary>Where another program has the port, the next free one up to this does, too, unless the arguments name it.</summary>
    public int LastPort { get; init; } = ServerPorts.Usual;

    public int WebPort => ServerPorts.WebOf(Port);

    public string? PublicHost { get; init; }

    /// <summary>Nobody from another machine can join.</summary>
    public bool IsLocal { get; init; }

    /// <param name="arguments">What follows "--serve".</param>
    /// <param name="port">Where it listens if the arguments name no other port and this one is free.</param>
    /// <exception cref="ArgumentException">An argument is unknown or wrong.</exception>
    public static HostOptions Parse(IReadOnlyList<string> arguments, string dataFolder, int port = ServerPorts.Usual)
    {
        var options = new HostOptions { Port = port, LastPort = Math.Min(port + MostPorts, 65533), Server = new ServerOptions { DataFolder = dataFolder, HasHelpers = true, ComputerJoinsOnlyPlayerAfter = TimeSpan.FromSeconds(1) } };
        var words = new Queue<string>(arguments);
        if (words.TryPeek(out var first) && int.TryParse(first, out var named))
        {
            if (named is < 1 or > 65534)
                throw new ArgumentException($"{named} is no port.");
            options = options with { Port = named, LastPort = named };
            words.Dequeue();
        }

        while (words.TryDequeue(out var name))
            options = options.With(name, () => words.TryDequeue(out var value) ? value : throw new ArgumentException($"{name} needs a value."));
        return options;
    }

    private HostOptions With(string name, Func<string> value) => name switch
    {
        "--host" => this with { PublicHost = value() },
        "--lowest-version" => this with { Server = Server with { LowestVersion = Version.TryParse(value(), out var version) ? version : throw Wrong(name) } },
        "--opponent" => this with
        {
            Server = Server with
            {
                ComputerJoinsAfter = value() is var text && text == "off" ? null : TimeSpan.FromSeconds(Number(name, text)),
                ComputerJoinsOnlyPlayerAfter = null,
            },
        },
        "--league-season" => this with { Server = Server with { LeagueSeason = TimeSpan.FromHours(Number(name, value())) } },
        "--tournaments" => this with { Server = Server with { TournamentLength = TimeSpan.FromHours(Number(name, value())) } },
        "--events" => this with { Server = Server with { EventLength = TimeSpan.FromHours(Number(name, value())) } },
        "--season" => this with { Server = Server with { PassSeason = TimeSpan.FromHours(Number(name, value())) } },
        "--level-up" => this with { Server = Server with { RaisesLevels = true } },
        "--seed" => this with { Server = Server with { Seed = (int)Number(name, value()) } },
        "--for" => ForClient((int)Number(name, value())),
        _ => throw new ArgumentException($"{name} is unknown."),
    };

    private static double Number(string name, string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number >= 0 ? number : throw Wrong(name);

    private static ArgumentException Wrong(string name) => new($"{name} has a wrong value.");

    private HostOptions ForClient(int process) => this with
    {
        IsLocal = true,
        Server = Server with
        {
            EndsWhenAloneFor = TimeSpan.FromSeconds(30),
            IsNeeded = () => IsRunning(process),
            MakesWay = () => Handover.IsAsked(Server.DataFolder),
        },
    };

    private static bool IsRunning(int process)
    {
        try
        {
            // Another program may have got the number of one that has ended.
            using var client = System.Diagnostics.Process.GetProcessById(process);
            using var own = System.Diagnostics.Process.GetCurrentProcess();
            return !client.HasExited && client.ProcessName == own.ProcessName;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }
}
