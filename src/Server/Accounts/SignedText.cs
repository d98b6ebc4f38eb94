using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Server.Accounts;

/// <summary>What a player's program carries for the server, and only the server can have made: "text.signature".</summary>
internal static class SignedText
{
    /// <param name="purpose">What was signed for one purpose is worth nothing for another.</param>
    /// <param name="key">See <see cref="AccountBook.SigningKey"/>.</param>
    public static string Of(string text, string purpose, byte[] key) => $"{text}.{Signature(text, purpose, key)}";

    /// <returns>The text, or null when the signature is not ours.</returns>
    /// <inheritdoc cref="Of"/>
    public static string? Read(string signed, string purpose, byte[] key) =>
        signed.Split('.') is [{ Length: > 0 } text, var signature]
            && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Signature(text, purpose, key)))
                ? text
                : null;

    private static string Signature(string text, string purpose, byte[] key) =>
        Base64Url.EncodeToString(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"{purpose} {text}")));
}
