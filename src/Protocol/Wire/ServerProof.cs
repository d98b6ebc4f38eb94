using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Protocol.Wire;

/// <summary>How a client knows a server again: by the digest of its key. No authority vouches for a game's own server.</summary>
public static class ServerProof
{
    /// <summary>In a server's folder.</summary>
    public const string KeyFile = "server.key";

    /// <summary>The options of an encrypted connection.</summary>
    /// <param name="trusts">Decides, on any thread, whether a server with this digest of its key is the right one.</param>
    public static SslClientAuthenticationOptions Options(string host, Func<string, bool> trusts) => new()
    {
        TargetHost = host,
        RemoteCertificateValidationCallback = (_, certificate, _, _) => certificate is X509Certificate2 shown && trusts(Digest(shown.PublicKey.ExportSubjectPublicKeyInfo())),
    };

    /// <summary>The digest that a server proves to have, told nothing but that somebody asks. Null when there is no answer.</summary>
    public static async Task<string?> KeyOf(string host, int port, CancellationToken end)
    {
        string? key = null;
        try
        {
            using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await socket.ConnectAsync(host, port, end);
            await using var encrypted = new SslStream(new NetworkStream(socket));
            await encrypted.AuthenticateAsClientAsync(Options(host, shown => (key = shown) != null), end);
            await encrypted.ShutdownAsync();
            return key;
        }
        catch (Exception error) when (error is SocketException or IOException or AuthenticationException or OperationCanceledException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The digest of a key that lies on this machine; null where there is none.</summary>
    public static string? KeyIn(string file)
    {
        try
        {
            // It stands above the key, since to work it out would take a tenth of a start. Earlier files are without.
            var text = File.ReadAllText(file);
            if (text.Split('\n')[0] is { Length: 2 * SHA256.HashSizeInBytes } digest && digest.All(char.IsAsciiHexDigitLower))
                return digest;
            using var key = ECDsa.Create();
            key.ImportFromPem(text);
            return Digest(key.ExportSubjectPublicKeyInfo());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or CryptographicException)
        {
            return null;
        }
    }

    /// <summary>By this a public key is known.</summary>
    public static string Digest(byte[] publicKey) => Convert.ToHexStringLower(SHA256.HashData(publicKey));
}
