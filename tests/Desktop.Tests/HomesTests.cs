using System.Security.Cryptography;
using Components.Tutorials;
using Core;
using Engine;
using Protocol.Wire;

namespace Desktop.Tests;

public sealed class HomesTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("dobrix-").FullName;

    /// <summary>What servers show who are asked for their key.</summary>
    private readonly Dictionary<string, string> _keys = new()
    {
        ["dice.example.org"] = "dice", ["[fe80::1]"] = "six", ["evil.example.org"] = "evil",
    };

    /// <summary>A device's id opens all that its player has on a server, and whoever runs another one could write it down.</summary>
    [Fact]
    public void No_server_hears_the_id_by_which_another_one_knows_the_player()
    {
        var ids = new[] { "", "--server localhost:5000", "--server dice.example.org", "--server [fe80::1]", "--server evil.example.org", "--server silent.example.org" }.Select(words => IdFor(words)).ToList();
        Assert.Equal(ids[0], ids[1]);
        Assert.Equal(ids.Count - 1, ids.Distinct().Count());
        Assert.Equal(ids[4], IdFor("--server evil.example.org"));
    }

    /// <summary>Whoever runs a server at home may have another address each day, and somebody else the old one.</summary>
    [Fact]
    public void A_server_finds_the_same_player_under_all_its_names_and_addresses()
    {
        var id = IdFor("--server dice.example.org");
        (_keys["192.0.2.7"], _keys["192.0.2.8"]) = ("dice", "another");
        Assert.Equal(id, IdFor("--server 192.0.2.7"));
        Assert.NotEqual(id, IdFor("--server 192.0.2.8"));

        // Those he knows aren't asked again: what they show is seen when he gets there.
        _keys.Clear();
        Assert.Equal(id, IdFor("--server 192.0.2.7"));
        // He has said that another server stands there now.
        Assert.NotEqual(id, IdFor("--server 192.0.2.7", key: "another"));
        Assert.NotEqual(id, IdFor("--server 192.0.2.7"));
        Assert.Equal(id, IdFor("--server dice.example.org"));
        // It was silent when his window opened.
        Assert.NotEqual(id, IdFor("--server 192.0.2.9"));
        Assert.Equal(id, IdFor("--server 192.0.2.9", key: "dice"));
    }

    [Fact]
    public void Who_plays_where_a_server_runs_is_the_same_player_by_the_name_that_others_have_for_it()
    {
        ServesHere("here.example.org");
        Assert.Equal(IdFor(""), IdFor("--server here.example.org"));
        Assert.NotEqual(IdFor(""), IdFor("--server dice.example.org"));

        // What stands above the key names a folder, so it may be nothing else.
        var file = Path.Combine(Homes.ServerIn(_home), ServerProof.KeyFile);
        File.WriteAllText(file, $"{new string('/', 64)}\n{File.ReadAllText(file)}");
        Assert.Equal(_keys["here.example.org"], Homes.OwnKey(_home));
    }

    /// <summary>It has a machine of its own now, or another one of the friends has it.</summary>
    [Fact]
    public void When_a_server_moves_its_host_and_its_guests_are_the_same_players_there()
    {
        var host = IdFor("");
        using (var profile = Open(""))
        {
            var prefs = new Prefs(new Log(), profile.PrefsFile);
            prefs.Set(PersistentStorageKeys.ReceiptCollection, "gold");
            prefs.Save();
        }
        ServesHere("first.example.org");
        Homes.Settle(_home);
        Directory.Move(Homes.ServerIn(_home), $"{_home}/first");
        File.WriteAllText(Path.Combine(_home, "elsewhere", "servers.json"), "damaged");
        // A disk may be full, and no longer so at the next start.
        var full = Path.Combine(_home, "elsewhere", $"{_keys["first.example.org"]}.parted");
        File.WriteAllText(full, "");
        Assert.Equal(host, IdFor("--server first.example.org"));
        File.Delete(full);
        Assert.Empty(Directory.GetDirectories(_home, "parting-*"));
        // The host may have a window open here, where the game has begun another one, and open two there at once.
        using (Open(""))
        {
            var windows = new Profile[2];
            Parallel.For(0, 2, number => windows[number] = Open("--server first.example.org"));
            Assert.Equal(2, windows.Select(window => window.DeviceId).Append(host).Distinct().Count());
            Array.ForEach(windows, window => window.Dispose());
        }
        Assert.Equal([host, host], [IdFor("--server first.example.org"), IdFor("")]);
        // What he has paid for there, and not got yet, is there, too.
        using (var profile = Open("--server first.example.org"))
            Assert.Equal("gold", new Prefs(new Log(), profile.PrefsFile).Text(PersistentStorageKeys.ReceiptCollection));
        // It may stand where another one was, and he isn't asked whether it's the right one.
        Assert.True(Homes.IsMet(_keys["first.example.org"], _home));

        // The one that the game has begun here goes, too.
        ServesHere("next.example.org");
        Homes.Settle(_home);
        Directory.Move(Homes.ServerIn(_home), $"{_home}/next");
        Assert.Equal([host, host, host], [IdFor("--server next.example.org"), IdFor("--server first.example.org"), IdFor("")]);

        // Another one comes here, on which he was a guest; and then the first one comes back.
        ServesHere("second.example.org");
        Directory.Move(Homes.ServerIn(_home), $"{_home}/second");
        var guest = IdFor("--server second.example.org");
        Assert.NotEqual(host, guest);
        Directory.Move($"{_home}/second", Homes.ServerIn(_home));
        Assert.Equal([guest, guest], [IdFor(""), IdFor("--server second.example.org")]);
        Directory.Delete(Homes.ServerIn(_home), recursive: true);
        Directory.Move($"{_home}/first", Homes.ServerIn(_home));
        Assert.Equal(host, IdFor(""));
    }

    /// <summary>His accounts are there, so nothing that happens to the files beside them may make him a new player.</summary>
    [Fact]
    public void Who_plays_at_home_is_the_same_player_whatever_becomes_of_the_server_s_key_and_what_lies_elsewhere()
    {
        var id = IdFor("");
        ServesHere("here.example.org");
        // Nothing can be kept there.
        File.WriteAllText(Path.Combine(_home, "elsewhere"), "");
        Assert.Equal([id, id], [IdFor(""), IdFor("--server here.example.org")]);
        File.Delete(Path.Combine(_home, "elsewhere"));
        Assert.Equal([id, id], [IdFor(""), IdFor("--server here.example.org")]);

        // A backup from before the first key is back, and has got another one.
        Directory.Delete(Homes.ServerIn(_home), recursive: true);
        Assert.Equal(id, IdFor(""));
        ServesHere("here.example.org");
        Assert.Equal([id, id], [IdFor(""), IdFor("--server here.example.org")]);
    }

    /// <summary>Before each server had players of its own. His first window was at home, or he had named none: either may be the one that was there.</summary>
    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    public void Who_has_met_a_server_before_stays_the_same_player_there(string name)
    {
        string id, key = new('d', 64);
        using (var profile = Profile.Open(_home, name))
        {
            id = profile.DeviceId;
            var prefs = new Prefs(new Log(), profile.PrefsFile);
            prefs.Set($"ServerKey dice.example.org:{Options.ServerPort}", key);
            prefs.Save();
        }
        _keys.Remove("dice.example.org");
        _keys["192.0.2.7"] = key;
        Assert.Equal(id, IdFor("--server dice.example.org"));
        Assert.Equal(id, IdFor("--server 192.0.2.7"));
        Assert.NotEqual(id, IdFor("--server evil.example.org"));
        using (Profile.Open(_home, name == "1" ? "2" : "1"))
            Assert.Equal(id, IdFor("--server dice.example.org"));

        // He has a second window there, too, before the server comes here.
        using (Profile.Open(_home, name))
            Assert.NotEqual(id, IdFor("--server dice.example.org"));
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Homes.ServerIn(_home)).FullName, ServerProof.KeyFile), key);
        Assert.Equal(id, IdFor(""));
    }

    [Fact]
    public void The_game_is_everywhere_as_he_had_it_last_and_what_he_has_paid_for_stays_where_he_paid()
    {
        using (var profile = Open(""))
        {
            Set(profile, "German", music: 0);
            var prefs = new Prefs(new Log(), profile.PrefsFile);
            prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
            prefs.Set(PersistentStorageKeys.ReceiptCollection, "gold");
            prefs.Save();
            File.WriteAllText(Path.Combine(profile.Folder, Profile.Place), "where it stands");
        }

        using (var guest = Open("--server dice.example.org"))
        {
            var taken = new Prefs(new Log(), guest.PrefsFile);
            Assert.Equal(("German", 0), (taken.Text(PersistentStorageKeys.User_Language), taken.Int(PersistentStorageKeys.Settings_Music, 1)));
            Assert.True(new SharedTutorialModel(taken).WasLeft(TutorialKeys.PlayGame));
            Assert.False(taken.Has(PersistentStorageKeys.ReceiptCollection));
            Assert.Equal("where it stands", File.ReadAllText(Path.Combine(guest.Folder, Profile.Place)));
            // Some disks know no finer time.
            Thread.Sleep(20);
            Set(guest, "Czech", music: 1);
        }

        // A second window is another player, but the same person.
        using var again = Open("");
        using (var second = Open(""))
            Assert.Equal("Czech", new Prefs(new Log(), second.PrefsFile).Text(PersistentStorageKeys.User_Language));
        var own = new Prefs(new Log(), again.PrefsFile);
        Assert.Equal(("Czech", 1, "gold"), (own.Text(PersistentStorageKeys.User_Language), own.Int(PersistentStorageKeys.Settings_Music), own.Text(PersistentStorageKeys.ReceiptCollection)));
        // The host still has something to tell him here.
        Assert.False(new SharedTutorialModel(own).WasLeft(TutorialKeys.PlayGame));
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    private void ServesHere(string name)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Homes.ServerIn(_home)).FullName, ServerProof.KeyFile), key.ExportPkcs8PrivateKeyPem());
        _keys[name] = ServerProof.Digest(key.ExportSubjectPublicKeyInfo());
    }

    private static void Set(Profile profile, string language, int music)
    {
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        prefs.Set(PersistentStorageKeys.User_Language, language);
        prefs.Set(PersistentStorageKeys.Settings_Music, music);
        prefs.Save();
    }

    private Profile Open(string words, string? key = null)
    {
        var options = Options.Parse(words.Split(' ', StringSplitOptions.RemoveEmptyEntries)) with { ServerKey = key };
        return Homes.Open(Homes.Recognize(options, _home, (host, _) => _keys.GetValueOrDefault(host)), _home);
    }

    private string IdFor(string words, string? key = null)
    {
        using var profile = Open(words, key);
        return profile.DeviceId;
    }
}
