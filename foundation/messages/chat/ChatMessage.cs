using Vesk.json;
using Vesk.utils.ids;

namespace lobbychat.data;

/// <summary>One line of the lobby's chat.</summary>
public class ChatMessage
{
    /// <summary>Milliseconds since 1970 in UTC.</summary>
    [JsonName("timestamp")] public long Timestamp;

    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("screenName")] public string? ScreenName;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
    [JsonName("message")] public string? Message;
    [JsonName("game")] public string? Game;
}
