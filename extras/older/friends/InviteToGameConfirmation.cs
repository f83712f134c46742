using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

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
            : Goto<ErrorDialog>().WithMessage(L.LT(ReasonIn(invitation.Status())));
        answer.ThenContinueTo<FriendListMenu>();
    }

    /// <summary>Whoever may not write to the friend is told why, here also without any wrapping.</summary>
    private static string ReasonIn(ErrorInfo status) => status is { Code: 403, Exception.Message: var reason } && ServiceWords.CanBeRead(reason)
        ? reason
        : Refusal.ReasonIn(status, otherwise: "dialogmessages.invitetogame.failure");
}
