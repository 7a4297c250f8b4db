using System.Security.Cryptography.X509Certificates;

namespace Orvane;

/// <summary>Accepts a server only when its certificates are valid for its host and one of them carries a pinned key.</summary>
public sealed class WhiteListCertificateVerifyer : ICertificateVerifier
{
    public bool IsValid(Uri targetUri, X509Certificate2[] certificates)
    {
        if (certificates.Length == 0 || !certificates[0].MatchesHostname(targetUri.Host))
            return false;
        for (int i = 0; i < certificates.Length; i++)
            if (
                certificates[i].NotBefore > DateTime.UtcNow.ToLocalTime()
                || certificates[i].NotAfter < DateTime.UtcNow.ToLocalTime()
                || i + 1 < certificates.Length && !IsSignedBy(certificates[i], certificates[i + 1])
            )
                return false;
        return certificates.Any(certificate => GameDefine.IsWhitePublicKey(certificate.GetPublicKey()));
    }

    static bool IsSignedBy(X509Certificate2 certificate, X509Certificate2 issuer)
    {
        using var chain = new X509Chain();
        chain.ChainPolicy.TrustMode = X509ChainTrustMode.CustomRootTrust;
        chain.ChainPolicy.CustomTrustStore.Add(issuer);
        chain.ChainPolicy.RevocationMode = X509RevocationMode.NoCheck;
        chain.ChainPolicy.VerificationFlags = X509VerificationFlags.AllowUnknownCertificateAuthority;
        return chain.Build(certificate)
            && chain.ChainElements.Count > 1
            && chain.ChainElements[1].Certificate.Thumbprint == issuer.Thumbprint;
    }
}
