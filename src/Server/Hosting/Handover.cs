namespace Server.Hosting;

/// <summary>
/// One server at a time works with the accounts. The one that the game has started by itself makes way for another that asks
/// for them, and until that one listens no window starts a server.
/// </summary>
/// <param name="folder">Where the accounts lie.</param>
public sealed class Handover(string folder) : IDisposable
{
    private FileStream? _asking;

    /// <summary>Where another one asks already, or nothing can be written, nobody makes way for this one.</summary>
    public void Ask() => _asking ??= HeldFile.Take(FileIn(folder));

    public void Dispose()
    {
        _asking?.Dispose();
        _asking = null;
    }

    public static bool IsAsked(string folder) => HeldFile.IsTaken(FileIn(folder));

    private static string FileIn(string folder) => Path.Combine(folder, "wanted");
}
