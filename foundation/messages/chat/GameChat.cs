using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.game.messages.chat;

/// <summary>Says something to the other player of a match.</summary>
public class AddGameChat : NetworkMessageEvent
{
    [JsonName("message")] public GameChatMessage? Message;
}

/// <summary>Asks for what has been said so far.</summary>
public class GetGameChat : NetworkMessageEvent;

/// <summary>Somebody in the match said something.</summary>
public class GameChatAdded : NetworkMessageEvent
{
    [JsonName("message")] public GameChatMessage? Message;
}

/// <summary>Answers <see cref="GetGameChat"/>.</summary>
public class GameChatMessages : NetworkMessageEvent
{
    [JsonName("messages")] public List<GameChatMessage>? Messages;
}

/// <summary>One line of a match's chat.</summary>
public class GameChatMessage
{
    /// <summary>Milliseconds since 1970 in UTC.</summary>
    [JsonName("timestamp")] public long Timestamp;

    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("screenName")] public string? ScreenName;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
    [JsonName("message")] public string? Message;

    public override string ToString() => $"[{UnixTimeUtil.DateTimeFromMilliseconds(Timestamp)}] {ScreenName} : {Message}";
}
