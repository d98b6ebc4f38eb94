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
        var (notes, place) = (Homes.Notes(home), InvitedTo(profile.Name));
        // Players once kept it themselves.
        return ServerAddress.Read(notes.Has(place) ? notes.Text(place) : new Prefs(new Log(), profile.PrefsFile).Text(PersistentStorageKeys.InvitedTo));
    }

    /// <summary>The player has said whether he goes there.</summary>
    public static void Remember(ServerAddress server, bool isGoing, Options options, string home)
    {
        // Who follows a link while he plays here is still the first, and has a second window.
        var name = options.Profile ?? "1";
        var notes = Homes.Notes(home);
        var stays = isGoing ? 0 : notes.Int(StaysHere(name)) + 1;
        notes.Set(StaysHere(name), stays);
        notes.Set(InvitedTo(name), stays < Patience ? $"{server}" : "");
        notes.Save();
    }

    private static string InvitedTo(string name) => $"{PersistentStorageKeys.InvitedTo} {name}";

    /// <summary>How many times in a row he hasn't gone back.</summary>
    private static string StaysHere(string name) => $"StaysHere {name}";
}
