/*
 * Carries the platform token to the server as a JSON object, since its text is parsed on
 * construction.
 */
using Vesk.json;
using Vesk.json.events;

namespace zyv.core.trellServer.authentication.platform.outgoing;

/// <summary>The answer to <see cref="incoming.RequestAuthToken"/>.</summary>
public class AuthenticateWithPlatformToken(string tokenString) : NetworkMessageEvent
{
    [JsonName("accountData")] public Dictionary<string, object?>? AccountData = JSON.Deserialize<Dictionary<string, object?>>(tokenString);
}
