using System.Collections;
using ravirorade.menus;
using ravirorade.utils;
using Stage;
using Stage.UI;

namespace vorn.src.menus.friendList;

/// <summary>Asks for the address or the full name of somebody who should become a friend.</summary>
public class AddFriendDialog : DialogRenderer, IEveryFrame
{
    [Authored] protected internal TextField emailOrScreenname = null!;
    [Authored] protected internal Button addFriend = null!;

    /// <summary>What was copied from a message often brings a space along.</summary>
    private string Input => emailOrScreenname.Text.Trim();

    public void EveryFrame()
    {
        var isValid = ZOVConstants.EmailRegex.IsMatch(Input) || ZOVConstants.ScreenNameRegex.IsMatch(Input);
        if (Visible && addFriend.Interactable != isValid)
            addFriend.Interactable = isValid;
    }

    public void AddFriend() => StartRoutine(new SendFriendInvitationUIFlow(Input, Empty));

    public void Back() => GoBack();

    public override IEnumerator Show()
    {
        Empty();
        yield return base.Show();
        isModal = true;
    }

    private void Empty() => emailOrScreenname.Text = "";
}
