using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Protocol.Wire;
using Server.Accounts;
using Server.Settings;
using Server.Web;

namespace Server.Hosting;

/// <summary>The server as a program of its own.</summary>
public static class ServerProgram
{
    private const int LongestBody = 64 * 1024;

    /// <summary>A server that somebody has started by hand makes way for nobody.</summary>
    private const int MostTries = 12;

    private static readonly TimeSpan _forGoodbyes = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan _betweenTidying = TimeSpan.FromMinutes(2);

    /// <summary>Runs a server until it is ended or nobody needs it any more.</summary>
    /// <param name="arguments">What follows "--serve" on the command line; see <see cref="HostOptions.Usage"/>.</param>
    /// <param name="dataFolder">Where accounts and log are kept.</param>
    /// <param name="port">Where it listens if the command line names no other port and this one is free.</param>
    public static ExitCode Run(IReadOnlyList<string> arguments, string dataFolder, int port = ServerPorts.Usual)
    {
        HostOptions options;
        try
        {
            options = HostOptions.Parse(arguments, dataFolder, port);
        }
        catch (ArgumentException wrong)
        {
            Console.Error.WriteLine(wrong.Message);
            Console.Error.WriteLine(HostOptions.Usage);
            return ExitCode.NotStarted;
        }

        Headstart.Begin(options);
        using var file = new LogFile(Path.Combine(dataFolder, "server.log"));
        try
        {
            Run(options, file, CancellationToken.None);
            return ExitCode.Ended;
        }
        catch (Exception error) when (error is IOException or SettingsException or SqliteException)
        {
            new ServerLog(file.CreateLogger("server")).NotStarted(error.Message);
            return error switch
            {
                DataFolderException { IsTooOld: true } => ExitCode.TooOld,
                AccountsInUseException => ExitCode.InUse,
                // On a full disk the accounts can be opened, but the stakes of a killed server can't go back.
                DataFolderException or SqliteException => ExitCode.CannotWrite,
                _ => ExitCode.NotStarted,
            };
        }
    }

