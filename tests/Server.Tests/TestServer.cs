using Protocol.Serving;
using Server.Matches;
using Server.Settings;

namespace Server.Tests;

/// <summary>A real server on the test's thread, with its clients: all move on together, and time only when told to.</summary>
internal sealed class TestServer : IDisposable
{
    private static readonly ServerSettings _usual = ServerSettings.Read(SettingsFolder.Default);

    private readonly TemporaryFolder _folder = new();
    private readonly List<TestClient> _clients = [];
    private readonly Func<ServerOptions, ServerOptions> _adjust;
    private readonly bool _isJudged;
    private readonly ServerSettings _settings;

    /// <param name="isJudged">With the game's own referees; otherwise a test acts in their place.</param>
    /// <param name="hasEvents">The timed events, from their levels on.</param>
    public TestServer(Func<ServerOptions, ServerOptions>? options = null, bool isJudged = false, bool hasEvents = true)
    {
        _isJudged = isJudged;
        _settings = hasEvents ? _usual : _usual with { Events = _usual.Events with { Runs = [.. _usual.Events.Runs.Select(run => run with { Level = int.MaxValue })] } };
        _adjust = options ?? (one => one);
        Start();
    }

    public MovedClock Clock { get; } = new();

    public LogBook Log { get; } = new();

    public FakeReferees Referees { get; } = new();

    public GameServer Game { get; private set; } = null!;

    public LocalNetwork Network { get; private set; } = null!;

    public TestClient Client(char device = 'a')
    {
        var client = new TestClient(this, new string(device, 32));
        _clients.Add(client);
        return client;
    }

    /// <summary>A player who has come as far as the lobby.</summary>
    public TestClient Player(char device = 'a')
    {
        var client = Client(device);
        client.LogIn();
        client.JoinLobby();
        return client;
    }

    /// <summary>Lets time pass, and everybody answer everybody.</summary>
    public void Pass(double seconds = 0) => Clock.Pass(TimeSpan.FromSeconds(seconds), Settle);

    /// <summary>Ends the server as a kill would: nothing is written any more. Then a new one starts on the same data.</summary>
    /// <param name="meanwhile">What happens to the data in between.</param>
    public void KillAndStart(Action? meanwhile = null)
    {
        Network.Break();
        var copy = Directory.CreateDirectory(Path.Combine(_folder.Path, "killed"));
        foreach (var file in Directory.GetFiles(Data))
            File.Copy(file, Path.Combine(copy.FullName, Path.GetFileName(file)));
        Game.Dispose();
        Directory.Delete(Data, recursive: true);
        Directory.Move(copy.FullName, Data);
        meanwhile?.Invoke();
        Start();
    }

    public void Dispose()
    {
        Game.Dispose();
        _folder.Dispose();
        Assert.DoesNotContain(Log.Lines, line => line.Level == Microsoft.Extensions.Logging.LogLevel.Error);
    }

    public string Data => Path.Combine(_folder.Path, "server");

    private void Start()
    {
        var options = _adjust(new ServerOptions { DataFolder = Data });
        Game = new GameServer(options, _settings, Clock, Log, _isJudged ? null : Referees.For, _ => "http://here/assets");
        Network = new LocalNetwork(Game.Listener);
    }

    private void Settle()
    {
        bool moved;
        do
        {
            moved = Game.Step();
            foreach (var client in _clients)
                moved |= client.Step();
        }
        while (moved);
    }
}
