using ravirorade.utils;
using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lets the request go only with a full address.</summary>
public sealed class ForgotPasswordPromptBehaviour : PromptBehaviour<ForgotPasswordPrompt>, IEveryFrame
{
    [Authored] internal TextField emailField = null!;
    [Authored] internal SceneObject badEmailIcon = null!;
    [Authored] internal Button submitButton = null!;

    // What was copied often brings a space along, which nobody sees.
    private string Email => emailField.Text.Trim();

    public void Event_SendReset() => Prompt.Resolve(Email);

    public void Event_Dismiss() => Prompt.Dismiss();

    public void EveryFrame()
    {
        var isEmail = ZOVConstants.EmailRegex.IsMatch(Email);
        submitButton.Interactable = isEmail;
        badEmailIcon.IsActive = !isEmail;
    }

    protected override void initialize()
    {
        emailField.Text = Prompt.Result;
        EveryFrame();
    }
}
