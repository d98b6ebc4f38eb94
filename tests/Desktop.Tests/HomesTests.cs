using Components.Tutorials;
using Core;
using Engine;

namespace Desktop.Tests;

public sealed class HomesTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("dobrix-").FullName;

    /// <summary>What servers show who are asked for their key.</summary>
    private readonly Dictionary<string, string> _keys = [];

    /// <summary>A device's id opens all that its player has on a server, and whoever runs another one could write it down.</summary>
    [Fact]
    public void No_server_hears_the_id_by_which_another_one_knows_the_player()
    {
        var ids = new[] { "", "--server localhost:5000", "--server dice.example.org", "--server dice.example.org:5000", "--server [fe80::1]", "--server evil.example.org" }.Select(IdFor).ToList();
        Assert.Equal(ids[0], ids[1]);
        Assert.Equal(ids.Count - 1, ids.Distinct().Count());
        Assert.Equal(ids[^1], IdFor("--server evil.example.org"));
    }

    /// <summary>His first window was at home, or he had named none: either may be the one that was there.</summary>
    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    public void Who_has_met_a_server_before_stays_the_same_player_there(string name)
    {
        string id;
        using (var profile = Profile.Open(_home, name))
        {
            id = profile.DeviceId;
            Meets(profile, "dice.example.org", "key");
        }
        Assert.Equal(id, IdFor("--server dice.example.org"));
        Assert.NotEqual(id, IdFor("--server evil.example.org"));
        using var other = Profile.Open(_home, name == "1" ? "2" : "1");
        Assert.Equal(id, IdFor("--server dice.example.org"));
    }

    /// <summary>Whoever runs a server at home may have another address each day.</summary>
    [Fact]
    public void A_server_with_another_name_or_address_finds_the_same_player()
    {
        string id;
        using (var profile = Open("--server dice.example.org"))
        {
            id = profile.DeviceId;
            Meets(profile, "dice.example.org", "key");
        }
        (_keys["192.0.2.7"], _keys["evil.example.org"]) = ("key", "another");
        Assert.Equal(id, IdFor("--server 192.0.2.7"));
        Assert.NotEqual(id, IdFor("--server evil.example.org"));

        // Whoever was there before it knows it only when he reaches it, and then he is the same, too.
        _keys.Clear();
        var early = Parse("--server 192.0.2.8");
        Assert.NotEqual(id, IdFor("--server 192.0.2.8"));
        Assert.True(Homes.IsLateToKnow(early, _home, "key"));
        Assert.False(Homes.IsLateToKnow(early, _home, "another"));
        using (var late = Homes.Open(early with { ServerKey = "key" }, _home))
            Assert.Equal(id, late.DeviceId);
        Assert.False(Homes.IsLateToKnow(early, _home, "key"));

        // He knows it from now on, and takes no other one there.
        using var again = Open("--server 192.0.2.7");
        Assert.Equal((id, "key"), (again.DeviceId, new Prefs(new Log(), again.PrefsFile).Text($"SameServer 192.0.2.7:{Options.ServerPort}")));
        Assert.NotEqual(id, IdFor("--server dice.example.org"));
    }

    [Fact]
    public void Who_comes_to_another_server_has_his_language_and_his_window_and_what_he_has_paid_for_stays_at_home()
    {
        using var profile = Open("");
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        prefs.Set(PersistentStorageKeys.User_Language, "German");
        prefs.Set(PersistentStorageKeys.Settings_Music, 0);
        prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
        prefs.Set(PersistentStorageKeys.ReceiptCollection, "gold");
        prefs.Save();
        File.WriteAllText(Path.Combine(profile.Folder, Profile.Place), "where it stands");

        // His window here may still be open.
        string place;
        using (var guest = Open("--server dice.example.org"))
        {
            var taken = new Prefs(new Log(), guest.PrefsFile);
            Assert.Equal(("German", 0), (taken.Text(PersistentStorageKeys.User_Language), taken.Int(PersistentStorageKeys.Settings_Music, 1)));
            Assert.True(new SharedTutorialModel(taken).WasLeft(TutorialKeys.PlayGame));
            Assert.False(taken.Has(PersistentStorageKeys.ReceiptCollection));
            Assert.Equal("where it stands", File.ReadAllText(place = Path.Combine(guest.Folder, Profile.Place)));
            taken.Set(PersistentStorageKeys.User_Language, "Czech");
            taken.Save();
        }

        // The next time he finds all as he has left it there.
        File.Delete(place);
        using var again = Open("--server dice.example.org");
        Assert.Equal("Czech", new Prefs(new Log(), again.PrefsFile).Text(PersistentStorageKeys.User_Language));
        Assert.False(File.Exists(place));
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    private Profile Open(string words) => Homes.Open(Parse(words), _home, (host, _) => _keys.GetValueOrDefault(host));

    private static Options Parse(string words) => Options.Parse(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    private static void Meets(Profile profile, string host, string key)
    {
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        prefs.Set($"ServerKey {host}:{Options.ServerPort}", key);
        prefs.Save();
    }

    private string IdFor(string words)
    {
        using var profile = Open(words);
        return profile.DeviceId;
    }
}
