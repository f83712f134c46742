using Vesk.json;
using zyv.core.platform.providers;

namespace zyv.core.platform.websocket.incoming;

/// <summary>Somebody asks somebody to be friends; one of the two is the player. Lists show it as the one who asks.</summary>
public sealed class InvitationEntry : TypedMessage, IUserEntry, IComparable<InvitationEntry>
{
    [JsonName("from")] public string? From;
    [JsonName("fromUsername")] public string? FromUsername;
    [JsonName("to")] public string? To;
    [JsonName("toUsername")] public string? ToUsername;
    [JsonName("created")] public long Created;

    string? IUserEntry.AccountID => From;
    string IUserEntry.Username => FromUsername ?? "";
    string IUserEntry.ScreenName => PlatformUtil.WithoutFriendCode(FromUsername);

    /// <summary>Only friends may know.</summary>
    bool IUserEntry.Online => false;

    public int CompareTo(InvitationEntry? other) =>
        other is null ? 1 : string.Compare(FromUsername, other.FromUsername, StringComparison.CurrentCulture);
}
