using System.Net;
using System.Net.NetworkInformation;
using System.Net.Security;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Wire;
using Server.Hosting;

namespace Server.Tests.Hosting;

public sealed class HostingTests
{
    [Fact]
    public async Task The_program_serves_game_and_web_over_the_network()
    {
        using var folder = new TemporaryFolder();
        await Serve(["--for", $"{Environment.ProcessId}"], folder.Path, async options =>
        {
            var bundle = await LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup);
            Assert.Equal($"http://127.0.0.1:{options.WebPort}/assets", bundle[3]);

            using var web = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{options.WebPort}") };
            Assert.Contains("Dobrix", await web.GetStringAsync("/dobrix/tos.html"), StringComparison.Ordinal);
            using var tooLong = await web.PostAsync("/accounts/delete/dobrix/", new ByteArrayContent(new byte[100_000]));
            Assert.Equal(HttpStatusCode.RequestEntityTooLarge, tooLong.StatusCode);
        });

        var lines = await File.ReadAllLinesAsync(Path.Combine(folder.Path, "server.log"));
        Assert.DoesNotContain(lines, line => line.Contains("Error", StringComparison.Ordinal));
        Assert.EndsWith("The server has ended.", lines[^1], StringComparison.Ordinal);
    }

    [Fact]
    public async Task What_leaves_the_machine_is_encrypted_and_the_server_is_known_again_by_its_key()
    {
        using var folder = new TemporaryFolder();
        var data = Path.Combine(folder.Path, "server");
        Directory.CreateDirectory(data);
        var (file, first) = (Path.Combine(data, ServerProof.KeyFile), "");
        // The game's own server has it from the beginning, so that no copy of the accounts is without.
        await Serve(["--for", $"{Environment.ProcessId}"], data, _ => Task.FromResult(first = ServerProof.KeyIn(file) ?? ""));
        // Nothing can be written there, but the accounts know it.
        File.Delete(file);
        Directory.CreateDirectory(file);
        await Serve([], data, _ => Task.CompletedTask);
        Directory.Delete(file);

        var keys = new List<string>();
        // The second start is on another machine, to which only the accounts have been taken; at the third they are lost.
        foreach (var lost in new[] { "nothing", "server.key", "accounts*" })
        {
            foreach (var one in Directory.GetFiles(data, lost))
                File.Delete(one);
            await Serve([], data, async options =>
            {
                await LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup, new TcpDialer { Trusts = Remember });
                using var web = new HttpClient(new SocketsHttpHandler { SslOptions = ServerProof.Options("127.0.0.1", Remember) });
                using var answer = await web.PostAsync($"https://127.0.0.1:{options.WebPort}/accounts/sign-in/dobrix/", new StringContent($$"""{"uid":"{{new string('a', 32)}}","acc_type":2}"""));
                Assert.Equal(HttpStatusCode.OK, answer.StatusCode);

                var refused = new RealtimeClient(new TcpDialer { Trusts = _ => false }, TimeProvider.System);
                Assert.Equal(DisconnectCause.ConnectFailed, (await Outcome(refused, "127.0.0.1", options.Port)).Cause);
            });
        }

        // Game and web of three starts, all with the same key, which nobody else on the machine can read.
        Assert.Equal(6, keys.Count);
        Assert.Equal((first, first), (Assert.Single(keys.Distinct()), ServerProof.KeyIn(file)));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(data));

        bool Remember(string key)
        {
            keys.Add(key);
            return true;
        }
    }

    [Fact]
    public async Task Plain_connections_are_taken_from_this_machine_only()
    {
        if (OwnAddress() is not { } address)
            return;

        using var folder = new TemporaryFolder();
        await Serve([], folder.Path, async options =>
        {
            Assert.Equal((DisconnectCause.LoginRefused, LoginRefused.VersionNotAllowed), await Outcome(new RealtimeClient(new TcpDialer(), TimeProvider.System), $"{address}", options.Port));
            using var web = new HttpClient { BaseAddress = new Uri($"http://{address}:{options.WebPort}") };
            Assert.Contains("Dobrix", await web.GetStringAsync("/dobrix/tos.html"), StringComparison.Ordinal);
            using var answer = await web.PostAsync("/accounts/delete/dobrix/", new StringContent("{}"));
            Assert.Equal(HttpStatusCode.Forbidden, answer.StatusCode);
        });
    }

    [Fact]
    public async Task One_address_cannot_take_all_connections()
    {
        if (OwnAddress() is not { } address)
            return;

        using var folder = new TemporaryFolder();
        await Serve([], folder.Path, async options =>
        {
            var taken = new List<TcpClient>();
            for (var i = 0; i < 210; i++)
            {
                taken.Add(new TcpClient());
                await taken[^1].ConnectAsync(address, options.Port).ContinueWith(_ => { }, TaskScheduler.Default);
            }

            while (taken.Count(IsClosed) < 10)
                await Task.Delay(20);
            Assert.Equal(10, taken.Count(IsClosed));

            // A player from there learns that it isn't the network.
            Assert.Equal((DisconnectCause.ConnectFailed, TcpDialer.TurnedAway),
                await Outcome(new RealtimeClient(new TcpDialer { Trusts = _ => true }, TimeProvider.System), $"{address}", options.Port));

            // Others are served all the same, and so is he when he has let go.
            await LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup);
            taken.ForEach(one => one.Dispose());
            using var web = new HttpClient { BaseAddress = new Uri($"http://{address}:{options.WebPort}") };
            for (var isServed = false; !isServed; await Task.Delay(20))
            {
                try
                {
                    isServed = (await web.GetStringAsync("/dobrix/tos.html")).Length > 0;
                }
                catch (HttpRequestException)
                {
                    // The server has not noticed yet.
                }
            }
        });

        static bool IsClosed(TcpClient client) => !client.Connected || client.Client.Poll(0, SelectMode.SelectRead);
    }

    /// <summary>As after a restart, when nobody has gone yet who waits to be let in. Some have begun, and go no further.</summary>
    [Fact]
    public async Task Players_who_come_together_do_not_push_each_other_out()
    {
        using var folder = new TemporaryFolder();
        await Serve([], folder.Path, async options =>
        {
            using var first = new TcpClient("127.0.0.1", options.Port);
            var others = Enumerable.Range(0, 1600).Select(_ => new TcpClient("127.0.0.1", options.Port)).ToList();
            using var greeting = new MemoryStream();
            await Assert.ThrowsAsync<IOException>(() => new SslStream(greeting).AuthenticateAsClientAsync("127.0.0.1"));
            others.Take(2 * Environment.ProcessorCount).ToList().ForEach(one => one.Client.Send(greeting.ToArray()));

            await using var encrypted = new SslStream(first.GetStream());
            // So long the game waits.
            await encrypted.AuthenticateAsClientAsync(ServerProof.Options("127.0.0.1", _ => true)).WaitAsync(TimeSpan.FromSeconds(8));
            await LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup);
            others.ForEach(one => one.Dispose());
        });
    }

    /// <summary>Else on a busy server nobody could finish his match.</summary>
    [Fact]
    public async Task Who_is_inside_stays_there_however_many_come_after_him()
    {
        using var folder = new TemporaryFolder();
        await Serve([], folder.Path, async options =>
        {
            using var visitor = new TcpClient("127.0.0.1", options.WebPort);
            visitor.Client.Send("GET "u8);
            for (var i = 0; i < 5100; i++)
                new TcpClient("127.0.0.1", options.Port) { LingerState = new LingerOption(enable: true, seconds: 0) }.Dispose();
            await LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup);
            Assert.False(visitor.Client.Poll(0, SelectMode.SelectRead));
        });
    }

    /// <summary>Whoever starts one by hand may be playing, or has just played.</summary>
    [Fact]
    public async Task The_server_that_the_game_has_started_makes_way_for_another_one()
    {
        using var folder = new TemporaryFolder();
        await Serve(["--for", $"{Environment.ProcessId}"], folder.Path, async own =>
        {
            // Who is just coming isn't waited for.
            using var newcomer = new TcpClient("127.0.0.1", own.Port);
            // Its port goes with it.
            await Serve([$"{own.Port}"], folder.Path, options => LogInAndAsk(options.Port, NetworkCodes.Master.RiskAndDuelSetup));
            // From now on windows may start one again.
            Assert.False(Handover.IsAsked(folder.Path));
        });
    }

    /// <summary>Else who comes second would play with the first one's accounts, and be a stranger as soon as that one has gone.</summary>
    [Fact]
    public async Task Each_user_of_a_machine_has_a_server_of_his_own_where_his_windows_find_it()
    {
        using var end = new CancellationTokenSource();
        using var folder = new TemporaryFolder();
        var (anna, boris) = (Path.Combine(folder.Path, "anna"), Path.Combine(folder.Path, "boris"));
        // One was killed, which has left its note.
        Directory.CreateDirectory(anna);
        await File.WriteAllBytesAsync(Path.Combine(anna, "port"), new byte[4530]);
        Assert.Null(PortNote.Read(anna));
        // The other's is nobody's to write, as after a start by "sudo". Where all may write everything, it is like the first.
        Directory.CreateDirectory(boris);
        var note = Path.Combine(boris, "port");
        await File.WriteAllBytesAsync(note, []);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(note, UnixFileMode.UserRead);

        // Both come at once, and one of them has opened two windows.
        var servers = new[] { anna, anna, boris }.Select(Begins).ToList();
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(20));
        int? at;
        while ((at = PortNote.Read(anna)) is null or 0 || PortNote.Read(boris) is null or 0)
        {
            await Task.Delay(10, limit.Token);
            // One that can't start says why.
            await Task.WhenAll(servers.Where(server => server.IsFaulted));
        }
        Assert.NotEqual(at, PortNote.Read(boris));
        await LogInAndAsk(at.Value, NetworkCodes.Master.RiskAndDuelSetup);
        await LogInAndAsk(PortNote.Read(boris)!.Value, NetworkCodes.Master.RiskAndDuelSetup);
        await (await Task.WhenAny(servers[..2])).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Equal(at, PortNote.Read(anna));

        await end.CancelAsync();
        await Task.WhenAll(servers).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Null(PortNote.Read(anna));

        Task Begins(string data) => Task.Run(() =>
        {
            using var log = new LogFile(Path.Combine(data, "server.log"));
            ServerProgram.Run(HostOptions.Parse(["--for", $"{Environment.ProcessId}"], data), log, end.Token);
        });
    }

    /// <summary>Windows keeps some for itself, hundreds in a row, which may be the usual ones. Elsewhere it is the lowest that only the system's user may have.</summary>
    [Fact]
    public async Task Where_the_system_forbids_a_port_the_server_takes_the_next_one()
    {
        using var end = new CancellationTokenSource();
        using var folder = new TemporaryFolder();
        using var log = new LogFile(Path.Combine(folder.Path, "server.log"));
        var program = Task.Run(() => ServerProgram.Run(HostOptions.Parse([], folder.Path, 601), log, end.Token));
        while (!program.IsCompleted && PortNote.Read(folder.Path) is null or 0)
            await Task.Delay(20);
        await LogInAndAsk(PortNote.Read(folder.Path) ?? 0, NetworkCodes.Master.RiskAndDuelSetup);
        await end.CancelAsync();
        await program.WaitAsync(TimeSpan.FromSeconds(10));
    }

    [Fact]
    public void Whoever_names_a_port_that_cannot_be_had_reads_so_and_gets_no_other()
    {
        using var folder = new TemporaryFolder();
        using var log = new LogFile(Path.Combine(folder.Path, "server.log"));
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        var taken = ((IPEndPoint)other.LocalEndpoint).Port;
        // The system's user may have each port.
        foreach (var port in Environment.IsPrivilegedProcess ? [taken, taken - 1] : new[] { taken, taken - 1, 1001 })
        {
            var refused = Assert.Throws<IOException>(() => ServerProgram.Run(HostOptions.Parse([$"{port}"], folder.Path), log, CancellationToken.None));
            Assert.Contains($"the ports {port} and {port + 1}", refused.Message, StringComparison.Ordinal);
        }
    }

    [Fact]
    public void Whoever_ends_a_server_while_it_opens_its_ports_sees_no_fault()
    {
        using var folder = new TemporaryFolder();
        using var log = new LogFile(Path.Combine(folder.Path, "server.log"));
        ServerProgram.Run(HostOptions.Parse([], folder.Path), log, new CancellationToken(canceled: true));
        Assert.Null(PortNote.Read(folder.Path));
    }

    [Fact]
    public void A_server_that_a_client_started_ends_half_a_minute_after_the_last_one_has_gone()
    {
        var isNeeded = true;
        using var server = new TestServer(options => options with { EndsWhenAloneFor = TimeSpan.FromSeconds(30), IsNeeded = () => isNeeded });

        server.Pass(100);
        Assert.False(server.Game.IsOver);
        isNeeded = false;
        var client = server.Player();
        server.Pass(100);
        Assert.False(server.Game.IsOver);
        client.Line.Disconnect();
        server.Pass(29);
        Assert.False(server.Game.IsOver);
        server.Pass(1);
        Assert.True(server.Game.IsOver);
    }

    [Fact]
    public void The_command_line_is_understood_or_refused()
    {
        var options = HostOptions.Parse(["5000", "--opponent", "off", "--league-season", "0.5", "--season", "2", "--lowest-version", "1.2", "--level-up", "--seed", "7"], "data");
        Assert.Equal((5000, 5001, false), (options.Port, options.WebPort, options.IsLocal));
        Assert.Equal(
            new ServerOptions { DataFolder = "data", ComputerJoinsAfter = null, LeagueSeason = TimeSpan.FromMinutes(30), PassSeason = TimeSpan.FromHours(2), LowestVersion = new Version(1, 2), RaisesLevels = true, Seed = 7, HasHelpers = true },
            options.Server);
        Assert.Equal((4530, true), (HostOptions.Parse([], "data").Port, HostOptions.Parse(["--for", "1"], "data").IsLocal));
        // Who has named a port is found there or nowhere.
        Assert.Equal((true, false), (HostOptions.Parse([], "data", 4600).LastPort > 4600, options.LastPort > options.Port));

        foreach (var wrong in new[] { "99999", "--opponents 5", "--opponent", "--opponent soon", "--seed -1", "--lowest-version new" })
            Assert.Throws<ArgumentException>(() => HostOptions.Parse(wrong.Split(' '), "data"));
    }

    /// <summary>Whoever comes by an address of the network could come from anywhere.</summary>
    private static IPAddress? OwnAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .SelectMany(one => one.GetIPProperties().UnicastAddresses)
        .Select(one => one.Address)
        .FirstOrDefault(one => one.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(one));

    /// <summary>Runs a server as its program does, for as long as the visit takes.</summary>
    private static async Task Serve(string[] arguments, string folder, Func<HostOptions, Task> visit)
    {
        using var end = new CancellationTokenSource();
        using var log = new LogFile(Path.Combine(folder, "server.log"));
        var (options, program) = await Start(arguments, folder, log, end.Token);
        try
        {
            await visit(options);
        }
        finally
        {
            await end.CancelAsync();
            await program.WaitAsync(TimeSpan.FromSeconds(10));
        }
    }

    /// <summary>Ends when the server listens. Another program may have the port, or take it just now: then on another one.</summary>
    private static async Task<(HostOptions Options, Task Program)> Start(string[] arguments, string folder, LogFile log, CancellationToken end)
    {
        var lines = Path.Combine(folder, "server.log");
        var earlier = Starts();
        var isNamed = int.TryParse(arguments.FirstOrDefault(), out _);
        while (true)
        {
            // Higher ones are given away by the system.
            var options = HostOptions.Parse(isNamed ? arguments : [$"{Random.Shared.Next(20_000, 32_000)}", .. arguments], folder);
            var program = Task.Run(() => ServerProgram.Run(options, log, end), CancellationToken.None);
            while (!program.IsCompleted && Starts() == earlier)
                await Task.Delay(20, end);
            if (!isNamed && program.Exception?.InnerException is IOException { InnerException: AddressInUseException or SocketException })
                continue;
            if (program.IsCompleted)
                await program;
            return (options, program);
        }

        int Starts() => File.Exists(lines) ? OpenFile.Read(lines).Split("listens on the ports").Length - 1 : 0;
    }

    /// <summary>How a login ends that must not succeed.</summary>
    private static async Task<(DisconnectCause Cause, string Reason)> Outcome(RealtimeClient client, string host, int port)
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(10));
        Assert.True(client.Connect(host, port, "", new Credentials(new string('a', 32))));
        while (client.State != ClientState.Disconnected)
        {
            Assert.NotEqual(ClientState.ConnectedToMaster, client.State);
            client.Service();
            await Task.Delay(10, limit.Token);
        }

        client.Dispose();
        return (client.DisconnectCause, client.DisconnectReason);
    }

    private static async Task<Table> LogInAndAsk(int port, byte code, IDialer? dialer = null)
    {
        using var client = new RealtimeClient(dialer ?? new TcpDialer(), TimeProvider.System);
        var events = new Events();
        client.Register(events);
        var device = new string('a', 32);
        var credentials = new Credentials(device);
        foreach (var (name, value) in new[] { ("uid", device), ("version", "1.0.0"), ("acc_type", "0") })
            credentials.Add(name, value);

        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(10));
        while (!events.Last.TryGetValue(code, out _))
        {
            client.Service();
            if (client.State is ClientState.PeerCreated or ClientState.Disconnected)
                client.Connect("127.0.0.1", port, "", credentials);
            else if (client.State == ClientState.ConnectedToMaster)
                client.OpCustomCommand(new Table { { ParameterCodes.RequestCode, (short)code }, { ParameterCodes.Content, Table.Empty } });
            await Task.Delay(10, limit.Token);
        }

        return events.Last[code];
    }

    private sealed class Events : IEventWatcher
    {
        public Dictionary<byte, Table> Last { get; } = [];

        public void EventReceived(ServerEvent received) => Last[received.Code] = received.Content;
    }
}
