using Components.Tutorials;
using Core;
using Engine;
using Protocol.Wire;

namespace Desktop;

/// <summary>
/// Where players lie. What one has on a server is opened by things in his folder: his device's id, sign-ins, receipts. So each
/// server has players of its own: this machine's at home, each other in a folder that is named after its key. It is the same one
/// under all its addresses, also when it moves, and what it hears is worth nothing elsewhere. Only what has moved away from here
/// and what runs here next know the same players.
/// </summary>
public static class Homes
{
    /// <summary>Under this and its address, players once kept the key of a server.</summary>
    private const string Met = "ServerKey ";

    /// <summary>How a player likes the game. All else in his preferences belongs to the server on which he plays.</summary>
    private static readonly string[] _likings = [PersistentStorageKeys.User_Language, PersistentStorageKeys.Settings_Sound, PersistentStorageKeys.Settings_Music];

    /// <summary>Nothing is on the screen until a server has shown its key, so one that is slow or gone isn't waited for any longer.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(1);

    /// <summary>Finds out which server stands where the options lead.</summary>
    /// <param name="home">Where the players of this machine's own server lie; all others have their places in it.</param>
    /// <param name="keyOf">Asks a server for its key, null if there is no answer. Tests have their own.</param>
    /// <returns>The options with its key, if it is known or answers.</returns>
    public static Options Recognize(Options options, string home, Func<string, int, string?>? keyOf = null)
    {
        if (options.IsHere)
            return options with { ServerKey = OwnKey(home) };
        var notes = Notes(home);
        var key = options.ServerKey
            ?? Earlier(options, home).Select(player => player.Prefs.Text(Met + options.Address)).Prepend(notes.Text(options.Address)).FirstOrDefault(known => known.Length > 0)
            ?? (keyOf ?? KeyOf)(options.Host!, options.Port);
        if (key == null)
            return options;
        notes.Set(options.Address, key);
        notes.Save();
        return options with { ServerKey = key };
    }

    /// <summary>The server that was recognized is there: from now on it is known where it was the last time.</summary>
    public static void Meet(Options options, string home)
    {
        var notes = Notes(home);
        notes.Set(options.ServerKey!, options.Address);
        notes.Save();
    }

    /// <summary>Whether a player from here has been on the server with this key, or plays on it at home.</summary>
    public static bool IsMet(string serverKey, string home) => Notes(home).Has(serverKey) || PlaceOf(serverKey, home) != Named(serverKey, home);

    /// <summary>The player of the server that was recognized.</summary>
    /// <exception cref="ProfileException">Its text tells the player what to do.</exception>
    public static Profile Open(Options options, string home)
    {
        Settle(home);
        // While a server is silent somebody waits for it of whom nobody will hear.
        var place = options.IsHere ? OwnPlace(home) : PlaceOf(options.ServerKey ?? "nowhere", home);
        if (place == home && !IsOwn(options, home))
            place = Part(options.ServerKey!, home);
        var profile = (place == home ? null : OpenEarlier(options, home)) ?? Profile.Open(place, options.Profile);
        Follow(profile, home);
        return profile;
    }

    /// <summary>Whether it is this machine's own server, perhaps by the name that others have for it.</summary>
    public static bool IsOwn(Options options, string home) => options.IsHere || (options.ServerKey != null && options.ServerKey == OwnKey(home));

    /// <summary>Where the players of a server lie. Those of this machine's own one are at home until it has gone to another and is visited there, unless they were guests before it came here.</summary>
    public static string PlaceOf(string serverKey, string home)
    {
        var place = Named(serverKey, home);
        if (Directory.Exists(Parted(serverKey, home)))
            return Parted(serverKey, home);
        return File.Exists(place) || (serverKey == OwnKey(home) && !Directory.Exists(place)) ? home : place;
    }

    /// <summary>The same for this machine's own server.</summary>
    public static string OwnPlace(string home) => OwnKey(home) is { } key ? PlaceOf(key, home) : home;

    /// <summary>Keeps for the day on which this machine's own server moves that its players are at home: a file has its name where others have a folder.</summary>
    public static void Settle(string home)
    {
        if (OwnKey(home) is not { } key || Path.Exists(Named(key, home)))
            return;
        try
        {
            Directory.CreateDirectory(Elsewhere(home));
            File.Create(Named(key, home)).Dispose();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start tries it again.
        }
    }

    /// <summary>Where this machine's own server keeps its accounts.</summary>
    public static string ServerIn(string home) => Path.Combine(home, "server");

