using System.Security.Cryptography;
using Orvane.Server.Hosting;

namespace Orvane.Server.Shops;

/// <summary>The key pair of the stand-in store. It is made when it is first needed, and kept in a file.</summary>
public sealed class StoreKey(string folder)
{
    public const string FILE = "store.key";

    readonly Lazy<RSA> key = new(() => LoadOrMake(Path.Combine(folder, FILE)));

    /// <summary>The public key as subject public key info in base64: the application's licence key.</summary>
    public string LicenseKey => Convert.ToBase64String(key.Value.ExportSubjectPublicKeyInfo());

    public byte[] Sign(byte[] purchase) => key.Value.SignData(purchase, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    internal bool HasSigned(byte[] purchase, byte[] signature) =>
        key.Value.VerifyData(purchase, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    static RSA LoadOrMake(string file)
    {
        var rsa = RSA.Create(2048);
        try
        {
            rsa.ImportPkcs8PrivateKey(File.ReadAllBytes(file), out _);
        }
        catch (Exception error) when (error is CryptographicException or FileNotFoundException)
        {
            OwnFile.Write(file, rsa.ExportPkcs8PrivateKey());
        }
        return rsa;
    }
}
