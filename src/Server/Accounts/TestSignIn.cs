using System.Security.Cryptography;
using System.Text;

namespace Server.Accounts;

/// <summary>
/// Stands in for the services that players sign in with. It gives every device one test account at each service, with
/// a signature that only this server can make: who shows an id without it has not signed in.
/// </summary>
public sealed class TestSignIn(byte[] key)
{
    /// <summary>The id and its signature as the client carries them, "id.signature".</summary>
    public string Issue(AccountType type, string deviceId)
    {
        var id = Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"device {type} {deviceId}"))[..8]);
        return SignedText.Of(id, Purpose(type), key);
    }

    /// <summary>The id that others may see, or null when the signature is not ours.</summary>
    public string? Verify(AccountType type, string signedId) => SignedText.Read(signedId, Purpose(type), key);

    private static string Purpose(AccountType type) => $"account {type}";
}
