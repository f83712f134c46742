using zyv.core.ui.prompt.behaviours;

namespace lib;

/// <summary>Lets a control close the <see cref="DuzaRozuvTilesPrompt"/>.</summary>
public sealed class DuzaRozuvTilesPromptBehavior : PromptBehaviour<DuzaRozuvTilesPrompt>
{
    public void Event_Dismiss() => Prompt.Dismiss();
}
