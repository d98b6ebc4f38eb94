namespace Server.Hosting;

/// <summary>
/// Each user of a machine has accounts and a server of his own, and only one of them can have the usual ports. So beside the
/// accounts lies a file that their server holds, and it is as long as the number of the port: nobody else can read what is
/// in a held file, but everybody sees its length.
/// </summary>
/// <param name="folder">Where the accounts lie.</param>
public sealed class PortNote(string folder) : IDisposable
{
    private FileStream? _file;

    /// <summary>A server is about to work with the accounts.</summary>
    /// <returns>False if another one does, or nothing can be written here.</returns>
    public bool Take()
    {
        Write(0);
        return _file != null;
    }

    /// <param name="port">Where it listens, or 0 if it doesn't yet, or no longer.</param>
    public void Write(int port)
    {
        _file ??= HeldFile.Take(FileIn(folder));
        try
        {
            _file?.SetLength(port);
        }
        catch (IOException)
        {
            // On a full disk there is no note, as with servers from before it: windows look where those always were.
            Dispose();
        }
    }

    /// <returns>Null while no server works with these accounts, and 0 while it doesn't listen.</returns>
    public static int? Read(string folder)
    {
        var file = FileIn(folder);
        return HeldFile.IsTaken(file) ? (int)new FileInfo(file).Length : null;
    }

    public void Dispose()
    {
        _file?.Dispose();
        _file = null;
    }

    private static string FileIn(string folder) => Path.Combine(folder, "port");
}
