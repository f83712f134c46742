using Utils;
using Vesk.json;
using zyv.core.platform.data;
using zyv.core.platform.providers;

namespace zyv.core.platform.websocket.incoming;

/// <summary>A friend, who is new or of whom something has changed.</summary>
public sealed class RosterEntry : TypedMessage, IUserEntry, IComparable<RosterEntry>
{
    [JsonName("accountId")] public string? AccountID;

    /// <summary>The name with its friend code: "Ada+1234".</summary>
    [JsonName("username")] public string? Username;

    [JsonName("created")] public long Created;
    [JsonName("online")] public bool Online;

    /// <summary>One for each game in which the friend is present.</summary>
    [JsonName("statuses")] public UserStatus[]? Status;

    [JsonName("clientActivity")] public bool PlaysThisGame;

    public string ScreenName => PlatformUtil.WithoutFriendCode(Username);

    private bool IsInThisGame => Array.Exists(Status ?? [], static status => status?.Client == ClientVersion.Client);

    string? IUserEntry.AccountID => AccountID;
    string IUserEntry.Username => Username ?? "";
    bool IUserEntry.Online => Online;

    /// <summary>Takes over what may have changed since. Who has this game keeps it, for not every update tells of that.</summary>
    public void Update(RosterEntry newer)
    {
        (Username, Online, Status, Created) = (newer.Username, newer.Online, newer.Status, newer.Created);
        PlaysThisGame |= newer.PlaysThisGame || newer.IsInThisGame;
    }

    /// <summary>Those who are online come first.</summary>
    public int CompareTo(RosterEntry? other) => other is null ? 1 : other.Online.CompareTo(Online) is not 0 and var order
        ? order
        : string.Compare(Username, other.Username, StringComparison.CurrentCulture);

    public override string ToString() =>
        $"[RosterEntry({Username}, online:{Online}, status:{Status.JoinString(", ")}, playsThisGame:{PlaysThisGame})]";
}
