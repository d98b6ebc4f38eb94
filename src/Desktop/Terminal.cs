using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where somebody reads what the program says without a window.</summary>
internal static partial class Terminal
{
    private const int OfWhoStartedIt = -1;

    /// <summary>To be called before the first word. Windows gives a program with windows no terminal, also if it is started from one.</summary>
    public static void Join()
    {
        // What goes to a file or another program has its way already.
        if (OperatingSystem.IsWindows() && Console.OpenStandardOutput() == Stream.Null)
            _ = AttachConsole(OfWhoStartedIt);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
