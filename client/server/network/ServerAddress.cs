using Stage;
using vorn.src.preferences;

namespace zyv.core.networking;

/// <summary>What requests and sockets alike want to know of an address before they use it.</summary>
public static class ServerAddress
{
    /// <summary>Whether it only holds the place of a real one, as all addresses do until "game.cfg" names the servers.</summary>
    public static bool IsPlaceholder(Uri address) => address.Host.TrimEnd('.').EndsWith(".invalid", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether a setting names no server: it is empty, or only holds the place of a real address.</summary>
    public static bool IsPlaceholder(string? address) =>
        string.IsNullOrEmpty(address) || (Uri.TryCreate(address, UriKind.Absolute, out var uri) && IsPlaceholder(uri));

    /// <summary>
    /// Whether a password or the player's token may go there: over an encrypted connection, within this machine, or anywhere
    /// once a developer has switched that on. A refusal is logged.
    /// </summary>
    public static bool MayCarrySecrets(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && MayCarrySecrets(uri);

    /// <summary>Without query and credentials, which may tell who the player is.</summary>
    public static string ForLog(Uri address) => address.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);

    /// <summary>Why no connection to it is even tried; none if one may be.</summary>
    /// <param name="withSecrets">It would take a password, the player's token or the like along.</param>
    internal static string? Objection(Uri address, bool withSecrets = false) =>
        IsPlaceholder(address) ? $"There is no server at {address.Host}."
        : withSecrets && !MayCarrySecrets(address) ? $"The connection to {address.Host} would not be encrypted."
        : null;

    private static bool MayCarrySecrets(Uri address)
    {
        if (address.Scheme is "https" or "wss" || address.IsLoopback || Prefs.AllowPlainConnections)
            return true;
        Log.Warning(
            $"Nothing of the player's was sent to {ForLog(address)}, as everybody on the way could read it. "
            + $"\"{nameof(Prefs.AllowPlainConnections)} = true\" in {MultiConfig.FileName} allows it.");
        return false;
    }
}
