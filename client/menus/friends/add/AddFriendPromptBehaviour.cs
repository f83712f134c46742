using ravirorade.utils;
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

    /// <summary>What was copied from a message often brings a space along.</summary>
    private string Input => emailOrScreenName.Text.Trim();

    public void Event_SendInvite() => Prompt.Resolve(Input);

    public void EveryFrame()
    {
        var isValid = ZOVConstants.EmailRegex.IsMatch(Input) || ZOVConstants.ScreenNameRegex.IsMatch(Input);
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
