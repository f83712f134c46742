using Vesk.json;
using zyv.core.session;

namespace zyv.core.networking.trellServer.messages.outgoing;

/// <summary>Tells the server's makers of an error in the client. Without a session there is nobody to tell.</summary>
[ZyvJsonMessage]
public class LogClientError(string name, string reason, IReadOnlyDictionary<string, string>? debugInfo, bool isUserData)
{
    [JsonName("name")] public string Name = name;
    [JsonName("reason")] public string Reason = reason;

    /// <summary>Whether it holds something that the player has entered.</summary>
    [JsonName("userData")] public bool UserData = isUserData;

    [JsonName("debugInfo")] public Dictionary<string, string> DebugInfo = new(debugInfo ?? new Dictionary<string, string>());

    /// <summary>Comes back with the server's answer.</summary>
    [JsonName("logID")] public Guid LogID = Guid.NewGuid();

    public static void SendException(Exception e) => Send("ClientException", e.ToString(), e.StackTrace ?? "", e.Message);

    public static void SendError(string reason, string stackTrace, string additionalInfo) => Send("ClientError", reason, stackTrace, additionalInfo);

    private static void Send(string name, string reason, string stackTrace, string additionalInfo)
    {
        if (!Finder.TryFind<SessionProvider>(out var hub) || !hub.Initialized)
            return;
        var debugInfo = new Dictionary<string, string> { ["Stack"] = stackTrace, ["AdditionalInfo"] = additionalInfo };
        hub.Write(new LogClientError(name, reason, debugInfo, isUserData: false));
    }
}
