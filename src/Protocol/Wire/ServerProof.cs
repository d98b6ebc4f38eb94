using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Protocol.Wire;

/// <summary>How a client knows a server again: by the digest of its key. No authority vouches for a game's own server.</summary>
public static class ServerProof
{
    /// <summary>The options of an encrypted connection.</summary>
    /// <param name="trusts">Decides, on any thread, whether a server with this digest of its key is the right one.</param>
    public static SslClientAuthenticationOptions Options(string host, Func<string, bool> trusts) => new()
    {
        TargetHost = host,
        RemoteCertificateValidationCallback = (_, certificate, _, _) => certificate is X509Certificate2 shown && trusts(Digest(shown)),
    };

    private static string Digest(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()));
}
