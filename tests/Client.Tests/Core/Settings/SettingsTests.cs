/*
 * Tests the player's settings on a bare game loop, without the client's scenes: the language, the
 * sound and music switches, and how they are kept in the preferences. Two further tests go through
 * all sounds and all text getters to find files or terms that are missing.
 */
namespace Client.Tests.Core.Settings;

public sealed class SettingsTests : IDisposable
{
    private readonly GameLoop _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A system language without a match, here pt, gives English. A stored choice goes before the
    /// system's language even when it is unknown: Klingon gives English, not the Russian of the
    /// system.
    /// </summary>
    [Theory]
    [InlineData("pt", "", Language.English)]
    [InlineData("ru", "", Language.Russian)]
    [InlineData("ru", "German", Language.German)]
    [InlineData("ru", "Klingon", Language.English)]
    public void The_language_is_the_players_choice_or_else_the_systems(string system, string chosen, Language expected)
    {
        _game.App.Language = system;
        _game.Prefs.Set(PersistentStorageKeys.User_Language, chosen);

        _game.Run(LanguageSetter.Initialize);

        Assert.Equal(expected, _game.Terms.Language.Value);
        // Initializing must not write its result back. An empty choice stays empty, so the
        // system's language still counts at the next start.
        Assert.Equal(chosen, _game.Prefs.Text(PersistentStorageKeys.User_Language));
    }

    [Fact]
    public void A_new_language_holds_at_once_and_at_the_next_start()
    {
        _game.Run(() => LanguageSetter.SetLanguageString(Language.Czech));

        Assert.Equal(Language.Czech, _game.Terms.Language.Value);
        // The setter is a new object here, so the name can only come from what was stored.
        Assert.Equal("Czech", LanguageSetter.GetCurrentUserLanguage());
    }

    /// <summary>Who follows a link to another server gets a second window, which has them from there.</summary>
    [Fact]
    public void Language_and_sounds_are_on_the_disk_while_the_window_is_open()
    {
        var file = Path.GetTempFileName();
        // GetTempFileName creates the file. It is deleted so that the preferences start with a
        // path at which nothing exists yet.
        File.Delete(file);
        var prefs = new Prefs(new Log(), file);
        new LanguageSetter(prefs, _game.App, _game.Terms).SetLanguageString(Language.Czech);
        // A second Prefs on the same path sees only what has reached the disk, while the first is
        // still in use and has not been told to save.
        Assert.Equal("Czech", new Prefs(new Log(), file).Text(PersistentStorageKeys.User_Language));
        _ = new ApplicationSettings(prefs, _game.App) { MusicOn = false };
        // The fallback is 1, so reading 0 proves that the switch was written.
        Assert.Equal(0, new Prefs(new Log(), file).Int(PersistentStorageKeys.Settings_Music, 1));
        File.Delete(file);
    }

    [Fact]
    public void Sounds_and_music_have_switches_of_their_own()
    {
        var played = new List<string>();
        _game.Audio.Played.Subscribe(played.Add);
        _game.Run(() =>
        {
            var settings = new ApplicationSettings(_game.Prefs, _game.App) { SoundsOn = false };
            var player = new SoundPlayer(_game.Audio, settings);
            var lobby = _game.Audio[nameof(Sounds.MusicLobby)];

            // With sounds off and music on, the lobby music is played and the click is dropped.
            player.Play(Sounds.MusicLobby);
            player.Play(Sounds.ButtonClick, overlap: true);
            Assert.Equal([nameof(Sounds.MusicLobby)], played);

            // Turning music off mutes the track but leaves it playing, so turning it on again
            // makes it heard without a new Play.
            settings.MusicOn = false;
            Assert.Equal((true, true), (lobby.IsPlaying, lobby.Muted));
            Assert.True(new ApplicationSettings(_game.Prefs, _game.App) is { SoundsOn: false, MusicOn: false });

            settings.SoundsOn = true;
            // The second Win is swallowed because the first is still playing, and the third gets
            // through by asking for overlap. With the lobby music that makes 3.
            player.Play(Sounds.Win);
            player.Play(Sounds.Win);
            player.Play(Sounds.Win, overlap: true);
            Assert.Equal(3, played.Count);

            settings.MusicOn = true;
            Assert.Equal((true, false), (lobby.IsPlaying, lobby.Muted));
            player.Stop(Sounds.MusicLobby);
            Assert.False(lobby.IsPlaying);
        });
    }

    [Fact]
    public void Every_sound_has_its_file()
    {
        var missing = Enum.GetValues<Sounds>().Where(sound => sound != Sounds.Empty && _game.Audio[sound.ToString()].Length <= 0);
        Assert.Empty(missing);
    }

    [Fact]
    public void Every_text_that_code_asks_for_is_there()
    {
        var unknown = new List<string>();
        // Whatever is logged while the getters run counts as an unknown text, so reading each
        // property once is enough to find the missing ones.
        _game.Log.Written += line => unknown.Add(line.Text);
        _game.Run(() =>
        {
            foreach (var group in typeof(ScriptLocalization).GetNestedTypes().Append(typeof(ScriptLocalization)))
                foreach (var getter in group.GetProperties())
                    getter.GetValue(null);
        });
        Assert.Empty(unknown);
    }

    /// <summary>
    /// Builds a new setter at each use, so nothing carries over between calls except what is in the
    /// game's preferences and terms.
    /// </summary>
    private LanguageSetter LanguageSetter => new(_game.Prefs, _game.App, _game.Terms);
}
