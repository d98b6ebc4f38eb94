namespace Server.Hosting;

/// <summary>A file that says something by being locked. Should its owner be killed, the system opens it.</summary>
internal static class HeldFile
{
    /// <summary>Whoever looks whether it is locked holds it for a moment himself.</summary>
    private const int MostTries = 5;

    /// <returns>Null if another one has it, or nothing can be written here.</returns>
    public static FileStream? Take(string file)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                PrivateFolder.Make(Path.GetDirectoryName(file)!);
                var held = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
                Show(held);
                return held;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (tries == MostTries)
                    return null;
                if (error is UnauthorizedAccessException)
                    Discard(file);
                Thread.Sleep(5);
            }
        }
    }

    public static bool IsTaken(string file)
    {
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

    /// <summary>Whoever may not read it can't see that it is locked, as where "sudo" makes it under a strict umask. Nothing is in it, and its folder is private.</summary>
    private static void Show(FileStream held)
    {
        if (OperatingSystem.IsWindows())
            return;
        try
        {
            File.SetUnixFileMode(held.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some disks know no such modes.
        }
    }

    /// <summary>One that another user has made, as by "sudo", could never be taken again. Its folder is ours.</summary>
    private static void Discard(string file)
    {
        try
        {
            // One program at a time, or the second would discard what the first has made and holds by now.
            using var alone = new FileStream($"{file}.old", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            if (IsForeign(file))
                File.Delete(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another one does it, or nobody can.
        }
    }

    private static bool IsForeign(string file)
    {
        try
        {
            new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.None).Dispose();
            return false;
        }
        catch (UnauthorizedAccessException)
        {
            return !IsTaken(file);
        }
    }
}
