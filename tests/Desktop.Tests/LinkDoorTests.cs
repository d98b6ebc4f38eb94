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
        var doors = new[] { second, first }.Select(profile => LinkDoor.Open(profile, link => Follow(profile, link), new Log(), _end.Token)).ToArray();
        foreach (var link in new[] { "dobrix://invite?invitedBy=1", "Ж" })
            Assert.True(LinkDoor.HandOver(_home, link));
        for (var i = 0; i < 100 && Count() < 2; i++)
            await Task.Delay(20);
        Assert.Equal(["1 dobrix://invite?invitedBy=1", "1 Ж"], followed);

        await _end.CancelAsync();
        await Task.WhenAll(doors);
        Assert.False(LinkDoor.HandOver(_home, "x"));

        void Follow(Profile profile, string link)
        {
            lock (followed)
                followed.Add($"{profile.Name} {link}");
        }

        int Count()
        {
            lock (followed)
                return followed.Count;
        }
    }
}
