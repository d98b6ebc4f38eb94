using Server.Hosting;

namespace Server.Tests.Hosting;

public sealed class HeldFileTests
{
    /// <summary>As after a start by "sudo". Two windows may open in the same moment. The system's user may write every file, and sees no difference.</summary>
    [Fact]
    public void One_alone_gets_a_file_that_another_user_has_left_however_many_come_at_once()
    {
        using var folder = new TemporaryFolder();
        for (var round = 0; round < 40; round++)
        {
            var file = Path.Combine(folder.Path, $"{round}");
            File.WriteAllBytes(file, []);
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(file, round % 2 == 0 ? UnixFileMode.UserRead : UnixFileMode.None);

            var held = new FileStream?[8];
            using var begin = new Barrier(held.Length);
            var threads = held.Select((_, i) => new Thread(() =>
            {
                begin.SignalAndWait();
                held[i] = HeldFile.Take(file);
            })).ToList();
            threads.ForEach(one => one.Start());
            threads.ForEach(one => one.Join());

            Assert.Single(held, one => one != null);
            held.ToList().ForEach(one => one?.Dispose());
        }
    }

    /// <summary>By it windows find the server that "sudo" has started in their user's folder, and his own one makes way for that.</summary>
    [Fact]
    public void Every_user_of_its_folder_sees_that_it_is_held_under_a_strict_umask_too()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var folder = new TemporaryFolder();
        var file = Path.Combine(folder.Path, "port");
        File.WriteAllBytes(file, []);
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        using var held = HeldFile.Take(file);
        Assert.True(File.GetUnixFileMode(file).HasFlag(UnixFileMode.OtherRead | UnixFileMode.GroupRead));
    }
}
