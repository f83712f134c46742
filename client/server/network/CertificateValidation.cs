using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Logging;

namespace zyv.core.platform.auth;

/// <summary>Leaves it to the system which servers are trusted, but writes into the log why one is not.</summary>
internal static class CertificateValidation
{
    public static bool RemoteCertificateValidationCallback(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors)
    {
        if (errors == SslPolicyErrors.None)
            return true;
        if (chain?.ChainStatus is [var first, ..])
            Debug.LogError($"Failing certificate validation due to {first.Status}\n\n{first.StatusInformation}");
        return false;
    }
}
