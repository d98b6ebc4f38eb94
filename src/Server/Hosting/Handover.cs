namespace Server.Hosting;

/// <summary>
/// One server at a time works with the accounts. The one that the game has started by itself makes way for another that asks
/// for them, and until that one listens no window starts a server.
/// </summary>
public static class Handover
{
    /// <summary>Who has asked and was killed isn't waited for any longer.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    /// <param name="folder">Where the accounts lie.</param>
    public static void Ask(string folder) => File.WriteAllText(FileIn(folder), "");

    public static bool IsAsked(string folder) => (DateTime.UtcNow - File.GetLastWriteTimeUtc(FileIn(folder))).Duration() < _patience;

    public static void End(string folder) => File.Delete(FileIn(folder));

    private static string FileIn(string folder) => Path.Combine(folder, "wanted");
}
