using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Orvane.Server.Hosting;

/// <summary>
/// The server's own certificate and that of the authority which signed it. Both are made at the first start and kept beside
/// the data, readable by their owner only, and made anew when they can't be used. Clients pin the two keys.
/// </summary>
sealed class CertificateChain
{
    public X509Certificate2 Server { get; }
    public X509Certificate2 Authority { get; }

    /// <summary>The public keys as PKCS#1 DER.</summary>
    public IReadOnlyList<byte[]> Keys { get; }

    CertificateChain(X509Certificate2 server, X509Certificate2 authority)
    {
        Server = server;
        Authority = authority;
        Keys = [authority.PublicKey.EncodedKeyValue.RawData, server.PublicKey.EncodedKeyValue.RawData];
    }

    /// <param name="now">The machine's clock, which may have been wrong when the certificates were made.</param>
    public static CertificateChain LoadOrMake(string folder, DateTimeOffset now)
    {
        string server = Path.Combine(folder, "server.pfx"),
            authority = Path.Combine(folder, "authority.cer");
        try
        {
            var known = Load(server, authority);
            if (IsValid(known.Server, now) && IsValid(known.Authority, now))
                return known;
        }
        catch (Exception error) when (error is CryptographicException or FileNotFoundException)
        {
            // Missing or damaged.
        }
        // Nothing depends on the old keys: clients are told the pinned ones at each start.
        Make(server, authority, now);
        return Load(server, authority);
    }

    static bool IsValid(X509Certificate2 certificate, DateTimeOffset now) =>
        certificate.NotBefore <= now.LocalDateTime && now.LocalDateTime <= certificate.NotAfter;

    static CertificateChain Load(string serverPath, string authorityPath) =>
        new(
            X509CertificateLoader.LoadPkcs12(File.ReadAllBytes(serverPath), null),
            X509CertificateLoader.LoadCertificate(File.ReadAllBytes(authorityPath))
        );

    static void Make(string serverPath, string authorityPath, DateTimeOffset now)
    {
        // The clock may also be set while the game runs.
        DateTimeOffset from = now.AddYears(-20),
            to = now.AddYears(20);

        using var authorityKey = RSA.Create(2048);
        var authorityRequest = Request("CN=Orvane local authority", authorityKey);
        authorityRequest.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
        authorityRequest.CertificateExtensions.Add(new X509KeyUsageExtension(X509KeyUsageFlags.KeyCertSign, true));
        using var authority = authorityRequest.CreateSelfSigned(from, to);

        using var serverKey = RSA.Create(2048);
        var serverRequest = Request("CN=localhost", serverKey);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        names.AddIpAddress(IPAddress.Loopback);
        serverRequest.CertificateExtensions.Add(names.Build());
        serverRequest.CertificateExtensions.Add(new X509BasicConstraintsExtension(false, false, 0, true));
        serverRequest.CertificateExtensions.Add(new X509KeyUsageExtension(X509KeyUsageFlags.DigitalSignature, true));
        using var signed = serverRequest.Create(authority, from, to, RandomNumberGenerator.GetBytes(16));
        using var server = signed.CopyWithPrivateKey(serverKey);

        // The server's file comes last: it alone tells that both are there.
        File.Delete(serverPath);
        OwnFile.Write(authorityPath, authority.Export(X509ContentType.Cert));
        OwnFile.Write(serverPath, server.Export(X509ContentType.Pfx));
    }

    static CertificateRequest Request(string name, RSA key) => new(name, key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
}
