using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Server.Hosting;

/// <summary>
/// By this key a server proves itself. It is made at the first start; the players' programs remember it from their first
/// meeting and accept no other one silently.
/// </summary>
internal static class ServerKey
{
    /// <summary>A certificate for the key. Nobody has signed it, and nobody asks for its name and dates.</summary>
    /// <param name="folder">Where the key is kept.</param>
    public static X509Certificate2 Certificate(string folder)
    {
        using var key = Read(Path.Combine(folder, "server.key"));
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

    private static ECDsa Read(string file)
    {
        var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        if (File.Exists(file))
        {
            try
            {
                key.ImportFromPem(File.ReadAllText(file));
                return key;
            }
            catch (Exception error) when (error is ArgumentException or CryptographicException)
            {
                File.Move(file, $"{file}.damaged", overwrite: true);
            }
        }

        // Whole or not at all, also if the server is killed meanwhile.
        File.WriteAllText($"{file}.new", key.ExportPkcs8PrivateKeyPem());
        File.Move($"{file}.new", file);
        return key;
    }
}
