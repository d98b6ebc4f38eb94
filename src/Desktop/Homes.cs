using Core;
using Engine;

namespace Desktop;

/// <summary>
/// Where players lie. What one has on a server is opened by his device's id, which that server hears at each login. So every
/// server on another machine has players of its own: what it hears is worth nothing elsewhere.
/// </summary>
public static class Homes
{
    /// <param name="home">That of the players on this machine's own server; all others lie in it.</param>
    public static string Of(Options options, string home)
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

    private static string Elsewhere(string home) => Path.Combine(home, "elsewhere");
}
