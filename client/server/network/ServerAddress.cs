namespace zyv.core.networking;

/// <summary>What requests and sockets alike want to know of an address before they use it.</summary>
public static class ServerAddress
{
    /// <summary>Whether it only holds the place of a real one, as all addresses do until "game.cfg" names the servers.</summary>
    public static bool IsPlaceholder(Uri address) => address.Host.TrimEnd('.').EndsWith(".invalid", StringComparison.OrdinalIgnoreCase);

    /// <inheritdoc cref="IsPlaceholder(Uri)"/>
    public static bool IsPlaceholder(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && IsPlaceholder(uri);

    /// <summary>Without query and credentials, which may tell who the player is.</summary>
    public static string ForLog(Uri address) => address.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);

    /// <summary>Why no connection to it is even tried; none if one may be.</summary>
    internal static string? Objection(Uri address) => IsPlaceholder(address) ? $"There is no server at {address.Host}." : null;
}
