using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;

namespace vorn.src.menus.friendList;

/// <summary>The friends, below those who have been invited or wait for an answer. It also tells the name by which others find the player.</summary>
public class FriendListMenu : FriendListRenderer
{
    /// <summary>What this game is called in the mail to a friend who doesn't play it yet.</summary>
    [Authored] protected internal string client = "";

    [Authored] protected internal Label? fullUsername;

    private static string OwnFullName => $"{(string)Prefs.RememberedScreenname}+{(string)Prefs.RememberedScreennameID}";

    public void AddFriend() => Goto<AddFriendDialog>();

    public void CopyUsernameToClipboard() => Clipboard.SetText(OwnFullName);

    /// <summary>Has the service write to a friend who doesn't play this game yet.</summary>
    public void InviteToGame(string accountID) => StartRoutine(Invite(accountID));

    protected override IEnumerator show()
    {
        if (fullUsername.IsLive())
            (fullUsername.IsRaw, fullUsername.Text) = (true, OwnFullName);
        return base.show();
    }

    protected override int renderersCount() => base.renderersCount() + (provider?.Invitations.All.Count ?? 0);

    protected override int populatePreFriendRenderers(int startingIndex)
    {
        foreach (var invitation in provider?.Invitations.SentInvitations ?? [])
            Row(startingIndex++).ConfigureSentInvitation(invitation);
        foreach (var invitation in provider?.Invitations.ReceivedInvitations ?? [])
            Row(startingIndex++).ConfigureReceivedInvitation(invitation);
        return startingIndex;
    }

    private IEnumerator Invite(string accountID)
    {
        var invitation = FriendCalls.InviteToGame(accountID, client);
        yield return invitation;
        if (invitation.Status().Succeeded)
            Push<OkDialog>().WithMessage(L.LT("dialogmessages.invitefriend.success"), L.LT("success"));
        else
            Push<ErrorDialog>().WithMessage(L.LT(Refusal.ReasonIn(invitation.Status(), otherwise: "dialogmessages.invitefriend.failure")));
    }
}
