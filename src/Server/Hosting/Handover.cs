namespace Server.Hosting;

/// <summary>
/// One server at a time works with the accounts. The one that the game has started by itself makes way for another that asks
/// for them, and until that one listens no window starts a server.
/// </summary>
/// <param name="folder">Where the accounts lie.</param>
public sealed class Handover(string folder) : IDisposable
{
    /// <summary>Locked for as long as somebody asks: should he be killed, the system opens it.</summary>
    private FileStream? _asking;

    public void Ask()
    {
        try
        {
            _asking ??= new FileStream(FileIn(folder), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another one asks already, or whoever may not write here has nobody make way for him.
        }
    }

    public void Dispose()
    {
        _asking?.Dispose();
        _asking = null;
    }

    public static bool IsAsked(string folder)
    {
        var file = FileIn(folder);
        try
        {
            if (File.Exists(file))
                new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read).Dispose();
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is IOException;
        }
    }

    private static string FileIn(string folder) => Path.Combine(folder, "wanted");
}
