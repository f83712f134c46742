using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Lets a control close the prompt without a result.</summary>
public class DismissablePromptBehaviour : PromptBehaviour<IDismissablePrompt>
{
    public void Event_Dismiss() => Dismiss();

    public void Dismiss() => Prompt.Dismiss();
}
