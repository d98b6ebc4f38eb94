using Microsoft.Extensions.Logging;
using Server.Hosting;

namespace Server.Tests.Hosting;

public sealed class LogFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private string File => Path.Combine(_folder.Path, "server", "server.log");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void What_repeats_is_counted_and_all_else_is_still_told()
    {
        using (var file = new LogFile(File))
        {
            var log = new ServerLog(file.CreateLogger("server"));
            for (var i = 1; i <= 300; i++)
                log.Misused(i, "Request 3", "It makes no sense.");
            log.Started(1, 2);
        }

        var lines = System.IO.File.ReadAllLines(File);
        Assert.Equal(102, lines.Length);
        Assert.Contains("listens", lines[100], StringComparison.Ordinal);
        Assert.EndsWith("Request 3 of player 300 was refused: It makes no sense. (the last of 200 more like it)", lines[101], StringComparison.Ordinal);
    }

    [Fact]
    public void A_console_that_nobody_reads_holds_nobody_up()
    {
        using var reader = new ManualResetEventSlim();
        using var console = new Listener(_ => reader.Wait());
        using (var file = new LogFile(File, console: console))
        {
            for (var i = 0; i < 50; i++)
                new ServerLog(file.CreateLogger($"{i}")).Ended();
            Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File) && OpenFile.Read(File).Count(letter => letter == '\n') == 50, TimeSpan.FromSeconds(10)));
            reader.Set();
        }
    }

    [Fact]
    public void A_disk_that_takes_nothing_costs_lines_and_no_more()
    {
        // A folder in place of the file can't be written to.
        Directory.CreateDirectory(File);
        using var third = new ManualResetEventSlim();
        using var console = new Listener(line =>
        {
            if (line.Contains("3 stakes", StringComparison.Ordinal))
                third.Set();
        });
        using (var file = new LogFile(File, console: console))
        {
            var log = new ServerLog(file.CreateLogger("server"));
            log.Started(1, 2);
            log.Failed(new IOException("No space left on device"));
            log.StakesReturned(3);
            Assert.True(third.Wait(TimeSpan.FromSeconds(10)));
            Directory.Delete(File);
            log.Ended();
        }

        var lines = System.IO.File.ReadAllLines(File);
        Assert.Matches("[23] lines are missing here.$", lines[0]);
        Assert.EndsWith("The server has ended.", lines[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void A_long_file_becomes_the_old_one_while_the_server_runs()
    {
        using (var file = new LogFile(File, longest: 1000))
        {
            for (var i = 0; i < 50; i++)
                new ServerLog(file.CreateLogger("server")).StakesReturned(i);
        }

        Assert.InRange(new FileInfo(File).Length, 1, 1100);
        Assert.InRange(new FileInfo($"{File}.old").Length, 1000, 1100);
    }

    private sealed class Listener(Action<string> heard) : StringWriter
    {
        public override void WriteLine(string? value) => heard(value!);
    }
}
