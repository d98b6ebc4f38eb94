using Components.Tutorials;
using Core;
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

    private Profile Open(string words) => Homes.Open(Options.Parse(words.Split(' ', StringSplitOptions.RemoveEmptyEntries)), _home);

    private string IdFor(string words)
    {
        using var profile = Open(words);
        return profile.DeviceId;
    }
}
