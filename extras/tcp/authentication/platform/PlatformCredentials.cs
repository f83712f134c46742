namespace zyv.core.trellServer.authentication.platform;

public interface IPlatformCredentials : ICredentials
{
    /// <summary>The platform service's login token, as JSON.</summary>
    string Token { get; }
}

/// <inheritdoc cref="IPlatformCredentials"/>
public sealed class PlatformCredentials : IPlatformCredentials
{
    public string Token { get; set; } = "";
}
