using System.Diagnostics;
using System.Runtime.Versioning;
using Engine;
using Microsoft.Win32;

namespace Desktop;

/// <summary>
/// Tells the system that links of the game's own kind are followed by this program. The published one does so; one that is
/// run from its sources would be gone tomorrow.
/// </summary>
internal static class LinkAddress
{
    private const string Scheme = "dobrix";

    public static void Register(Log log)
    {
        if (AppContext.GetData("Dobrix.TakesLinks") is not "true" || Environment.ProcessPath is not { } program)
            return;
        var start = $"\"{program}\" {Options.ClickedLink}";
        try
        {
            if (OperatingSystem.IsWindows())
                RegisterOnWindows(start);
            else if (OperatingSystem.IsLinux())
                RegisterOnLinux(start);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.ComponentModel.Win32Exception)
        {
            log.Warning($"Invitation links won't open the game: {error.Message}");
        }
    }

    [SupportedOSPlatform("windows")]
    private static void RegisterOnWindows(string start)
    {
        using var key = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        key.SetValue("", "URL:Dobrix");
        key.SetValue("URL Protocol", "");
        using var command = key.CreateSubKey(@"shell\open\command");
        command.SetValue("", $"{start} \"%1\"");
    }

    private static void RegisterOnLinux(string start)
    {
        var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "applications");
        var file = Path.Combine(folder, "dobrix.desktop");
        var entry = $"""
            [Desktop Entry]
            Type=Application
            Name=Dobrix
            Exec={start} %u
            Icon={Path.Combine(AppContext.BaseDirectory, "icon.svg")}
            MimeType=x-scheme-handler/{Scheme};
            Categories=Game;

            """;
        if (File.Exists(file) && File.ReadAllText(file) == entry)
            return;
        Directory.CreateDirectory(folder);
        File.WriteAllText(file, entry);
        using var chooser = Process.Start(new ProcessStartInfo("xdg-mime", ["default", "dobrix.desktop", $"x-scheme-handler/{Scheme}"]) { RedirectStandardError = true, RedirectStandardOutput = true });
    }
}
