using Components.Tutorials;
using Core;
using Engine;
using Protocol.Wire;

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

    /// <summary>Nothing is on the screen until a server has shown its key, so one that is slow or gone isn't waited for any longer.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    /// <summary>The player of the server to which the options lead.</summary>
    /// <param name="home">Where those of this machine's own server lie; all others have their places in it.</param>
    /// <param name="keyOf">Asks a server for its key, null if there is no answer. Tests have their own.</param>
    /// <exception cref="ProfileException">Its text tells the player what to do.</exception>
    public static Profile Open(Options options, string home, Func<string, int, string?>? keyOf = null)
    {
        if (options.Host is not { } host || Way.IsHere(host))
            return Profile.Open(home, options.Profile);

        var players = Players(home, options.Profile);
        var known = players.Where(one => KnownServer.IsKnown(one.Prefs, options.Address)).ToList();
        // A server may have several names, and at home many get a new address each day.
        var key = options.ServerKey ?? (known.Count == 0 && players.Exists(one => KnownServer.HasMet(one.Prefs)) ? (keyOf ?? KeyOf)(host, options.Port) : null);
        if (key != null)
            known = players.Where(one => KnownServer.HasMet(one.Prefs, key)).ToList();

        var profile = Earlier([.. known.Where(one => one.Place == home).Select(one => one.Name)], options, home)
            ?? Profile.Open(known.Find(one => one.Place != home).Place ?? Path.Combine(Elsewhere(home), options.Address.Replace(':', '-')), options.Profile);
        var from = Path.Combine(home, Path.GetFileName(profile.Folder));
        if (from != profile.Folder && !File.Exists(profile.PrefsFile))
            Settle(profile, from);
        if (known.Count > 0 && (key ?? known.Select(one => KnownServer.MetAt(one.Prefs, options.Address)).FirstOrDefault(met => met != null)) is { } shown)
            KnownServer.Meet(new Prefs(new Log(), profile.PrefsFile), options.Address, shown);
        return profile;
    }

    /// <summary>Whether the server has shown a key by which it is known here from another address, after it gave no answer when its player was looked for.</summary>
    public static bool IsLateToKnow(Options options, string home, string key)
    {
        var players = Players(home, options.Profile);
        return options.ServerKey == null && players.Exists(one => KnownServer.HasMet(one.Prefs, key))
            && !players.Exists(one => KnownServer.IsKnown(one.Prefs, options.Address));
    }

    /// <summary>Whoever was there before servers had players of their own is still the same one, and nobody else here goes in his place.</summary>
    private static Profile? Earlier(IReadOnlyList<string> names, Options options, string home) =>
        options.Profile != null && names.Count > 0
            ? Profile.Open(home, options.Profile)
            : names.Select(name => Profile.TryOpen(home, name)).FirstOrDefault(free => free != null);

    /// <param name="name">Null for all who have none, but a number.</param>
    private static List<(string Place, string Name, Prefs Prefs)> Players(string home, string? name) =>
    [
        .. from place in All(home)
        from one in name != null ? [name] : Enumerable.Range(1, Profile.Most).Select(number => $"{number}")
        let file = Path.Combine(Profile.FolderOf(place, one), Profile.Prefs)
        where File.Exists(file)
        select (place, one, new Prefs(new Log(), file)),
    ];

    private static string? KeyOf(string host, int port)
    {
        using var end = new CancellationTokenSource(_patience);
        return Task.Run(() => ServerProof.KeyOf(host, port, end.Token)).GetAwaiter().GetResult();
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
