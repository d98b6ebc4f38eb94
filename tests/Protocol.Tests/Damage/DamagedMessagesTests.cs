/*
 * Feeds spoiled messages to a server listener, to a client and to a framed stream link, and checks
 * that the run ends, that memory stays level and that a fair share of the messages is still
 * understood. The first two tests hand their step to Measure, which repeats it and watches memory;
 * the stream test keeps its own loop over pipes. Damager makes and spoils the messages, and
 * HandFedLink stands for the far end. The draws come from one seed, so the same settings repeat
 * the same sequence.
 */
using System.Diagnostics;
using System.IO.Pipelines;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;
using Protocol.Tests.Realtime;
using Protocol.Wire;
using Server.Tests;
using Xunit.Abstractions;

namespace Protocol.Tests.Damage;

/// <summary>
/// Both ends are fed with damaged messages: nothing may crash, hang or keep memory. A short run stands here;
/// DAMAGED_MESSAGES=1000000 sets another number for each test, DAMAGED_SEED another seed. The figures are printed with
/// dotnet test tests/Protocol.Tests --filter DamagedMessages --logger "console;verbosity=detailed".
/// </summary>
[Collection(nameof(DamagedMessagesTests))]
[CollectionDefinition(nameof(DamagedMessagesTests), DisableParallelization = true)] // What other tests allocate would count as theirs.
public sealed class DamagedMessagesTests(ITestOutputHelper output)
{
    private static readonly int _count = Setting("DAMAGED_MESSAGES", 20_000);
    private static readonly int _seed = Setting("DAMAGED_SEED", 7);

    /// <summary>
    /// xUnit makes a new instance for each test, so each one draws from the start of the seed,
    /// whatever ran before it.
    /// </summary>
    private readonly Damager _damager = new(new Random(_seed));

    [Fact]
    public void The_server_end_survives()
    {
        var clock = new MovedClock();
        var handler = new Answering();
        using var listener = new PeerListener(handler, clock);
        byte[] login = new Login("", Stage.Credentials()).ToBytes();
        var link = Connected();

        Measure(() =>
        {
            // A bad message may have closed the link; without a new one the remaining steps would
            // feed a dead connection.
            if (link.State == LinkState.Closed)
                link = Connected();
            link.Feed(_damager.Damage(_damager.Request().ToBytes(), _damager.Request().ToBytes()));
            listener.Service();
        });

        output.WriteLine($"{handler.Requests:n0} understood, {handler.Closed:n0} connections dropped");
        // At 20,000 steps this means 1,000 to 40,000. The upper limit is double because a step can
        // bring a new login besides its damaged message.
        Assert.InRange(handler.Requests, _count / 20, _count * 2);
        Assert.InRange(handler.Closed, _count / 20, _count);

        // The sound login is served before the link is handed out, so the damaged bytes meet a
        // peer that is logged in.
        HandFedLink Connected()
        {
            var connected = new HandFedLink();
            listener.Accept(connected, "test");
            connected.Feed(login);
            listener.Service();
            return connected;
        }
    }

    [Fact]
    public void The_client_end_survives()
    {
        var link = new HandFedLink();
        var client = new RealtimeClient(link, new MovedClock());
        int told = 0;
        int lost = 0;
        client.StateChanged += (_, state) => lost += state == ClientState.Disconnected ? 1 : 0;
        client.ResponseReceived += _ => told++;
        client.Register(new Counting(() => told++));
        client.Failed += error => throw new InvalidOperationException("A watcher failed.", error);
        client.Connect("server", 4530, "", Stage.Credentials());

        Measure(() =>
        {
            // The last message may have cost the client its room or its connection, so it is led
            // back before the next one is fed.
            while (!client.InRoom)
                GoOn(client, link);
            link.Feed(_damager.Damage(_damager.Notice().ToBytes(), _damager.Notice().ToBytes()));
            client.Service();
        });

        output.WriteLine($"{told:n0} events told, {lost:n0} connections given up");
        Assert.InRange(told, _count / 50, _count);
        Assert.InRange(lost, _count / 20, _count);
    }

