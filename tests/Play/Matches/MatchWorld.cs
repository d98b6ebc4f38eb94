using Microsoft.Extensions.Logging.Abstractions;
using Server;
using Server.Matches;
using Server.Settings;
using Server.Tests;

namespace Play.Matches;

/// <summary>The real server and real clients on the test's thread and one clock. Everybody plays as fast as the messages travel.</summary>
internal sealed class MatchWorld : IDisposable
{
    /// <summary>Seconds of a frame: long, since nobody looks.</summary>
    public const double Step = 0.25;

    private static readonly ServerSettings _settings = Rich(ServerSettings.Read(SettingsFolder.Default));

    private readonly string _folder = Directory.CreateTempSubdirectory("dobrix-").FullName;
    private readonly MovedClock _clock = new();
    private readonly List<MatchClient> _clients = [];
    private WatchedReferees _referees = null!;

    /// <param name="seed">Of the dice.</param>
    public MatchWorld(int seed, Func<ServerOptions, ServerOptions>? options = null)
    {
        var common = new ServerOptions { DataFolder = _folder, Seed = seed, ComputerJoinsAfter = TimeSpan.FromSeconds(5) };
        Server = new GameServer(
            options?.Invoke(common) ?? common,
            _settings,
            _clock,
            NullLogger.Instance,
            office => _referees = new WatchedReferees(new Referees(office)));
    }

    public GameServer Server { get; }
    public IReadOnlyList<MatchClient> Clients => _clients;
    public WatchedReferee Referee => _referees.Last!;

    /// <summary>A client that has come as far as the lobby.</summary>
    public MatchClient Client()
    {
        var client = new MatchClient(this);
        _clients.Add(client);
        client.EntersLobby();
        return client;
    }

    /// <summary>Two clients who sit at one table, ready to play.</summary>
    public (MatchClient Starter, MatchClient Other) Duel()
    {
        var clients = (Client(), Client());
        clients.Item1.LooksFor(StartCreatingRoomSignal.Duel);
        clients.Item2.LooksFor(StartCreatingRoomSignal.Duel);
        return clients;
    }

    public void ServerActs() => _clock.Pass(TimeSpan.Zero, Settle);

    public void Frame()
    {
        _clock.Pass(TimeSpan.FromSeconds(Step), Settle);
        foreach (var client in _clients)
            client.Frame();
    }

    public void Passes(double seconds)
    {
        for (var frames = Math.Ceiling(seconds / Step); frames > 0; frames--)
            Frame();
    }

    /// <summary>Fails when it doesn't come true.</summary>
    public void Until(Func<bool> holds, double most = 30)
    {
        for (var left = most / Step; !holds(); left--)
        {
            Assert.True(left > 0, $"It hasn't come true after {most} s.\n{string.Join('\n', _clients)}");
            Frame();
        }
    }

    /// <summary>Fails when a client believes anything else than what the server knows.</summary>
    public void CheckModels()
    {
        foreach (var client in _clients)
            if (client.IsUpToDate && Referee.Snapshot(client.Line.LocalPlayer!.ActorNumber) is { } snapshot)
                client.AssertAgrees(snapshot);
    }

    public void Dispose()
    {
        foreach (var client in _clients)
            client.Dispose();
        Server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Everybody can go on for hundreds of matches, and use every power die in each.</summary>
    private static ServerSettings Rich(ServerSettings settings) => settings with
    {
        Players = settings.Players with { NewPlayer = settings.Players.NewPlayer with { Chips = 100_000, PowerDice = 3_000 } },
    };

    private void Settle()
    {
        while (Server.Step())
        {
        }
    }
}
