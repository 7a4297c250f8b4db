/*
 * Decides from the host name and the presented certificates, leaf first, whether a connection may
 * go on. FindFault returns the first broken rule as text, or null if there is none, and IsValid
 * turns that into a logged refusal or an acceptance. IsSignedBy links each certificate to the
 * next, and the pinned key is looked for last.
 */
using System.Security.Cryptography.X509Certificates;

namespace Orvane;

/// <summary>Accepts a server only when its certificates are valid for its host and one of them carries a pinned key.</summary>
public sealed class WhiteListCertificateVerifyer : ICertificateVerifier
{
    public bool IsValid(Uri targetUri, X509Certificate2[] certificates)
    {
        if (FindFault(targetUri, certificates) is not { } fault)
            return true;
        // Players only read of a failed connection.
        Log.Warning($"The connection to {targetUri.Host} was refused: {fault}.");
        return false;
    }

    static string? FindFault(Uri targetUri, X509Certificate2[] certificates)
    {
        if (certificates.Length == 0)
            return "it has no certificate";
        if (!certificates[0].MatchesHostname(targetUri.Host))
            return $"its certificate is for {certificates[0].Subject}";
        // NotBefore and NotAfter are local times and comparison ignores the kind, so a UTC value
        // would be off by the zone's offset.
        var now = DateTime.UtcNow.ToLocalTime();
        for (int i = 0; i < certificates.Length; i++)
        {
            var certificate = certificates[i];
            if (certificate.NotBefore > now || certificate.NotAfter < now)
                return $"{certificate.Subject} is valid from {certificate.NotBefore:s} to {certificate.NotAfter:s}, and it is {now:s}";
            // Of three certificates, 0 is checked against 1 and 1 against 2.
            if (i + 1 < certificates.Length && !IsSignedBy(certificate, certificates[i + 1]))
                return $"{certificate.Subject} is not signed by {certificates[i + 1].Subject}";
        }
        return certificates.Any(certificate => GameDefine.IsWhitePublicKey(certificate.GetPublicKey()))
            ? null
            : "no key in its chain is known";
    }

    static bool IsSignedBy(X509Certificate2 certificate, X509Certificate2 issuer)
    {
        using var chain = new X509Chain();
        chain.ChainPolicy.TrustMode = X509ChainTrustMode.CustomRootTrust;
        chain.ChainPolicy.CustomTrustStore.Add(issuer);
        chain.ChainPolicy.RevocationMode = X509RevocationMode.NoCheck;
        chain.ChainPolicy.VerificationFlags = X509VerificationFlags.AllowUnknownCertificateAuthority;
        // As unknown authorities are allowed, Build can succeed without the issuer, so the second
        // element must be that very certificate.
        return chain.Build(certificate)
            && chain.ChainElements.Count > 1
            && chain.ChainElements[1].Certificate.Thumbprint == issuer.Thumbprint;
    }
}
