namespace Server.Tests;

/// <summary>Reads what the game still writes. On Windows that takes a reader who lets the writer go on.</summary>
internal static class OpenFile
{
    public static string Read(string path)
    {
        using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return file.ReadToEnd();
    }
}
