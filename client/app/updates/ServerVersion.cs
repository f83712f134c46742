using System.Collections;
using vorn.src.preferences;
using zyv.core.networking.commands;

namespace marro;

/// <summary>Which version the game service runs: shown in menus, and sent along with feedback.</summary>
public static class ServerVersion
{
    /// <param name="callback">Gets the answer as it came. After any failure it isn't called.</param>
    public static IEnumerator GetCurrentServerVersionThen(string client, Action<string> callback)
    {
        var request = new ZyvWebRequestCommand($"{(string)Prefs.GameURL}version?client={Uri.EscapeDataString(client)}", requestInitializer: TokenHeader.Add);
        yield return request;
        if (request.Status().Succeeded && request.Response is { Code: >= 200 and <= 299, Text: { } version })
            callback(version);
    }
}
