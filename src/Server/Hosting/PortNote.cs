using System.Diagnostics;

namespace Server.Hosting;

/// <summary>
/// Beside the accounts stands where their server listens. Each user of a machine has accounts and a server of his own, and only
/// one of them can have the usual ports.
/// </summary>
public static class PortNote
{
    public static void Write(string folder, int port)
    {
        try
        {
            File.WriteAllText(FileIn(folder), $"{port} {Environment.ProcessId}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is found where it usually is.
        }
    }

    /// <returns>Null while no server works with these accounts.</returns>
    public static int? Read(string folder)
    {
        try
        {
            return File.ReadAllText(FileIn(folder)).Split(' ') is [var port, var process] && IsRunning(int.Parse(process)) ? int.Parse(port) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>Whether a process of this program has the number.</summary>
    internal static bool IsRunning(int process)
    {
        try
        {
            // Another program may have got the number of one that has ended.
            using var other = Process.GetProcessById(process);
            using var own = Process.GetCurrentProcess();
            return !other.HasExited && other.ProcessName == own.ProcessName;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    private static string FileIn(string folder) => Path.Combine(folder, "port");
}