    /// <exception cref="IOException">A port or the data folder is in use.</exception>
    /// <exception cref="SettingsException">A settings file is wrong.</exception>
    internal static void Run(HostOptions options, ILoggerProvider log, CancellationToken end)
    {
        using var handover = new Handover(options.Server.DataFolder);
        using var note = new PortNote(options.Server.DataFolder);
        if (!note.Take() && PortNote.Read(options.Server.DataFolder) != null)
        {
            // Two windows have opened in the same moment, and each has started one.
            if (options.IsLocal)
                return;
            handover.Ask();
        }
        for (var (goesOn, tries) = (true, 0); goesOn;)
        {
            try
            {
                // The players come back by themselves.
                goesOn = RunOnce(options, handover, note, log, end);
            }
            // To find out takes a second each time.
            catch (AccountsInUseException) when (!options.IsLocal && tries++ < MostTries)
            {
                handover.Ask();
            }
            // It was still free a moment ago.
            catch (IOException error) when (options.Port < options.LastPort && error.InnerException is AddressInUseException or SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse })
            {
                options = options with { Port = options.Port + 2 };
            }
            // By Ctrl+C, before it was open.
            catch (OperationCanceledException)
            {
                return;
            }
        }
    }

    /// <returns>Whether a new server has to go on from the last good copy of the accounts.</returns>
    private static bool RunOnce(HostOptions options, Handover handover, PortNote note, ILoggerProvider log, CancellationToken end)
    {
        var roads = new ClientRoads(options.PublicHost, () => options.WebPort);
        var address = new NetworkAddress();
        var settings = ServerSettings.Read(SettingsFolder.Default);
        using var server = new GameServer(
            options.Server with
            {
                ReachedAs = options.IsLocal ? null : () => (options.PublicHost ?? address.Now()) is { } host ? (host, options.Port) : null,
                // The player who started the server without knowing is not left waiting for people.
                ComputerJoinsAfter = options.IsLocal ? TimeSpan.FromSeconds(settings.Opponents.Company.JoinsAfter) : options.Server.ComputerJoinsAfter,
            },
            settings,
            TimeProvider.System,
            log.CreateLogger("server"),
            assetsFor: roads.Assets);
        // Whoever has made way for this one had his port until now.
        while (options.Port < options.LastPort && !(ServerPorts.IsFree(options.Port) && ServerPorts.IsFree(options.WebPort)))
            options = options with { Port = options.Port + 2 };
        var key = ServerKey.Of(server.Accounts, options.Server.DataFolder);
        // The system's certificates, which come with its use, take a tenth of the start.
        using var certificate = options.IsLocal ? null : ServerKey.Certificate(key);
        using var network = Network(options, server, roads, certificate, log);

        using var tidying = Tidying();
        Open(network, options, end);
        note.Write(options.Port);
        handover.Dispose();
        server.Log.Started(options.Port, options.WebPort);
        using var anyEnd = CancellationTokenSource.CreateLinkedTokenSource(end, network.Lifetime.ApplicationStopping);
        server.Run(anyEnd.Token);
        // First it lets nobody in any more: whoever hears the goodbye comes back at once, and would wait here for an answer.
        note.Write(0);
        using var patience = new CancellationTokenSource(_forGoodbyes);
        var closing = network.StopAsync(patience.Token);
        server.Listener.Dispose();
        closing.GetAwaiter().GetResult();
        server.Log.Ended();
        return server.IsDamaged;
    }

    /// <exception cref="IOException">The ports can't be had.</exception>
    private static void Open(WebApplication network, HostOptions options, CancellationToken end)
    {
        try
        {
            // Windows would let a server for all addresses have the port of another user's game, which listens for this machine alone.
            if (ServerPorts.IsTaken(options.Port) || ServerPorts.IsTaken(options.WebPort))
                throw new SocketException((int)SocketError.AddressAlreadyInUse);
            network.StartAsync(end).GetAwaiter().GetResult();
        }
        catch (SocketException error)
        {
            throw new IOException($"It can't have the ports {options.Port} and {options.WebPort}: {error.Message}", error);
        }
    }

    /// <summary>
    /// A few players cause so little that the runtime sees no need to collect for an hour, and their server would grow by a
    /// megabyte a minute until then. A busy one collects by itself.
    /// </summary>
    private static Timer Tidying()
    {
        var collections = 0;
        return new Timer(
            _ =>
            {
                if (GC.CollectionCount(0) == collections)
                    GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
                collections = GC.CollectionCount(0);
            },
            null,
            _betweenTidying,
            _betweenTidying);
    }

    private static WebApplication Network(HostOptions options, GameServer server, ClientRoads roads, X509Certificate2? certificate, ILoggerProvider log)
    {
        var crowd = new Crowd(TimeProvider.System);
        var doorstep = new Doorstep(certificate, crowd, server.Log);

        // Nothing that lies in the folder where the program was started may change how it listens.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Logging
            .AddProvider(log)
            .SetMinimumLevel(LogLevel.Warning)
            .AddFilter("Microsoft.Extensions.Hosting", LogLevel.None); // We say ourselves why a start failed, in one line.
        builder.Services.AddSingleton(server).AddSingleton(roads);
        builder.WebHost.UseKestrelCore().UseSockets(sockets => sockets.MaxReadBufferSize = LongestBody).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
            Listen(kestrel, options, options.Port, port =>
            {
                doorstep.Guard(port);
                port.UseConnectionHandler<GameConnections>();
            });
            Listen(kestrel, options, options.WebPort, port =>
            {
                port.Protocols = HttpProtocols.Http1;
                doorstep.Guard(port);
            });
        });

        var network = builder.Build();
        network.Run(context => Answer(server, crowd, context));
        return network;
    }

    private static void Listen(KestrelServerOptions kestrel, HostOptions options, int port, Action<ListenOptions> configure)
    {
        if (options.IsLocal)
            kestrel.Listen(IPAddress.Loopback, port, configure);
        else
            kestrel.ListenAnyIP(port, configure);
    }

    /// <summary>The other side is on this machine, so that nothing leaves it.</summary>
    internal static bool IsHere(IPAddress? other) => other is not null && IPAddress.IsLoopback(other);

    /// <summary>Pictures and pages are for everybody. What a player's program sends holds the key to his account, and is work for the server.</summary>
    private static (int Status, string Why)? Refusal(Crowd crowd, HttpContext context)
    {
        var from = context.Connection.RemoteIpAddress;
        if (!context.Request.IsHttps && !IsHere(from))
            return (StatusCodes.Status403Forbidden, "It was not encrypted.");
        return crowd.Takes(from) ? null : (StatusCodes.Status429TooManyRequests, "This address asks for too much.");
    }

    private static async Task Answer(GameServer server, Crowd crowd, HttpContext context)
    {
        if (!HttpMethods.IsGet(context.Request.Method) && Refusal(crowd, context) is var (status, why))
        {
            server.Log.WebRefused($"{context.Connection.RemoteIpAddress}", why);
            context.Response.StatusCode = status;
            return;
        }

        try
        {
            using var body = new StreamReader(context.Request.Body);
            var request = new WebCall(context.Request.Method, context.Request.Path, await body.ReadToEndAsync(context.RequestAborted));
            var answer = await server.Web.Answer(request);

            // The server's loop must not wait for a slow reader.
            await Task.Yield();
            context.Response.StatusCode = answer.Status;
            context.Response.ContentType = answer.ContentType;
            context.Response.ContentLength = answer.Body.Length;
            await context.Response.Body.WriteAsync(answer.Body, context.RequestAborted);
        }
        catch (Microsoft.AspNetCore.Http.BadHttpRequestException error)
        {
            server.Log.WebRefused($"{context.Connection.RemoteIpAddress}", error.Message);
            context.Response.StatusCode = error.StatusCode;
        }
    }
}
