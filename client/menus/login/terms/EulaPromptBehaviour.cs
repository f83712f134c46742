using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Shows the controls of somebody who must decide, or hides them from somebody who only reads. The template says when the button can be used.</summary>
public sealed class EulaPromptBehaviour : PromptBehaviour<EulaPrompt>
{
    [Authored] internal Button? proceedWithRequirementsButton;
    [Authored] internal Toggle? acceptTerms;
    [Authored] internal Toggle? requestMarketing;

    public void Event_AcceptTerms()
    {
        if (proceedWithRequirementsButton is { Interactable: true })
            Prompt.Resolve((acceptTerms is { IsOn: true }, requestMarketing is { IsOn: true }));
    }

    public void Event_Dismiss() => Prompt.Dismiss();

    /// <summary>Nothing is accepted yet, and the button waits for that.</summary>
    internal static void ShowLoginRequirements(bool areShown, Button? proceed, Toggle? accept, Toggle? requestNews)
    {
        foreach (var control in (Selectable?[])[proceed, accept, requestNews])
            control?.gameObject.IsActive = areShown;
        proceed?.Interactable = false;
        accept?.IsOn = false;
        requestNews?.IsOn = true;
    }

    protected override void initialize() => ShowLoginRequirements(Prompt.ActionRequired, proceedWithRequirementsButton, acceptTerms, requestMarketing);
}
