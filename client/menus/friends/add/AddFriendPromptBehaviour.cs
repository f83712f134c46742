/*
 * Passes the typed text through WantedFriend.Read in every frame, and lets the button and the
 * warning icon follow whether that gives a result. The prompt is resolved with what Read returns,
 * not with the raw text.
 */
using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lets an invitation go only to what may be an address, or a name with its friend code.</summary>
public sealed class AddFriendPromptBehaviour : PromptBehaviour<AddFriendPrompt>, IEveryFrame
{
    [Authored] internal TextField emailOrScreenName = null!;
    [Authored] internal SceneObject invalidInputIcon = null!;
    [Authored] internal Button addFriendButton = null!;

    private string? Wanted => WantedFriend.Read(emailOrScreenName.Text);

    public void Event_SendInvite() => Prompt.Resolve(Wanted);

    public void EveryFrame()
    {
        var isValid = Wanted is not null;
        // Written only on a change, though the check itself runs every frame.
        if (addFriendButton.Interactable != isValid)
            addFriendButton.Interactable = isValid;
        if (invalidInputIcon.IsActive == isValid)
            invalidInputIcon.IsActive = !isValid;
    }

    protected override void initialize()
    {
        emailOrScreenName.Text = Prompt.Draft;
        EveryFrame();
    }
}
