/*
 * Draws one row of a friend list and carries out what its buttons ask. The list calls one of the
 * Configure methods, which all end in Show, and that stores the account the buttons act on later.
 * Rows are used again for other people whenever the list updates, so each Configure method has to
 * replace whatever the last one left. Requests to the service go through FriendCalls, and other
 * screens are reached by way of the dialog above the row.
 */
using System.Collections;
using platformCore.friend;
using ravirorade.ui;
using ravirorade.utils;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.platform.websocket.incoming;

namespace vorn.src.menus.friendList;

/// <summary>A friend, or somebody who may become one. The animator's flags give the row its signs and buttons.</summary>
public class FriendListMenuItem : Component
{
    /// <summary>
    /// The constants are parameter names in the animator, so a change here needs the same change
    /// there. FriendInvitationMenuItem uses this one too.
    /// </summary>
    internal const string Online = "Online";
    internal const string DoesntOwnGame = "DoesntOwnGame";
    internal const string Invitation = "Invitation";
    internal const string SentInvitation = "SentInvitation";
    internal const string Highlighted = "Highlighted";

    private static readonly string[] Flags = [Online, DoesntOwnGame, Invitation, SentInvitation, Highlighted];

    [Authored] protected internal Animator animator = null!;
    [Authored] protected internal Label nameLabel = null!;
    [Authored] protected internal OnlineStatusIndicator statusIndicator = null!;

    /// <summary>Of the other player.</summary>
    public string accountID { get; private set; } = "";

    /// <summary>None while the two are no friends yet.</summary>
    public RosterEntry? displayedFriend { get; private set; }

    public static string usernameWithoutCode(string? accountName) => SanitizedTextUtils.SanitizedUsername(accountName) ?? "";

    public void Configure(RosterEntry friend, bool highlighted)
    {
        displayedFriend = friend;
        var name = usernameWithoutCode(friend.Username);
        // A flag that doesn't apply is passed as "", which matches none of Flags. A friend who is
        // online, plays this game and isn't highlighted gives "Online", "", "": one flag is set
        // and four are cleared.
        Show(friend.AccountID, name, name,
            friend.Online ? Online : "", friend.PlaysThisGame ? "" : DoesntOwnGame, highlighted ? Highlighted : "");
        statusIndicator.SetStatus(friend.Online);
    }

    /// <summary>
    /// The other player is the receiver here and the sender below, so accountID is never the
    /// player's own side of the invitation.
    /// </summary>
    public void ConfigureSentInvitation(InvitationEntry invitation) =>
        ShowInvitation(invitation.To, invitation.ToUsername, "friends.waitingForAcceptance", SentInvitation);

    public void ConfigureReceivedInvitation(InvitationEntry invitation) =>
        ShowInvitation(invitation.From, invitation.FromUsername, "friend.request.from", Invitation);

    public void AcceptInvite() => Answer("FriendInvite", new AcceptFriendInvitation(accountID), "dialogmessages.acceptfriend.failure");

    public void DeclineInvite() => Answer("FriendInviteDeclined", new DeclineFriendInvitation(accountID), "dialogmessages.declinefriend.failure");

    public void RemoveFriend() => GetAbove<DialogRenderer>()!.Goto(Finder.FindOrThrow<RemoveFriendConfirmation>().ForAccount(accountID));

    public void InviteToGame() => Finder.FindOrThrow<FriendListMenu>().InviteToGame(accountID);

    /// <summary>Leads to a new game with this friend.</summary>
    public void CreateGameWithFriend()
    {
        // Init comes before the screens change, so the seats are filled when the game screen shows
        // after the login form. The friend gets seat 0, and the nulls leave seats 1 and 2 free.
        Finder.FindOrThrow<CreateFriendGame>().Init([displayedFriend, null, null]);
        GetAbove<DialogRenderer>()!.Goto<LoginForm>().ThenContinueTo<CreateFriendGame>();
    }

    /// <summary>In a <see cref="FriendSelectMenu"/>.</summary>
    public void Event_Select() => GetAbove<FriendSelectMenu>()!.SelectEntry(displayedFriend!);

    /// <summary>The place for a picture of that player.</summary>
    protected virtual void Portray(string name)
    {
    }

    private void Answer(string eventName, FriendRequest answer, string failureKey)
    {
        var list = Finder.FindOrThrow<FriendListMenu>();
        // Change logs the event at once, and the request is waited for in Send. Only a failure is
        // told here; after a success the rows follow when the provider reports its lists updated.
        var sending = FriendCalls.Change(eventName, accountID, answer);
        list.StartRoutine(Send());

        // Not on the row, which may be gone before the answer has got through.
        IEnumerator Send()
        {
            yield return sending;
            if (sending.Status().Failed)
                list.Push<ErrorDialog>().WithMessage(L.LT(failureKey));
        }
    }

    private void ShowInvitation(string? account, string? username, string textKey, string flag)
    {
        // The row may have shown a friend before.
        displayedFriend = null;
        var name = usernameWithoutCode(username);
        Show(account, name, L.LT(textKey, name), flag);
        statusIndicator.Hide();
    }

    private void Show(string? account, string name, string text, params string[] flags)
    {
        accountID = account ?? "";
        (nameLabel.IsRaw, nameLabel.Text) = (true, text);
        Portray(name);

        // An animator forgets its flags while it is inactive.
        if (!animator.gameObject.IsActiveInHierarchy)
            return;
        // Flags that weren't passed are set to false, or a row that showed an invitation would
        // keep its buttons when it next shows a friend.
        foreach (var flag in Flags)
            animator.SetBool(flag, flags.Contains(flag));
    }
}
