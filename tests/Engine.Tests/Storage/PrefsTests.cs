namespace Engine.Tests;

public sealed class PrefsTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("prefs").FullName;
    private readonly List<string> _said = [];
    private readonly Log _log = new();

    public PrefsTests() => _log.Written += line => _said.Add(line.Text);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private string File => Path.Combine(_folder, "preferences.json");
    private Prefs Open() => new(_log, File);

    [Fact]
    public void Values_come_back_with_their_types_and_another_type_counts_as_absent()
    {
        var prefs = Open();
        prefs.Set("int", -7);
        prefs.Set("float", 1f);
        prefs.Set("odd", float.NaN);
        prefs.Set("text", "\"Ж\"\n");
        prefs.Set("gone", 1);
        prefs.Delete("gone");
        prefs.Save();
        prefs.Set("late", 1);

        prefs = Open();
        Assert.Equal((-7, 1f, "\"Ж\"\n"), (prefs.Int("int"), prefs.Float("float"), prefs.Text("text")));
        Assert.True(float.IsNaN(prefs.Float("odd")));
        Assert.Equal((3, 4f, "none"), (prefs.Int("float", 3), prefs.Float("int", 4), prefs.Text("int", "none")));
        Assert.False(prefs.Has("gone") || prefs.Has("late"));
        Assert.Empty(_said);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"ints\": {\"a\": 1")]
    [InlineData("{\"ints\": {\"a\": \"one\"}}")]
    [InlineData("null")]
    public void A_damaged_file_is_kept_aside_and_said_once(string damage)
    {
        System.IO.File.WriteAllText(File, damage);
        var prefs = Open();
        Assert.False(prefs.Has("a"));
        Assert.Contains("preferences.json.damaged-1", Assert.Single(_said));
        Assert.Equal(damage, System.IO.File.ReadAllText(File + ".damaged-1"));
        prefs.Set("a", 2);
        prefs.Save();
        Assert.Equal(2, Open().Int("a"));
        Assert.Single(_said);
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on_and_says_so_once()
    {
        // A folder in the way stops every writer, whatever its rights.
        Directory.CreateDirectory(File + ".new");
        var prefs = Open();
        prefs.Set("a", 1);
        prefs.Save();
        prefs.Set("a", 2);
        prefs.Save();
        Assert.Equal(2, prefs.Int("a"));
        Assert.Single(_said);
        Directory.Delete(File + ".new");
        prefs.Save();
        Assert.Equal(2, Open().Int("a"));
    }

    [Fact]
    public void The_game_saves_when_it_pauses_and_when_it_ends()
    {
        using (var game = new GameLoop(profile: Profile.Open(_folder, "me")))
        {
            game.App.Quits.Subscribe(_ => game.Prefs.Set("last", 1));
            game.Prefs.Set("first", 1);
            game.Run(() => game.App.Pause(true));
            Assert.True(new Prefs(_log, game.Profile.PrefsFile).Has("first"));
        }
        using var profile = Profile.Open(_folder, "me");
        Assert.True(new Prefs(_log, profile.PrefsFile).Has("last"));
    }
}
