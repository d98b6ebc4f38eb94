using System.Diagnostics;
using Engine;

namespace Desktop.Tests;

public sealed class LinkDoorTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("links").FullName;
    private readonly CancellationTokenSource _end = new();

    public void Dispose()
    {
        _end.Cancel();
        _end.Dispose();
        Directory.Delete(_home, recursive: true);
    }

    [Fact]
    public async Task A_link_reaches_the_window_of_the_first_player()
    {
        Assert.False(LinkDoor.HandOver(Path.Combine(_home, "nowhere"), "x"));
        using var first = Profile.Open(_home);
        using var second = Profile.Open(_home);
        Assert.False(LinkDoor.HandOver(_home, "x"));

        var followed = new List<string>();
        var doors = new[] { second, first }.Select(profile => LinkDoor.Open(profile, link => Task.FromResult(Follow(profile, link)), new Log(), _end.Token)).ToArray();
        foreach (var link in new[] { "dobrix://invite?invitedBy=1", "Ж", "the first one's own" })
            Assert.True(LinkDoor.HandOver(_home, link));
        Assert.False(LinkDoor.HandOver(_home, "nobody's"));
        Assert.Equal(["1 dobrix://invite?invitedBy=1", "1 Ж", "2 the first one's own"], followed);

        await _end.CancelAsync();
        await Task.WhenAll(doors);
        Assert.False(LinkDoor.HandOver(_home, "x"));

        bool Follow(Profile profile, string link)
        {
            if (link == "nobody's" || link == "the first one's own" && profile == first)
                return false;
            lock (followed)
                followed.Add($"{profile.Name} {link}");
            return true;
        }
    }

    [Fact]
    public async Task A_link_also_reaches_the_window_of_who_plays_on_another_server()
    {
        using var guest = Homes.Open(new Options { Host = "dice.example.org", ServerKey = "dice" }, _home);
        var door = LinkDoor.Open(guest, _ => Task.FromResult(true), new Log(), _end.Token);
        Assert.True(LinkDoor.HandOver(_home, "x"));
        await _end.CancelAsync();
        await door;
    }
    /// <summary>To knock where nobody is would take six seconds here.</summary>
    [Fact]
    public void Who_has_been_on_many_servers_waits_no_longer_after_his_click()
    {
        for (var i = 0; i < 40; i++)
            Homes.Open(new Options { Host = "dice.example.org", ServerKey = $"{i}" }, _home).Dispose();
        var begun = Stopwatch.GetTimestamp();
        Assert.False(LinkDoor.HandOver(_home, "x"));
        Assert.InRange(Stopwatch.GetElapsedTime(begun).TotalSeconds, 0, 3);
    }
}