    [Fact]
    public async Task Damaged_streams_end_and_never_hang()
    {
        var chance = new Random(_seed);
        int frames = 0;
        int messages = 0;
        long start = Stopwatch.GetTimestamp();
        // Frames are counted inside the round, so the total is a multiple of 50: a setting of
        // 20,010 gives 401 streams and 20,050 frames.
        while (frames < _count)
        {
            var bytes = new System.Buffers.ArrayBufferWriter<byte>();
            for (int i = 0; i < 50; i++, frames++)
                Frame.Write(bytes, _damager.Request().ToBytes());
            byte[] stream = bytes.WrittenSpan.ToArray();
            // The xor with a single bit is sure to change the byte, so no stream stays sound.
            stream[chance.Next(stream.Length)] ^= (byte)(1 << chance.Next(8));

            var incoming = new Pipe();
            var link = new NetworkLink(_ => Task.FromResult<IDuplexPipe>(new Ends(incoming.Reader, new Pipe().Writer)), () => Limits.RequestBytes, hasLastWord: false);
            link.Stirred = () => messages += link.TryTake(out _) ? 1 : 0;
            var over = link.Run();
            for (int at = 0; at < stream.Length;)
            {
                int piece = Math.Min(chance.Next(1, 2000), stream.Length - at);
                await incoming.Writer.WriteAsync(stream.AsMemory(at, piece));
                at += piece;
            }

            await incoming.Writer.CompleteAsync();
            // A link that never ends fails here with a TimeoutException instead of holding up the
            // run.
            await over.WaitAsync(TimeSpan.FromSeconds(20));
            Assert.NotNull(link.Fault);
        }

        output.WriteLine($"{frames:n0} frames in {frames / 50:n0} damaged streams, {messages:n0} taken, {Stopwatch.GetElapsedTime(start).TotalSeconds:n1} s");
        // The spoiled bit falls half-way on average, so about half of the frames come before it; a
        // quarter is the least accepted.
        Assert.InRange(messages, frames / 4, frames);
    }

    /// <summary>Takes the client one step further towards a room, where most can go wrong.</summary>
    private void GoOn(RealtimeClient client, HandFedLink link)
    {
        switch (client.State)
        {
            case ClientState.Disconnected:
                client.Reconnect();
                break;
            case ClientState.Authenticating:
                // HandFedLink throws away what is sent, so the answer has to be fed by hand.
                link.Feed(new LoggedIn().ToBytes());
                break;
            case ClientState.ConnectedToMaster:
                client.JoinRoom("oak");
                link.Feed(_damager.Room().ToBytes());
                break;
        }

        client.Service();
    }

    private void Measure(Action step)
    {
        TimeSpan longest = default;
        long start = Stopwatch.GetTimestamp();
        long early = 0;
        for (int i = 0; i < _count; i++)
        {
            // The baseline is taken after a quarter of the steps, so that what is set up once does
            // not count: of 20,000 steps, the last 15,000 are judged.
            if (i == _count / 4)
                early = GC.GetTotalMemory(forceFullCollection: true);
            long before = Stopwatch.GetTimestamp();
            step();
            var taken = Stopwatch.GetElapsedTime(before);
            longest = taken > longest ? taken : longest;
        }

        var whole = Stopwatch.GetElapsedTime(start);
        long growth = GC.GetTotalMemory(forceFullCollection: true) - early;
        output.WriteLine($"{_count:n0} damaged messages in {whole.TotalSeconds:n1} s, the longest took {longest.TotalMilliseconds:n1} ms, memory grew by {growth / 1024:n0} KB");
        // Shrinking is fine, hence the open lower end; the longest step is printed but has no
        // limit.
        Assert.InRange(growth, long.MinValue, 2_000_000);
    }

    /// <summary>
    /// TryParse refuses a missing, unreadable or too large value, and the usual number stands.
    /// </summary>
    private static int Setting(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : usual;

    private sealed class Ends(PipeReader input, PipeWriter output) : IDuplexPipe
    {
        public PipeReader Input => input;

        public PipeWriter Output => output;
    }

    private sealed class Answering : IPeerHandler
    {
        public int Requests { get; private set; }

        public int Closed { get; private set; }

        /// <summary>
        /// Replies to logins and custom requests make the peer write as well as read.
        /// </summary>
        public void Received(Peer peer, Request request)
        {
            Requests++;
            if (request is Login)
                peer.Send(new LoggedIn());
            else if (request is CustomRequest custom)
                peer.Reply(custom, custom.Content);
        }

        void IPeerHandler.Closed(Peer peer, string reason) => Closed++;
    }

    private sealed class Counting(Action heard) : IEventWatcher, IRoomWatcher
    {
        public void EventReceived(ServerEvent received) => heard();

        public void PlayerPropertiesChanged(Player player, Table changed) => heard();

        public void RoomPropertiesChanged(Table changed) => heard();
    }
}
