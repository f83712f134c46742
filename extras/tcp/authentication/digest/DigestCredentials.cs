/*
 * Holds name and password for the digest login; printed, the struct yields only its type name.
 */
namespace zyv.core.trellServer.authentication.digest;

public interface IDigestCredentials : ICredentials
{
    string Username { get; }

    string Password { get; }
}

/// <inheritdoc cref="IDigestCredentials"/>
public struct DigestCredentials : IDigestCredentials
{
    public string Username { get; set; }

    public string Password { get; set; }
}
