/*
 * Prompts for a friend's address or name, sends the invitation, tells the player how it went and
 * then starts the friends list again. The static draft outlives a single run, so the next prompt
 * can open with the text of a failed attempt. A subclass can change where the flow leads through
 * backToList, but not the steps before it.
 */
using System.Collections;
using marro.src.account;
using platformCore.friend;
using ravirorade.menus.prompts;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Asks somebody, by address or by name, to be the player's friend.</summary>
public class RunAddFriendFlow : FriendsStep
{
    // What found nobody, or couldn't be sent, is there again to be corrected by whoever has typed it.
    private static (AccountID? Writer, string Friend) draft = (null, "");

    static RunAddFriendFlow() => Host.Made += static () => draft = (null, "");

    protected sealed override IEnumerator execute()
    {
        var player = AccountUtils.GetLocalAccountID();
        // The draft is offered only to the account that typed it; after a change of login the
        // field starts empty.
        var form = new AddFriendPrompt { Draft = draft.Writer == player ? draft.Friend : "" };
        yield return Show(form);
        if (form.Result is { } friend)
        {
            Report("FriendAdded", friend);
            var invitation = new SendFriendInvitation(friend);
            yield return Await(invitation);

            // Whoever stops waiting leaves it on its way.
            var status = invitation.Completed ? invitation.Status() : FriendRequest.NoAnswer;
            // Success or the player's own name clears the draft, while any other failure, NoAnswer
            // included, keeps the text.
            draft = (player, status.Succeeded || IsOwn(friend) ? "" : friend);
            yield return Say(HowItWent(friend, status));
        }
        GoOnWith(backToList());
    }

    protected virtual Command backToList() => new RunFriendsListFlow(shouldRestoreScroll: true);

    /// <summary>
    /// Without an initialized account this is false, so the player's own name is then handled like
    /// any other.
    /// </summary>
    private static bool IsOwn(string name) => AccountProvider.Find() is { Initialized: true, Account: var account }
        && (name.Equals(account.Username, StringComparison.OrdinalIgnoreCase) || name.Equals(account.FullName(), StringComparison.OrdinalIgnoreCase));

    private static string HowItWent(string friend, ErrorInfo status)
    {
        if (status.Succeeded)
            return "friends.invitationSent";
        Log.Info($"[RunAddFriendFlow] error: {status.Code}");
        if (IsOwn(friend))
            return "friends.add.own";
        return status.Code == FriendRequest.NotFound ? "dialogmessages.addfriend.accountnotfound" : "dialogmessages.addfriend.invitefailure";
    }
}
