using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Protocol.Wire;
using Server.Accounts;

namespace Server.Hosting;

/// <summary>
/// By this key a server proves itself. It is made at the first start; the players' programs remember it from their first
/// meeting and accept no other one silently.
/// </summary>
internal static class ServerKey
{
    /// <summary>The server's key. It goes with the accounts: by it players find again what they have here.</summary>
    /// <param name="folder">Where it lies beside them, so that the server is still the same one if they are lost.</param>
    public static string Of(AccountBook accounts, string folder)
    {
        var file = Path.Combine(folder, ServerProof.KeyFile);
        var beside = File.Exists(file) ? Read(file) : "";
        var text = accounts.ServerKey(first: () => IsKey(beside) ? beside : Make());
        if (text == beside)
            return text;
        try
        {
            // Whole or not at all, also if the server is killed meanwhile.
            File.WriteAllText($"{file}.new", text);
            File.Move($"{file}.new", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The accounts have it.
        }
        return text;
    }

    /// <summary>A certificate for the key. Nobody has signed it, and nobody asks for its name and dates.</summary>
    public static X509Certificate2 Certificate(string text)
    {
        using var key = ECDsa.Create();
        key.ImportFromPem(text);
        return Certificate(key);
    }

    /// <summary>Loads the libraries for it, which takes longest. May be called on any thread.</summary>
    public static void Prepare()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        Certificate(key).Dispose();
    }

    private static X509Certificate2 Certificate(ECDsa key)
    {
        var request = new CertificateRequest("CN=Dobrix", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(200));

        // Some systems use only keys that came with their certificate.
        return X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
    }

    private static string Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        return $"{ServerProof.Digest(key.ExportSubjectPublicKeyInfo())}\n{key.ExportPkcs8PrivateKeyPem()}";
    }

    private static string Read(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    private static bool IsKey(string text)
    {
        try
        {
            using var key = ECDsa.Create();
            key.ImportFromPem(text);
            return true;
        }
        catch (Exception error) when (error is ArgumentException or CryptographicException)
        {
            return false;
        }
    }
}
