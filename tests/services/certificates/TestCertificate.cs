using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Services;

/// <summary>Makes certificates by which a server on this machine vouches for itself. A client must pin them, since nobody trusts them.</summary>
public static class TestCertificate
{
    /// <param name="host">An IP address, or a name such as "localhost".</param>
    /// <param name="isExpired">It ran out yesterday.</param>
    public static X509Certificate2 Make(string host = "127.0.0.1", bool isExpired = false) => Make(host, isExpired, serialNumber: RandomNumberGenerator.GetBytes(8));

    /// <summary>Another key under the same name, issuer and serial number.</summary>
    public static X509Certificate2 Forge(X509Certificate2 genuine) =>
        Make(genuine.GetNameInfo(X509NameType.SimpleName, forIssuer: false), isExpired: false, genuine.SerialNumberBytes.ToArray());

    private static X509Certificate2 Make(string host, bool isExpired, byte[] serialNumber)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={host}", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        if (IPAddress.TryParse(host, out var address))
            names.AddIpAddress(address);
        else
            names.AddDnsName(host);
        request.CertificateExtensions.Add(names.Build());

        var now = DateTimeOffset.UtcNow;
        var signer = X509SignatureGenerator.CreateForECDsa(key);
        using var certificate = request.Create(request.SubjectName, signer, now.AddDays(-9), now.AddDays(isExpired ? -1 : 9), serialNumber);
        return certificate.CopyWithPrivateKey(key);
    }
}
