using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;
using Protocol.Tests.Realtime;
using Protocol.Wire;

namespace Protocol.Tests.Wire;

/// <summary>The same protocol over real sockets: the only tests here that have to wait for something.</summary>
public sealed class NetworkTests : IPeerHandler, IDisposable
{
    private readonly TcpListener _port = new(IPAddress.Loopback, 0);
    private readonly PeerListener _listener;
    private readonly RealtimeClient _client = new(new TcpDialer(), TimeProvider.System);
    private readonly ConcurrentQueue<Task> _connections = [];
    private readonly List<string> _closed = [];
    private Peer? _peer;

    public NetworkTests()
    {
        _port.Start();
        _listener = new PeerListener(this, TimeProvider.System);
        _ = AcceptAll();
        _client.Connect("localhost", Port, "", Stage.Credentials());
        Until(() => _client.State == ClientState.ConnectedToMaster);
    }

    private int Port => ((IPEndPoint)_port.LocalEndpoint).Port;

    [Fact]
    public void Many_and_long_messages_arrive_whole_and_in_order()
    {
        var sizes = new List<int>();
        _client.ResponseReceived += response => sizes.Add(response.Parameters.Get<Table>(ParameterCodes.Content).Get<byte[]>(0).Length);
        int[] sent = [.. Enumerable.Range(0, 40).Select(i => i % 20 == 0 ? 50_000 : i)];

        foreach (int size in sent)
            Assert.True(_client.OpCustomCommand(new Table { { ParameterCodes.RequestCode, (short)1 }, { ParameterCodes.Content, NetworkRequestBuilder.ByteKeyed(new byte[size]) } }));

        Until(() => sizes.Count == sent.Length);
        Assert.Equal(sent, sizes);
    }

    [Fact]
    public async Task The_reason_of_a_drop_arrives_before_the_end_and_the_host_can_let_go()
    {
        _peer!.Drop("Enough for today.");

        Until(() => _client.State == ClientState.Disconnected);
        Assert.Equal((DisconnectCause.ByServer, "Enough for today."), (_client.DisconnectCause, _client.DisconnectReason));
        await Task.WhenAll(_connections).WaitAsync(TimeSpan.FromSeconds(10));
    }

    [Fact]
    public void A_client_that_goes_is_missed_at_once()
    {
        _client.Disconnect();

        Until(() => _closed.Count == 1);
        Assert.Equal(ClientState.Disconnected, _client.State);
    }

    [Fact]
    public void A_closed_port_is_a_failed_attempt()
    {
        _client.Disconnect();
        _port.Stop();
        Until(() => _client.State == ClientState.Disconnected);

        Assert.True(_client.Reconnect());
        Until(() => _client.State == ClientState.Disconnected);

        Assert.Equal(DisconnectCause.ConnectFailed, _client.DisconnectCause);
    }

    /// <summary>Where it was, somebody else's may be by now.</summary>
    [Fact]
    public void A_server_that_is_being_started_is_found_wherever_it_comes()
    {
        var closed = new TcpListener(IPAddress.Loopback, 0);
        closed.Start();
        var refuses = ((IPEndPoint)closed.LocalEndpoint).Port;
        closed.Stop();
        // It isn't known yet, then it is somewhere and ends at once, and then it is there.
        var places = new Queue<int?>([0, 0, refuses, 0, Port, null]);
        using var client = new RealtimeClient(new TcpDialer { Awaits = () => places.Dequeue() }, TimeProvider.System);
        client.Connect("localhost", refuses, "", Stage.Credentials());
        Until(() => client.State == ClientState.ConnectedToMaster, client);

        client.Disconnect();
        Until(() => client.State == ClientState.Disconnected, client);
        Assert.True(client.Reconnect());
        Until(() => client.State == ClientState.Disconnected, client);
        Assert.Equal((DisconnectCause.ConnectFailed, 0), (client.DisconnectCause, places.Count));
    }

    /// <summary>Another user's program that stands still must not keep a server from looking further.</summary>
    [Fact]
    public void A_port_whose_owner_takes_no_calls_is_taken()
    {
        using var still = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        still.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        still.Listen(0);
        var waiting = Enumerable.Range(0, 4).Select(_ => new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { Blocking = false }).ToList();
        foreach (var one in waiting)
            _ = one.ConnectAsync(still.LocalEndPoint!);

        var looked = Task.Run(() => ServerPorts.IsTaken(((IPEndPoint)still.LocalEndPoint!).Port));
        Assert.True(looked.Wait(TimeSpan.FromSeconds(30)) && looked.Result);
        waiting.ForEach(one => one.Dispose());
    }

