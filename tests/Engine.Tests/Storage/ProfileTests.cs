namespace Engine.Tests;

public sealed class ProfileTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("home").FullName;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void Each_running_client_has_a_profile_of_its_own_and_gets_it_back()
    {
        string first, second;
        using (var one = Profile.Open(_home))
        using (var two = Profile.Open(_home))
        {
            (first, second) = (one.DeviceId, two.DeviceId);
            Assert.Equal(("1", "2"), (one.Name, two.Name));
            Assert.NotEqual(first, second);
            Assert.Matches("^[0-9a-f]{32}$", first);
            Assert.Contains("in use", Assert.Throws<ProfileException>(() => Profile.Open(_home, "2")).Message);
        }
        using var again = Profile.Open(_home);
        using var named = Profile.Open(_home, "2");
        Assert.Equal((first, second), (again.DeviceId, named.DeviceId));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(again.Folder, "device")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("..")]
    [InlineData("a/b")]
    [InlineData("a b")]
    [InlineData("123456789012345678901234567890123")]
    public void Names_from_outside_never_become_paths(string name) =>
        Assert.Throws<ProfileException>(() => Profile.Open(_home, name));

    [Fact]
    public void A_home_that_cannot_be_written_still_lets_the_player_in()
    {
        var file = Path.Combine(_home, "file");
        File.WriteAllText(file, "in the way");
        using var profile = Profile.Open(Path.Combine(file, "home"));
        Assert.Equal(profile.DeviceId, profile.DeviceId);
        var log = new Log();
        var said = new List<string>();
        log.Written += line => said.Add(line.Text);
        using var written = new LogFile(log, profile.LogFile);
        var prefs = new Prefs(log, profile.PrefsFile);
        prefs.Set("a", 1);
        prefs.Save();
        Assert.Equal(2, said.Count);
    }

    [Fact]
    public void A_damaged_device_id_is_kept_aside()
    {
        using var profile = Profile.Open(_home);
        File.WriteAllText(Path.Combine(profile.Folder, "device"), "half an i");
        Assert.Equal(32, profile.DeviceId.Length);
        Assert.Equal("half an i", File.ReadAllText(Path.Combine(profile.Folder, "device.damaged-1")));
    }

    /// <summary>Linux has a file that is always as full as the disk may be.</summary>
    [Fact]
    public void A_full_disk_keeps_nobody_from_leaving()
    {
        const string full = "/dev/full";
        if (!File.Exists(full))
            return;
        var log = new Log();
        using var file = new LogFile(log, full);
        log.Info("This finds no room");
    }

    [Fact]
    public void A_full_log_begins_anew_and_keeps_the_old_one()
    {
        var log = new Log();
        var path = Path.Combine(_home, "log.txt");
        using (new LogFile(log, path, limit: 300))
        {
            for (var i = 0; i < 20; i++)
                log.Info($"line {i} {new string('-', 50)}");
            log.Error("broken", new InvalidOperationException("because"));
            log.Debug("unheard");
        }
        log.Info("after the end");
        Assert.True(new FileInfo(path).Length < 600 && new FileInfo(path + ".old").Length < 600);
        var lines = File.ReadAllText(path);
        Assert.Contains("Error   broken", lines);
        Assert.Contains("because", lines);
        Assert.DoesNotContain("unheard", lines);
        Assert.DoesNotContain("after", lines);
    }
}