    /// <summary>Null until this machine's own server has a key.</summary>
    public static string? OwnKey(string home) => ServerProof.KeyIn(Path.Combine(ServerIn(home), ServerProof.KeyFile));

    /// <summary>All that have players, this machine's first.</summary>
    public static IReadOnlyList<string> All(string home) =>
        Directory.Exists(Elsewhere(home)) ? [home, .. Directory.GetDirectories(Elsewhere(home)).Order(StringComparer.Ordinal)] : [home];

    /// <summary>What the players here know of servers on other machines: the key at each address, and where an invitation has led them.</summary>
    public static Prefs Notes(string home) => new(new Log(), Path.Combine(Elsewhere(home), "servers.json"));

    /// <summary>
    /// A server has gone from here, and its players are visited there for the first time. From now on they lie apart from those of
    /// the next one here: whoever has a window open with that is the same one there, too.
    /// </summary>
    private static string Part(string serverKey, string home)
    {
        // Another window may do the same, and either may be killed: there is all of it or nothing.
        var made = Path.Combine(home, $"parting-{Path.GetRandomFileName()}");
        try
        {
            Directory.CreateDirectory(made);
            foreach (var player in Directory.GetDirectories(home, "player-*"))
            {
                var folder = Directory.CreateDirectory(Path.Combine(made, Path.GetFileName(player))).FullName;
                foreach (var file in new[] { Profile.Device, Profile.Prefs, Profile.Place }.Where(file => File.Exists(Path.Combine(player, file))))
                    File.Copy(Path.Combine(player, file), Path.Combine(folder, file));
            }
            Directory.Move(made, Parted(serverKey, home));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Unless another window was quicker, they are at home as before, and the next visit tries it again.
            Discard(made);
        }
        return PlaceOf(serverKey, home);
    }

    private static void Discard(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It does no harm.
        }
    }

    /// <summary>Whoever was on a server before each had players of its own is still the same one there, and nobody else from here goes in his place.</summary>
    private static Profile? OpenEarlier(Options options, string home) => Earlier(options, home)
        .Where(player => player.Prefs.Keys.Any(key => key.StartsWith(Met, StringComparison.Ordinal) && player.Prefs.Text(key) == options.ServerKey))
        .Select(player => options.Profile != null ? Profile.Open(home, player.Name) : Profile.TryOpen(home, player.Name))
        .FirstOrDefault(free => free != null);

    private static IEnumerable<(string Name, Prefs Prefs)> Earlier(Options options, string home) =>
        from name in options.Profile != null ? [options.Profile] : Enumerable.Range(1, Profile.Most).Select(number => $"{number}")
        let folder = Profile.FolderOf(home, name)
        where HasPrefs(folder)
        select (name, new Prefs(new Log(), PrefsIn(folder)));

    /// <summary>The game is everywhere as its player had it where he played last, and the host doesn't greet him like a stranger. A new player has it like the first.</summary>
    private static void Follow(Profile profile, string home)
    {
        var own = All(home).Select(place => Path.Combine(place, Path.GetFileName(profile.Folder))).Where(HasPrefs).MaxBy(folder => File.GetLastWriteTimeUtc(PrefsIn(folder)));
        var last = own ?? Profile.FolderOf(home, "1");
        if (last == profile.Folder || profile.PrefsFile is not { } file)
            return;
        var isNew = !HasPrefs(profile.Folder);
        var (prefs, before) = (new Prefs(new Log(), file), new Prefs(new Log(), PrefsIn(last)));
        prefs.Take(before, _likings);
        if (isNew && own != null && before.Int(PersistentStorageKeys.SkipTutorialSuggestion) == 1)
        {
            prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
            new SharedTutorialModel(prefs).MarkAllLeft();
        }
        prefs.Save();
        if (own == null)
            return;
        try
        {
            File.Copy(Path.Combine(own, Profile.Place), Path.Combine(profile.Folder, Profile.Place), overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The window has its usual place.
        }
    }

    private static string PrefsIn(string folder) => Path.Combine(folder, Profile.Prefs);

    private static bool HasPrefs(string folder) => File.Exists(PrefsIn(folder));

    private static string? KeyOf(string host, int port)
    {
        using var end = new CancellationTokenSource(_patience);
        return Task.Run(() => ServerProof.KeyOf(host, port, end.Token)).GetAwaiter().GetResult();
    }

    private static string Named(string serverKey, string home) => Path.Combine(Elsewhere(home), serverKey);

    private static string Parted(string serverKey, string home) => $"{Named(serverKey, home)}.parted";

    private static string Elsewhere(string home) => Path.Combine(home, "elsewhere");
}
