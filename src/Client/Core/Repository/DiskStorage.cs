namespace Core;

/// <summary>Whole files in the player's folder, by paths relative to it.</summary>
public static class DiskStorage
{
    public static string AbsolutePath => GameLoop.Current.Profile.Folder;

    public static bool Exists(string relativePath) => File.Exists(Full(relativePath));

    public static void Remove(string relativePath)
    {
        if (Exists(relativePath))
            File.Delete(Full(relativePath));
    }

    /// <summary>Makes the folders it needs. An error is reported and goes no further.</summary>
    public static void Write(string relativePath, byte[] data)
    {
        try
        {
            SafeFile.Write(Full(relativePath), data);
        }
        catch (Exception error)
        {
            Debug.LogExceptionForReport(error);
        }
    }

    /// <summary>Null where there is no such file, or where it can't be read; then the error is reported.</summary>
    public static byte[]? Read(string relativePath)
    {
        try
        {
            return Exists(relativePath) ? File.ReadAllBytes(Full(relativePath)) : null;
        }
        catch (Exception error)
        {
            Debug.LogExceptionForReport(error);
            return null;
        }
    }

    public static void WriteText(string relativePath, string data) => File.WriteAllText(Full(relativePath), data);

    /// <summary>Empty where there is no such file.</summary>
    public static string ReadText(string relativePath) => Exists(relativePath) ? File.ReadAllText(Full(relativePath)) : "";

    private static string Full(string relativePath) => Path.Join(AbsolutePath, relativePath);
}
