using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus.friendList;

/// <summary>Asks before the service writes to a friend who doesn't play this game yet.</summary>
public class InviteToGameConfirmation : DialogRenderer
{
    /// <summary>What this game is called in that mail.</summary>
    [Authored] protected internal string client = "";

    [Authored] protected internal Label? title;

    /// <summary>Of the friend.</summary>
    public string accountID { get; private set; } = "";

    public InviteToGameConfirmation ForAccount(string accountID)
    {
        this.accountID = accountID;
        title?.Text = FriendCalls.TitleFor("older.friends.invite.title", accountID);
        return this;
    }

    public void InviteToGame() => StartRoutine(Invite());

    private IEnumerator Invite()
    {
        var invitation = FriendCalls.InviteToGame(accountID, client);
        yield return invitation;
        ConfirmDialog answer = invitation.Status().Succeeded
            ? Goto<OkDialog>().WithMessage(L.LT("dialogmessages.invitetogame.success"), L.LT("success"))
            : Goto<ErrorDialog>().WithMessage(L.LT(Refusal.ReasonIn(invitation.Status(), otherwise: "dialogmessages.invitetogame.failure")));
        answer.ThenContinueTo<FriendListMenu>();
    }
}
