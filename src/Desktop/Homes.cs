using Components.Tutorials;
using Core;
using Engine;

namespace Desktop;

/// <summary>
/// Where players lie. What one has on a server is opened by his device's id, which that server hears at each login. So every
/// server on another machine has players of its own: what it hears is worth nothing elsewhere.
/// </summary>
public static class Homes
{
    /// <summary>How a player likes the game. All else in his preferences belongs to the server on which he plays.</summary>
    private static readonly string[] _taken =
        [PersistentStorageKeys.User_Language, PersistentStorageKeys.Settings_Sound, PersistentStorageKeys.Settings_Music, PersistentStorageKeys.SkipTutorialSuggestion];

    /// <summary>The player of the server to which the options lead.</summary>
    /// <param name="home">Where those of this machine's own server lie; all others have their places in it.</param>
    /// <exception cref="ProfileException">Its text tells the player what to do.</exception>
    public static Profile Open(Options options, string home)
    {
        var profile = Profile.Open(Of(options, home), options.Profile);
        var from = Path.Combine(home, Path.GetFileName(profile.Folder));
        if (from != profile.Folder && !File.Exists(profile.PrefsFile))
            Settle(profile, from);
        return profile;
    }

    private static string Of(Options options, string home)
    {
        if (options.Host is not { } host || Way.IsHere(host))
            return home;
        var server = $"{host}:{options.Port}";
        // Whoever was there before servers had players of their own is still the same one.
        var earlier = new Prefs(new Log(), Path.Combine(Profile.FolderOf(home, options.Profile ?? "1"), Profile.Prefs));
        return KnownServer.IsKnown(earlier, server) ? home : Path.Combine(Elsewhere(home), server.Replace(':', '-'));
    }

    /// <summary>All that have players, this machine's first.</summary>
    public static IReadOnlyList<string> All(string home) =>
        Directory.Exists(Elsewhere(home)) ? [home, .. Directory.GetDirectories(Elsewhere(home)).Order(StringComparer.Ordinal)] : [home];

    /// <summary>Who comes for the first time has his language, his window and his peace, and the host doesn't greet him like a stranger.</summary>
    private static void Settle(Profile profile, string from)
    {
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        prefs.Take(new Prefs(new Log(), Path.Combine(from, Profile.Prefs)), _taken);
        if (prefs.Int(PersistentStorageKeys.SkipTutorialSuggestion) == 1)
            new SharedTutorialModel(prefs).MarkAllLeft();
        prefs.Save();
        try
        {
            File.Copy(Path.Combine(from, Profile.Place), Path.Combine(profile.Folder, Profile.Place));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The window has its usual place.
        }
    }

    private static string Elsewhere(string home) => Path.Combine(home, "elsewhere");
}