    [Fact]
    public void Who_has_reached_himself_lets_go_of_the_port_for_the_server()
    {
        var caller = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        caller.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        var port = ((IPEndPoint)caller.LocalEndPoint!).Port;
        caller.Connect(IPAddress.Loopback, port);

        Assert.True(SelfCall.IsEnded(caller));
        Assert.DoesNotContain(IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpConnections(), one => one.LocalEndPoint.Port == port && one.RemoteEndPoint.Port == port);

        using var guest = new TcpClient("localhost", Port);
        Assert.False(SelfCall.IsEnded(guest.Client));
        Assert.True(guest.Connected);
    }

    /// <summary>So does a server that takes nobody more from an address, and whoever else has a port that one looks at.</summary>
    [Fact]
    public void Who_is_turned_away_at_once_has_not_reached_himself()
    {
        using var busy = new TcpListener(IPAddress.Loopback, 0);
        busy.Start();
        using var caller = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        caller.Connect(busy.LocalEndpoint);
        using (var called = busy.AcceptSocket())
            called.LingerState = new LingerOption(enable: true, seconds: 0);
        Assert.True(caller.Poll(TimeSpan.FromSeconds(10), SelectMode.SelectRead));

        Assert.False(SelfCall.IsEnded(caller));
    }

    [Fact]
    public void A_client_that_never_reads_is_given_up_before_it_fills_the_memory()
    {
        using var deaf = new TcpClient("localhost", Port);
        deaf.GetStream().Write([.. Framed(new Login("", Stage.Credentials()))]);
        var talkative = _peer!;
        Until(() => _peer != talkative);

        for (int i = 0; i < 100 && _peer!.IsOpen; i++)
            _peer.Raise(1, NetworkRequestBuilder.ByteKeyed(new byte[1_000_000]));

        Until(() => _closed.Count == 1);
        Assert.Equal("The other side does not read what it is sent.", Assert.Single(_closed));
    }

    [Fact]
    public void Before_the_login_only_a_login_fits()
    {
        using var stranger = new TcpClient("localhost", Port);
        stranger.GetStream().Write([0, 0, 1, 0, Login.Number]);

        Until(() => _closed.Count == 1);
        Assert.Contains("65536 bytes is announced; 8192 are allowed", Assert.Single(_closed));
    }

    [Fact]
    public void An_announced_length_is_not_believed()
    {
        using var liar = new TcpClient("localhost", Port);
        liar.GetStream().Write([0xff, 0xff, 0xff, 0x7f, 1]);

        Until(() => _closed.Count == 1);
        Assert.Contains("2147483647 bytes is announced", Assert.Single(_closed));
    }

    public void Dispose()
    {
        _client.Dispose();
        _listener.Dispose();
        _port.Dispose();
    }

    void IPeerHandler.Received(Peer peer, Request request)
    {
        _peer = peer;
        if (request is Login)
            peer.Send(new LoggedIn());
        else if (request is CustomRequest custom)
            peer.Reply(custom, custom.Content);
    }

    void IPeerHandler.Closed(Peer peer, string reason) => _closed.Add(reason);

    private static byte[] Framed(Request request)
    {
        var bytes = new System.Buffers.ArrayBufferWriter<byte>();
        Frame.Write(bytes, request.ToBytes());
        return bytes.WrittenSpan.ToArray();
    }

    private async Task AcceptAll()
    {
        while (true)
        {
            var socket = await _port.AcceptSocketAsync();
            _connections.Enqueue(_listener.Accept(new NetworkStream(socket, ownsSocket: true), $"{socket.RemoteEndPoint}"));
        }
    }

    private void Until(Func<bool> holds, RealtimeClient? other = null)
    {
        long start = Stopwatch.GetTimestamp();
        while (!holds())
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < TimeSpan.FromSeconds(20), "It did not happen in 20 s.");
            _listener.Service();
            _client.Service();
            other?.Service();
            Thread.Sleep(1);
        }
    }
}
