using Stage;
using Vesk.json;
using zyv.core.platform.providers;

namespace zyv.core.platform.websocket.incoming;

/// <summary>All lists of the player at once.</summary>
public sealed class Profile : TypedMessage
{
    [JsonName("roster")] public RosterEntry[]? Friends;
    [JsonName("invitations")] public Invitations? Invitations;
    [JsonName("blocks")] public BlockedAccountEntry[]? BlockedUsers;
    [JsonName("maxRosterLimit")] public int MaxRosterLimit;

    static Profile() => Host.Made += static () => Self = null;

    /// <summary>Whoever is logged in here. It never travels.</summary>
    public static IUserEntry? Self { get; set; }
}
