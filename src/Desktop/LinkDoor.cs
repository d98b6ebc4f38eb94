using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Components.InviteFriends;
using Engine;

namespace Desktop;

/// <summary>
/// Where an open window takes links that the player follows elsewhere. The system starts the program anew for each; that one
/// hands the link to the first player's window and ends.
/// </summary>
public static class LinkDoor
{
    private const int Patience = 150;

    /// <summary>Opened for as long as the window is. Only the same user's programs get in.</summary>
    /// <param name="follow">False for a link that another window should have.</param>
    public static async Task Open(Profile profile, Func<string, Task<bool>> follow, Log log, CancellationToken end)
    {
        try
        {
            while (true)
            {
                using var door = new NamedPipeServerStream(NameOf(profile.Folder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await door.WaitForConnectionAsync(end);
                // Who comes in and says nothing doesn't keep out the others.
                using var patience = CancellationTokenSource.CreateLinkedTokenSource(end);
                patience.CancelAfter(TimeSpan.FromSeconds(2));
                await Hear(door, follow, patience.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // The window closes.
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"Links followed elsewhere can't reach this window: {error.Message}");
        }
    }

    /// <returns>False when no window is open.</returns>
    public static bool HandOver(string home, string link)
    {
        if (!Directory.Exists(home) || Encoding.UTF8.GetByteCount(link) > InvitationLinks.Longest)
            return false;
        // Whoever comes while another one is heard may have to come again.
        return Homes.All(home).SelectMany(place => Directory.GetDirectories(place, "player-*").OrderBy(folder => folder.Length).ThenBy(folder => folder, StringComparer.Ordinal))
            .Where(IsOpen).Any(folder => Bring(folder, link) ?? Bring(folder, link) ?? false);
    }

    /// <summary>Whether a window plays there. To knock where nobody is takes its time, and the player may have been on many servers.</summary>
    public static bool IsOpen(string folder)
    {
        using var free = Profile.TryOpen(Path.GetDirectoryName(folder)!, Path.GetFileName(folder)["player-".Length..]);
        return free == null;
    }

    /// <returns>False when nobody is there or he has no use for it, and null when he was there but hasn't heard it.</returns>
    private static bool? Bring(string folder, string link)
    {
        var isThere = false;
        try
        {
            using var door = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly);
            door.Connect(Patience);
            isThere = true;
            var text = Encoding.UTF8.GetBytes(link);
            door.Write([(byte)(text.Length >> 8), (byte)text.Length, .. text]);
            return door.ReadByte() switch { 1 => true, 0 => false, _ => null };
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return isThere ? null : false;
        }
    }

    private static async Task Hear(Stream door, Func<string, Task<bool>> follow, CancellationToken patience)
    {
        try
        {
            var length = new byte[2];
            await door.ReadExactlyAsync(length, patience);
            var text = new byte[Math.Min(InvitationLinks.Longest, (length[0] << 8) + length[1])];
            await door.ReadExactlyAsync(text, patience);
            var isTaken = await follow(Encoding.UTF8.GetString(text)).WaitAsync(patience);
            await door.WriteAsync(new[] { (byte)(isTaken ? 1 : 0) }, patience);
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            // He went away, or has said too little for too long.
        }
    }

    private static string NameOf(string folder) =>
        "dobrix-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];
}
