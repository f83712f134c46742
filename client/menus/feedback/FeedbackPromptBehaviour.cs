using marro.src.account;
using ravirorade.utils;
using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.settings;

/// <summary>Lets feedback go only when it has a text and a sender. A player who is logged in isn't asked for an address.</summary>
public sealed class FeedbackPromptBehaviour : PromptBehaviour<FeedbackPrompt>, IEveryFrame
{
    [Authored] internal TextField feedbackInput = null!;
    [Authored] internal TextField emailInput = null!;
    [Authored] internal SceneObject emailUI = null!;
    [Authored] internal Button sendFeedbackButton = null!;
    [Authored] internal SceneObject badEmailIcon = null!;

    public void Event_SendFeedback() => Prompt.Resolve((emailInput.Text.Trim(), feedbackInput.Text));

    public void Event_Dismiss() => Prompt.Dismiss();

    public void EveryFrame()
    {
        // A login may end while somebody writes. When the next comes by itself, an address may be half typed.
        emailUI.IsActive |= !AccountUtils.IsLoggedIn();
        var hasSender = AccountUtils.IsLoggedIn() || ZOVConstants.EmailRegex.IsMatch(emailInput.Text);
        sendFeedbackButton.Interactable = hasSender && feedbackInput.Text != "";
        badEmailIcon.IsActive = !hasSender;
        Prompt.Draft = (emailInput.Text, feedbackInput.Text);
    }

    protected override void initialize()
    {
        (emailInput.Text, feedbackInput.Text) = Prompt.Draft;
        emailUI.IsActive = !AccountUtils.IsLoggedIn();
        EveryFrame();
    }
}
