using Engine;

namespace Desktop.Tests;

public sealed class HomesTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("dobrix-").FullName;

    /// <summary>A device's id opens all that its player has on a server, and whoever runs another one could write it down.</summary>
    [Fact]
    public void No_server_hears_the_id_by_which_another_one_knows_the_player()
    {
        var ids = new[] { "", "--server localhost:5000", "--server dice.example.org", "--server dice.example.org:5000", "--server [fe80::1]", "--server evil.example.org" }.Select(IdFor).ToList();
        Assert.Equal(ids[0], ids[1]);
        Assert.Equal(ids.Count - 1, ids.Distinct().Count());
        Assert.Equal(ids[^1], IdFor("--server evil.example.org"));
    }

    [Fact]
    public void Who_has_met_a_server_before_stays_the_same_player_there()
    {
        using (var profile = Profile.Open(_home))
        {
            var prefs = new Prefs(new Log(), profile.PrefsFile);
            prefs.Set($"ServerKey dice.example.org:{Options.ServerPort}", "key");
            prefs.Save();
        }
        Assert.Equal(IdFor(""), IdFor("--server dice.example.org"));
        Assert.NotEqual(IdFor(""), IdFor("--server evil.example.org"));
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    private string IdFor(string words)
    {
        using var profile = Profile.Open(Homes.Of(Options.Parse(words.Split(' ', StringSplitOptions.RemoveEmptyEntries)), _home));
        return profile.DeviceId;
    }
}
