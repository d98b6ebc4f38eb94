namespace Engine;

/// <summary>Files that are either the old one or the new one, never half of it.</summary>
public static class SafeFile
{
    /// <summary>Writes beside the file first, then puts the new one in its place.</summary>
    /// <param name="secret">Readable by this user only, where the system knows such a thing.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool secret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (secret && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(unfinished, options))
            file.Write(bytes);
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>Moves a file that can't be used out of the way and keeps it, for whoever wants to look.</summary>
    /// <returns>Its new path.</returns>
    public static string PutAside(string path)
    {
        for (var number = 1; ; number++)
        {
            var aside = $"{path}.damaged-{number}";
            if (File.Exists(aside) && number < 9)
                continue;
            File.Move(path, aside, overwrite: true);
            return aside;
        }
    }
}
