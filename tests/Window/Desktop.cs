using System.Diagnostics;
using System.Numerics;

namespace Window;

/// <summary>The desktop as a player's hand and eye meet it.</summary>
internal static class Desktop
{
    public static void Click(string window, Vector2 pixel)
    {
        Run("xdotool", "mousemove", "--window", window, $"{pixel.X:0}", $"{pixel.Y:0}");
        Run("xdotool", "click", "1");
    }

    /// <summary>The ids of all windows with this title.</summary>
    public static string[] Windows(string title) => Ask("xdotool", "search", "--onlyvisible", "--name", $"^{title}$").Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static int ProcessOf(string window) => int.Parse(Ask("xdotool", "getwindowpid", window));

    /// <summary>Takes a picture of the whole screen.</summary>
    /// <returns>How many colours are in it.</returns>
    public static int Picture(string file)
    {
        Run("import", "-window", "root", file);
        return int.Parse(Ask("identify", "-format", "%k", file));
    }

    public static void Run(string program, params string[] arguments) => Ask(program, arguments);

    private static string Ask(string program, params string[] arguments)
    {
        // A window may close while it is looked at; the complaint about it means nothing.
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return answer.Trim();
    }
}
