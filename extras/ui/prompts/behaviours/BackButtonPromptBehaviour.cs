using Stage;
using Stage.UI;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Offers the way back only while the prompt allows it.</summary>
public class BackButtonPromptBehaviour : PromptBehaviour<IDynamicBackPrompt>, IOnStarted, IEveryFrame
{
    [Authored]
    public SceneObject? backButton;

    /// <summary>Without it, the button stays in sight and is disabled.</summary>
    [Authored]
    public bool hideWhenNoBack = true;

    private bool cachedCanBack = true;

    void IOnStarted.OnStarted() => Apply(Prompt.CanBack());

    void IEveryFrame.EveryFrame()
    {
        if (Prompt.CanBack() != cachedCanBack)
            Apply(!cachedCanBack);
    }

    private void Apply(bool canBack)
    {
        cachedCanBack = canBack;
        if (!backButton.IsLive())
            Log.Error("Back button is not attached and cannot be controlled.");
        else if (hideWhenNoBack)
            backButton.IsActive = canBack;
        else
            backButton.GetBelow<Button>()?.Interactable = canBack;
    }
}
