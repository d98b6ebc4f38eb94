using Core;
using Engine;

namespace Desktop;

/// <summary>
/// The way back to a server to which an invitation has led. Whoever begins without a link is asked whether he takes it, since
/// what he has won there lies there. Who stays here time and again isn't asked any more, until a link leads him there anew.
/// </summary>
public static class WayBack
{
    private const int Patience = 3;

    /// <returns>The last one, or null; also for a player who names a server or follows a link: he knows where he wants to go.</returns>
    public static ServerAddress? Of(Options options, string home)
    {
        if (options.Host != null || options.Link.Length > 0)
            return null;
        using var profile = Profile.Open(home, options.Profile);
        return Homes.All(home)
            .Select(place => Path.Combine(place, Path.GetFileName(profile.Folder), Profile.Prefs))
            .OrderByDescending(File.GetLastWriteTimeUtc)
            .Select(file => ServerAddress.Read(new Prefs(new Log(), file).Text(PersistentStorageKeys.InvitedTo)))
            .FirstOrDefault(server => server != null);
    }

    /// <summary>The player has said whether he goes there. It is kept with what he has there: his window here may be open.</summary>
    public static void Remember(ServerAddress server, bool isGoing, Options options, string home)
    {
        using var profile = Homes.Open(options with { Host = server.Host, Port = server.Port }, home);
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        var stays = isGoing ? 0 : prefs.Int(PersistentStorageKeys.StaysHere) + 1;
        prefs.Set(PersistentStorageKeys.StaysHere, stays);
        prefs.Set(PersistentStorageKeys.InvitedTo, stays < Patience ? $"{server}" : "");
        prefs.Save();
    }
}
