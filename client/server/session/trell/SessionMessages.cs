using Vesk.json;
using Vesk.json.events;
using Vesk.utils.localization;

namespace zyv.core.networking.trellServer.messages.incoming;

/// <summary>The account has logged in elsewhere, which ends this session.</summary>
public class AccountDuplicateLogin : NetworkMessageEvent;

/// <summary>The server asks for a newer client.</summary>
public class UpgradeClient : NetworkMessageEvent
{
    [JsonName("reason")] public LocalizableText? Reason;
}

/// <summary>The server has kept an error that a client had told it of.</summary>
public class LoggedClientError : NetworkMessageEvent
{
    [JsonName("logID")] public Guid LogID;
}
