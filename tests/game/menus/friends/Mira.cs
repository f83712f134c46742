/*
 * Sets up a logged-in player without asking a service. LogIn puts a made-up token where the game
 * looks for it, and Knows then fills the rosters of friends and invitations. Friend, From and To
 * build the entries, with account IDs derived from the names, so that two entries for one name
 * mean the same person.
 */
using System.Security.Cryptography;
using System.Text;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.platform.authentication;
using zyv.core.platform.data;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace Tests;

/// <summary>A player who is logged in without any service. What the friends service would say of her, the test says in its place.</summary>
internal static class Mira
{
    private static readonly string ID = IdOf(nameof(Mira));

    /// <summary>
    /// Looked up anew on every use and not kept, so it belongs to the game that is running now.
    /// </summary>
    public static PlatformProvider Service => Finder.FindOrThrow<PlatformProvider>();

    public static void LogIn(string screenName = nameof(Mira)) => LogIn(new PlatformToken
    {
        AccountID = ID,
        Username = "mira@example.org",
        Signature = "signed",
        Attributes = new PlatformAttributes { ClientAttributes = new() { ["ScreenName"] = screenName, ["ScreenNameID"] = "4821" } },
    });

    /// <summary>
    /// Token, account and remembered names are set together. The token needs a username and a
    /// ScreenNameID among its attributes.
    /// </summary>
    public static void LogIn(PlatformToken token)
    {
        PlatformProvider.SetToken(token);
        AccountProvider.Find().Initialize(token.ToSerializableAccount());
        Prefs.RememberedUser.Set(token.Username!);
        Prefs.RememberedScreenname.Set(token.ScreenName);
        Prefs.RememberedScreennameID.Set($"{token.Attributes!.ClientAttributes!["ScreenNameID"]}");
    }

    /// <summary>Once she is logged in.</summary>
    public static void Knows(RosterEntry[] friends, params InvitationEntry[] invitations)
    {
        // From and To fill in only the other player's side; the empty one becomes Mira.
        // From("Zoe") thus gets Mira as its receiver. Without a token this fails, hence the login
        // first.
        foreach (var invitation in invitations)
        {
            invitation.From ??= PlatformProvider.Token!.AccountID;
            invitation.To ??= PlatformProvider.Token!.AccountID;
        }
        Service.Friends.UpdateFriends(friends);
        Service.Invitations.UpdateInvitations(invitations);
    }

    /// <summary>
    /// The same name gives the same account, so a second entry can change or remove the first.
    /// </summary>
    public static RosterEntry Friend(string name, bool isOnline = false, bool playsThisGame = true) =>
        new() { AccountID = IdOf(name), Username = $"{name}+1234", Online = isOnline, PlaysThisGame = playsThisGame };

    public static InvitationEntry From(string name) => new() { From = IdOf(name), FromUsername = $"{name}+1234" };

    public static InvitationEntry To(string name) => new() { To = IdOf(name), ToUsername = $"{name}+1234" };

    /// <summary>The same for a name in every run.</summary>
    private static string IdOf(string name) => $"{new Guid(MD5.HashData(Encoding.UTF8.GetBytes(name)))}";
}
