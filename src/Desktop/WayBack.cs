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

    /// <returns>Where that server was the last time, or null; also for a player who is there, names a server or follows a link.</returns>
    public static ServerAddress? Of(Options options, string home)
    {
        if (options.Host != null || options.Link.Length > 0)
            return null;
        using var profile = Profile.Open(Homes.OwnPlace(home), options.Profile);
        var (notes, name) = (Homes.Notes(home), InvitedTo(profile.Name));
        // Players once kept it themselves.
        if (!notes.Has(name))
            return ServerAddress.Read(new Prefs(new Log(), profile.PrefsFile).Text(PersistentStorageKeys.InvitedTo));
        var key = notes.Text(name);
        // It may have come here since, or have gone from here with its players, of whom this is one.
        var folder = Profile.FolderOf(Homes.PlaceOf(key, home), profile.Name);
        return key.Length == 0 || key == Homes.OwnKey(home) || (folder != profile.Folder && LinkDoor.IsOpen(folder)) ? null : ServerAddress.Read(notes.Text(key));
    }

    /// <summary>An invitation has led the player to a server that has shown its key.</summary>
    public static void Remember(Options options, string home)
    {
        var notes = Homes.Notes(home);
        notes.Set(InvitedTo(NameOf(options)), options.ServerKey!);
        notes.Set(StaysHere(NameOf(options)), 0);
        notes.Save();
    }

    /// <summary>The player doesn't go back this time.</summary>
    public static void Refuse(Options options, string home)
    {
        var notes = Homes.Notes(home);
        var stays = notes.Int(StaysHere(NameOf(options))) + 1;
        notes.Set(StaysHere(NameOf(options)), stays);
        if (stays >= Patience)
            notes.Set(InvitedTo(NameOf(options)), "");
        notes.Save();
    }

    /// <summary>Who follows a link while he plays here is still the first, and has a second window.</summary>
    private static string NameOf(Options options) => options.Profile ?? "1";

    private static string InvitedTo(string name) => $"{PersistentStorageKeys.InvitedTo} {name}";

    /// <summary>How many times in a row he hasn't gone back.</summary>
    private static string StaysHere(string name) => $"StaysHere {name}";
}
