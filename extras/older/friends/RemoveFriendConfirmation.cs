/*
 * Asks about one friend and, once confirmed, has the service end the friendship. ForAccount must
 * come before the dialog shows, since it sets both the title and the account that Remove sends.
 * Success leads back, while a failure leads through an error dialog to the friend list.
 */
using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus.friendList;

/// <summary>Asks before a friendship ends.</summary>
public class RemoveFriendConfirmation : DialogRenderer
{
    [Authored] protected internal Label? title;

    /// <summary>Of the friend.</summary>
    public string accountID { get; private set; } = "";

    /// <summary>
    /// Returns itself so that the call can stand inside Goto, as in FriendListMenuItem.
    /// </summary>
    public RemoveFriendConfirmation ForAccount(string accountID)
    {
        this.accountID = accountID;
        title?.Text = FriendCalls.TitleFor("friends.remove.title", accountID);
        return this;
    }

    public void RemoveFriend() => StartRoutine(Remove());

    public override IEnumerator Show()
    {
        yield return base.Show();
        isModal = true;
    }

    private IEnumerator Remove()
    {
        // The event is logged before the answer is known, so failed removals are logged too.
        var removal = FriendCalls.Change("FriendRemoved", accountID, new platformCore.friend.RemoveFriend(accountID));
        yield return removal;
        if (removal.Status().Succeeded)
            GoBack();
        else
            Goto<ErrorDialog>().WithMessage(L.LT("dialogmessages.removefriend.failure")).ThenContinueTo<FriendListMenu>();
    }
}
