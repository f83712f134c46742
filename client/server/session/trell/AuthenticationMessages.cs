using Vesk.json;
using Vesk.utils.localization;
using zyv.core.account;
using zyv.core.session;
using zyv.core.trellServer.authentication;

/// <summary>The player is logged in.</summary>
public class AuthenticationSuccessful : AuthenticationResultMessage
{
    [JsonName("account")] public SerializableAccount? Account;
    [JsonName("sessionID")] public SessionID? SessionID;
    [JsonName("supplementaryInfo")] public object? SupplementaryInfo;
}

/// <summary>The server refuses the credentials.</summary>
public class AuthenticationFailed : AuthenticationResultMessage
{
    [JsonName("reason")] public LocalizableText? Reason;
}

/// <summary>The server can't deal with the login, whatever the credentials.</summary>
public class AuthenticationError : AuthenticationResultMessage
{
    [JsonName("reason")] public LocalizableText? Reason;
}
