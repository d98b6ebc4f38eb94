using System.Security.Cryptography;

namespace Engine;

/// <summary>
/// One player's folder: preferences, device id, cache and log. A running client locks it, and the next client takes
/// the next free one, so two windows are two players.
/// </summary>
public sealed class Profile : IDisposable
{
    /// <summary>The name of the file with the preferences.</summary>
    public const string Prefs = "preferences.json";

    /// <summary>The name of the file with the device's id.</summary>
    public const string Device = "device";

    /// <summary>The name of the file that says where the window stands.</summary>
    public const string Place = "window";

    /// <summary>So many windows can play without a name.</summary>
    public const int Most = 99;

    private readonly FileStream? _lock;
    private readonly bool _passes;
    private string? _deviceId;

    private Profile(string name, string folder, FileStream? held, bool passes = false) =>
        (Name, Folder, _lock, _passes) = (name, folder, held, passes);

    public string Name { get; }
    public string Folder { get; }

    /// <summary>None where preferences end with the game.</summary>
    public string? PrefsFile => _passes ? null : Path.Combine(Folder, Prefs);
    public string LogFile => Path.Combine(Folder, "log.txt");

    /// <summary>Pictures and other files that can be fetched again.</summary>
    public string Cache => Path.Combine(Folder, "cache");

    /// <summary>Where the system keeps a program's data; profiles lie in it side by side.</summary>
    public static string Home(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    /// <param name="home">The folder in which all profiles lie.</param>
    /// <param name="name">A player of that name; without one the first free of "1", "2", ...</param>
    /// <exception cref="ProfileException">Its text tells the player what to do.</exception>
    public static Profile Open(string home, string? name = null)
    {
        if (name != null)
        {
            if (name.Length is 0 or > 32 || !name.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_'))
                throw new ProfileException("A profile's name has 1 to 32 letters, digits, '-' or '_'.");
            return TryOpen(home, name) ?? throw new ProfileException($"The profile '{name}' is in use: another window plays with it.");
        }
        for (var number = 1; number <= Most; number++)
            if (TryOpen(home, number.ToString()) is { } free)
                return free;
        throw new ProfileException($"{Most} windows play already.");
    }

    /// <summary>A new player whose folder is made when something is first kept in it, and goes with the game.</summary>
    public static Profile Passing() =>
        new("passing", Path.Combine(Path.GetTempPath(), "game-" + RandomNumberGenerator.GetHexString(16, lowercase: true)), null, passes: true);

    /// <summary>Random, made at the first question and kept. It is this device's key to its account: never log it.</summary>
    public string DeviceId => _deviceId ??= ReadDeviceId();

    public void Dispose()
    {
        _lock?.Dispose();
        if (_passes && Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Some systems don't tell capitals from small letters, so no two profiles may differ only by them.</summary>
    public static string FolderOf(string home, string name) => Path.Combine(home, "player-" + name.ToLowerInvariant());

    /// <returns>Null when another window plays with it.</returns>
    public static Profile? TryOpen(string home, string name)
    {
        var folder = FolderOf(home, name);
        var file = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new Profile(name, folder, new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // In use, or a folder in which nothing can be written.
        }
        try
        {
            return new Profile(name, folder, new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return File.Exists(file) ? null : new Profile(name, folder, null);
        }
    }

    private string ReadDeviceId()
    {
        if (_passes)
            return RandomNumberGenerator.GetHexString(32, lowercase: true);
        var file = Path.Combine(Folder, Device);
        try
        {
            if (File.Exists(file))
            {
                var known = File.ReadAllText(file).Trim();
                if (known.Length == 32 && known.All(char.IsAsciiHexDigit))
                    return known;
                SafeFile.PutAside(file);
            }
            var made = RandomNumberGenerator.GetHexString(32, lowercase: true);
            SafeFile.Write(file, System.Text.Encoding.ASCII.GetBytes(made), secret: true);
            return made;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It holds for this run only; the preferences have said why.
            return RandomNumberGenerator.GetHexString(32, lowercase: true);
        }
    }
}

/// <summary>A profile that can't be used, told in words for the player.</summary>
public sealed class ProfileException(string message) : Exception(message);
