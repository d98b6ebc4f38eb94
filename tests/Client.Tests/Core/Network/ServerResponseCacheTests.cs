using Protocol;
using Protocol.Messages;
using static Protocol.NetworkRequestBuilder;

namespace Client.Tests.Core.Network;

public class ServerResponseCacheTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void The_last_message_of_each_kind_is_kept()
    {
        using var line = new Line();
        line.Tells(130, ByteKeyed("first"));
        line.Tells(130, ByteKeyed("event"));
        line.Tells(OperationResponse.To(130, ByteKeyed("answer")));
        line.Tells(OperationResponse.To(300, null));
        line.Tells(new OperationResponse(OperationCodes.Custom, ReturnCodes.Refused, new Table { { ParameterCodes.RequestCode, (short)190 } }));
        line.Tells(OperationResponse.Refusal(14, 1));
        line.Tells(new OperationResponse(77, ReturnCodes.Ok, Table.Empty));

        Assert.Equal("{0: \"event\"}", Kept(ResponseKey.ForEvent(130)));
        Assert.Equal("{0: \"answer\"}", Kept(ResponseKey.ForOpCustom(130)));
        Assert.Equal("", Kept(ResponseKey.ForOpCustom(44)));
        Assert.Equal("refused", Kept(ResponseKey.ForOpCustom(190)));
        Assert.Equal("refused {0: 14, 1: 1}", Kept(ResponseKey.ForEvent(10, 14)));
        Assert.Null(line.Cache.GetEventResponse(ResponseKey.ForPing()));

        string Kept(ResponseKey key)
        {
            var message = line.Cache.GetEventResponse(key)!;
            return $"{(message.IsSuccessful ? "" : "refused ")}{message.Value}".TrimEnd();
        }
    }

    [Fact]
    public void Several_things_that_happened_in_a_match_are_told_in_their_order()
    {
        using var line = new Line();
        foreach (short action in (short[])[11, 12, 20])
            line.Cache.SetEventListener(ResponseKey.ForEvent(10, action), () => _heard.Add($"{action} after {line.Ids.LastIdReceived}"));

        line.Tells(10, ByteKeyed<short, int, Table[]>(26, 7, [ByteKeyed((short)12), ByteKeyed("damaged"), ByteKeyed((short)11)]));
        line.Tells(10, ByteKeyed((short)20));
        line.Tells(10, ByteKeyed(20));

        Assert.Equal(["12 after 7", "11 after 7", "20 after 7"], _heard);
        Assert.Single(line.TakeErrors());
    }

    [Fact]
    public void A_composed_message_that_cannot_be_read_changes_nothing()
    {
        using var line = new Line();

        line.Tells(10, ByteKeyed<short, long, Table[]>(26, 7, [ByteKeyed((short)12)]));

        Assert.Equal(0, line.Ids.LastIdReceived);
        Assert.Null(line.Cache.GetEventResponse(ResponseKey.ForEvent(10, 12)));
        Assert.Single(line.TakeErrors());
    }

    [Fact]
    public void A_listener_that_fails_keeps_nothing_from_the_others()
    {
        using var line = new Line();
        line.Cache.SetEventListener(ResponseKey.ForEvent(130), () => throw new InvalidOperationException("broken"));
        line.Cache.SetEventListener(ResponseKey.ForEvent(130), () => _heard.Add("second"));

        line.Tells(130, Table.Empty);

        Assert.Equal(["second"], _heard);
        Assert.Contains("broken", Assert.Single(line.TakeErrors()));
    }

    [Fact]
    public void What_was_recorded_can_happen_once_more()
    {
        using var line = new Line();
        var accumulator = new NetworkCommandsAccumulator(line.Client);
        foreach (short action in (short[])[11, 12])
            line.Cache.SetEventListener(ResponseKey.ForEvent(10, action), () => _heard.Add($"{action}"));

        line.Tells(10, ByteKeyed((short)11));
        accumulator.IsAccumulating = true;
        line.Tells(10, ByteKeyed((short)12));
        line.Tells(10, ByteKeyed((short)11));
        new NetworkCommandsPlayback(line.Cache, accumulator).PlaybackAccumulatedEvents();

        Assert.Equal(["11", "12", "11", "12", "11"], _heard);
    }

    [Fact]
    public void A_runner_runs_its_command_until_it_is_disposed()
    {
        using var line = new Line();
        var runner = new OnNetworkEventRunner(line.Cache, [ResponseKey.ForEvent(143), ResponseKey.ForEvent(154)], new Note(_heard));
        runner.Initialize();

        line.Tells(143, Table.Empty);
        line.Tells(154, Table.Empty);
        runner.Dispose();
        line.Tells(143, Table.Empty);

        Assert.Equal(["run", "run"], _heard);
    }

    [Fact]
    public void A_wait_ends_with_the_next_message_and_not_with_an_earlier_one()
    {
        using var line = new Line();
        var wait = new WaitForInfoCommand(line.Cache);
        line.Tells(130, Table.Empty);

        var ended = line.Game.Run(() => wait.Execute(default));
        using var source = new CancellationTokenSource();
        var cancelled = line.Game.Run(() => wait.Execute(source.Token));
        Assert.False(ended.IsCompleted);
        line.Game.Run(source.Cancel);
        line.Tells(130, Table.Empty);

        Assert.True(ended.IsCompletedSuccessfully);
        Assert.True(cancelled.IsCanceled);
    }

    [Fact]
    public void A_handler_hears_readable_messages_only_and_those_that_come_once_once()
    {
        using var line = new Line();
        var command = new HearLevel();
        command.SetResponses(line.Cache);

        Assert.False(Execute().IsSuccess);
        line.Tells(198, ByteKeyed("seven"));
        Assert.False(Execute().IsSuccess);
        Assert.Contains("Level.Number (key 0): It should be Int32 and is String.", Assert.Single(line.TakeErrors()), StringComparison.Ordinal);
        line.Tells(ServerEvent.Of(new HearLevel.Level(7)));
        Assert.True(Execute().IsSuccess);
        Assert.Equal(7, command.Heard);
        Assert.False(Execute().IsSuccess);

        ExecutionResult Execute() => line.Game.Run(command.Execute);
    }

    [Fact]
    public void Values_are_taken_by_their_exact_type()
    {
        var table = new Table { { 0, (short)5 }, { 1, true }, { 2, null } };

        Assert.Equal(5, table.SafeExtract(HashtableKeys.Byte0, (short)1));
        Assert.Equal(1, table.SafeExtract(HashtableKeys.Byte0, 1));
        Assert.Equal(1, table.SafeExtract(HashtableKeys.Byte2, 1));
        Assert.Equal(2, table.SafeExtract(HashtableKeys.Byte2, 1, nullValue: 2));
        Assert.Equal(1, table.SafeExtract(HashtableKeys.Byte3, 1, nullValue: 2));
        Assert.Equal(1, ((Table?)null).SafeExtract(HashtableKeys.Byte0, 1));
    }

    private sealed class Note(List<string> heard) : IRunnable
    {
        public void Run() => heard.Add("run");
        public void Run(Action<ExecutionResult>? onRun) => Run();
    }

    private sealed class HearLevel : MessageCommand<HearLevel.Level>
    {
        public int Heard { get; private set; }

        protected override bool OnlyOnce => true;

        public override void Hear(Level level) => Heard = level.Number;

        [Event(NetworkCodes.Master.LevelUp)]
        public sealed record Level(int Number);
    }
}
