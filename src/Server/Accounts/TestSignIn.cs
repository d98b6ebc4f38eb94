using System.Buffers.Text;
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
        var id = Convert.ToHexStringLower(Sign($"device {type} {deviceId}")[..8]);
        return $"{id}.{Signature(type, id)}";
    }

    /// <summary>The id that others may see, or null when the signature is not ours.</summary>
    public string? Verify(AccountType type, string signedId)
    {
        var parts = signedId.Split('.');
        return parts is [{ Length: > 0 } id, var signature]
            && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Signature(type, id)))
                ? id
                : null;
    }

    private string Signature(AccountType type, string id) => Base64Url.EncodeToString(Sign($"account {type} {id}"));

    private byte[] Sign(string text) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text));
}
