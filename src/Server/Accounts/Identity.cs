using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Server.Accounts;

/// <summary>
/// Who a player has shown himself to be. A guest is his device, so a device id works like a password: only its digest
/// is kept, and none of it is ever written to the log.
/// </summary>
/// <param name="Login">Opens one account.</param>
/// <param name="Device">The digest of the device's id.</param>
public sealed partial record Identity(AccountType Type, string Login, string Device)
{
    public static Identity Guest(string deviceId) => new(AccountType.Guest, $"guest:{Digest(deviceId)}", Digest(deviceId));

    /// <param name="id">Proven to be the player's by the service.</param>
    public static Identity Social(AccountType type, string id, string deviceId) => new(type, LoginOf(type, id), Digest(deviceId));

    public static string LoginOf(AccountType type, string id) => $"{type}:{id}";

    /// <summary>Device ids are 32 hexadecimal digits, on some systems behind the system's own id and a colon.</summary>
    public static bool IsDeviceId(string text) => DeviceId().IsMatch(text);

    public static string Digest(string deviceId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(deviceId)));

    public override string ToString() => $"{Type} identity";

    [GeneratedRegex(@"\A([0-9A-Za-z-]{1,64}:)?[0-9a-f]{32}\z")]
    private static partial Regex DeviceId();
}
