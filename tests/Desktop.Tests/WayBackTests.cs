using Core;
using Engine;
using Protocol.Wire;

namespace Desktop.Tests;

public sealed class WayBackTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("dobrix-").FullName;

    [Fact]
    public void Who_was_invited_is_asked_whether_he_goes_back_until_he_has_stayed_three_times_in_a_row()
    {
        Assert.Null(Way());
        foreach (var (goes, isAskedAgain) in new[] { (true, true), (false, true), (false, true), (true, true), (false, true), (false, true), (false, false), (true, true) })
        {
            if (goes)
                Follows("dice.example.org", "dice");
            else
                WayBack.Refuse(new Options(), _home);
            Assert.Equal(isAskedAgain ? "dice.example.org:5000" : null, Way());
        }
        Assert.Null(WayBack.Of(new Options { Link = "dobrix://invite" }, _home));
        Assert.Null(WayBack.Of(new Options { Profile = "anna" }, _home));
    }

    [Fact]
    public void Who_follows_a_link_while_he_plays_here_finds_his_way_back_the_next_time()
    {
        using (Profile.Open(_home))
        {
            Follows("dice.example.org", "dice");
            Follows("dice.example.com", "other");
        }
        Assert.Equal("dice.example.com:5000", Way());
    }

    [Fact]
    public void The_way_back_leads_where_the_server_was_the_last_time_and_nobody_who_is_there_is_asked()
    {
        Follows("192.0.2.7", "dice");
        var there = Homes.Recognize(Server("192.0.2.8", "dice"), _home);
        Homes.Meet(there, _home);
        Assert.Equal("192.0.2.8:5000", Way());
        using (Homes.Open(there, _home))
            Assert.Null(Way());
        // He looks for it where it isn't any more.
        Homes.Recognize(new Options { Host = "192.0.2.7", Port = 5000 }, _home);
        Assert.Equal("192.0.2.8:5000", Way());
    }

    [Fact]
    public void Nobody_is_asked_about_the_server_of_his_own_machine_until_it_has_gone_to_another()
    {
        var key = new string('a', 64);
        var file = Path.Combine(Directory.CreateDirectory(Homes.ServerIn(_home)).FullName, ServerProof.KeyFile);
        File.WriteAllText(file, $"{key}\n");
        Homes.Settle(_home);
        Follows("192.0.2.7", key);
        Assert.Null(Way());
        File.Delete(file);
        Assert.Equal("192.0.2.7:5000", Way());
    }

    /// <summary>Before players here shared their notes.</summary>
    [Fact]
    public void Who_was_invited_before_is_asked_too()
    {
        using (var profile = Profile.Open(_home))
        {
            var prefs = new Prefs(new Log(), profile.PrefsFile);
            prefs.Set(PersistentStorageKeys.InvitedTo, "dice.example.org:5000");
            prefs.Save();
        }
        for (var refused = 0; refused < 3; refused++)
        {
            Assert.Equal("dice.example.org:5000", Way());
            WayBack.Refuse(new Options(), _home);
        }
        Assert.Null(Way());
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    private static Options Server(string host, string key) => new() { Host = host, Port = 5000, ServerKey = key };

    private void Follows(string host, string key)
    {
        var options = Homes.Recognize(Server(host, key), _home);
        WayBack.Remember(options, _home);
        Homes.Meet(options, _home);
    }

    private string? Way() => WayBack.Of(new Options(), _home)?.ToString();
}
