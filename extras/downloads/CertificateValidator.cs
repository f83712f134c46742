using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Stage;

namespace zyv.core.networking;

/// <summary>
/// Says whether a server may be talked to: only one of those whose certificates are pinned, or else any that the system trusts.
/// Its methods fit the callbacks of a TLS connection, and may be called from any thread.
/// </summary>
public sealed class CertificateValidator
{
    private readonly X509CertificateCollection? pinnedRemoteCertificates;
    private readonly bool allowSelfSigned;
    private readonly bool allowExpired;

    /// <param name="pinnedRemoteCertificates">None for no pinning. The two allowances count only then.</param>
    public CertificateValidator(X509CertificateCollection? pinnedRemoteCertificates, bool allowSelfSigned, bool allowExpired)
    {
        if (pinnedRemoteCertificates is { Count: 0 })
            throw new InvalidOperationException("Remote collection is empty, did you mean to pass null?");
        this.pinnedRemoteCertificates = pinnedRemoteCertificates;
        this.allowSelfSigned = allowSelfSigned;
        this.allowExpired = allowExpired;
    }

    public bool ValidateRemoteCertificate(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors sslPolicyErrors) =>
        pinnedRemoteCertificates is null
            ? ValidateRemoteDefault(sender, certificate, chain, sslPolicyErrors)
            : ValidateRemotePinned(sender, certificate, chain, sslPolicyErrors);

    /// <summary>Whatever else may be wrong with it, a pinned certificate is good, and no other is.</summary>
    public bool ValidateRemotePinned(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors sslPolicyErrors)
    {
        if (certificate is null || pinnedRemoteCertificates is null)
            return false;
        // Certificates call themselves equal when issuer and serial number are, and anybody can copy those.
        var presented = certificate.GetRawCertData();
        return pinnedRemoteCertificates.Cast<X509Certificate>().Any(pinned => presented.AsSpan().SequenceEqual(pinned.GetRawCertData()));
    }

    public bool ValidateRemoteDefault(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors sslPolicyErrors)
    {
        if (sslPolicyErrors == SslPolicyErrors.None)
            return true;
        if (sslPolicyErrors != SslPolicyErrors.RemoteCertificateChainErrors || certificate is null || chain?.ChainStatus is not [_, ..] flaws)
            return false;
        return flaws.All(flaw => IsAcceptable(flaw, isSelfSigned: certificate.Subject == certificate.Issuer));
    }

    /// <summary>Picks what we show to a server that asks who we are.</summary>
    public X509Certificate SelectLocalCertificate(
        object sender, string targetHost, X509CertificateCollection localCertificates, X509Certificate? remoteCertificate, string[] acceptableIssuers)
    {
        var ours = localCertificates?.Cast<X509Certificate>().ToList() ?? [];
        // None is a good answer, although the callback's type denies it.
        return ours.Find(certificate => acceptableIssuers?.Contains(certificate.Issuer) == true) ?? ours.FirstOrDefault()!;
    }

    private bool IsAcceptable(X509ChainStatus flaw, bool isSelfSigned)
    {
        switch (flaw.Status)
        {
            case X509ChainStatusFlags.NoError or X509ChainStatusFlags.RevocationStatusUnknown:
                return true;
            case X509ChainStatusFlags.NotTimeValid:
                return allowExpired;
            case X509ChainStatusFlags.UntrustedRoot when isSelfSigned:
                return allowSelfSigned;
            default:
                Log.Error($"Failing certificate validation due to {flaw.Status} ({flaw.StatusInformation})");
                return false;
        }
    }
}
