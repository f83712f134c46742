/*
 * Sends a friend invitation to whoever the text field names. WantedFriend.Read judges the text:
 * null keeps the button off, anything else turns it on. AddFriend starts the invitation flow and
 * passes Empty along, so that the flow can clear the field.
 */
using System.Collections;
using ravirorade.menus;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;

namespace vorn.src.menus.friendList;

/// <summary>Asks for the address or the full name of somebody who should become a friend.</summary>
public class AddFriendDialog : DialogRenderer, IEveryFrame
{
    [Authored] protected internal TextField emailOrScreenname = null!;
    [Authored] protected internal Button addFriend = null!;

    private string? Wanted => WantedFriend.Read(emailOrScreenname.Text);

    public void EveryFrame()
    {
        var isValid = Wanted is not null;
        // Sets the button only when its state has to change.
        if (Visible && addFriend.Interactable != isValid)
            addFriend.Interactable = isValid;
    }

    public void AddFriend() => StartRoutine(new SendFriendInvitationUIFlow(Wanted ?? "", Empty));

    public void Back() => GoBack();

    public override IEnumerator Show()
    {
        // Removes what an earlier showing may have left.
        Empty();
        yield return base.Show();
        isModal = true;
    }

    private void Empty() => emailOrScreenname.Text = "";
}
