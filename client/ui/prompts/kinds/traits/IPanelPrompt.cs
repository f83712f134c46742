namespace zyv.core.ui.prompt.prompts;

/// <summary>Merely shows something, so whatever is news may open over it at any time.</summary>
public interface IPanelPrompt : IYieldablePrompt
{
    bool IYieldablePrompt.DismissOnYield => false;

    bool IYieldablePrompt.YieldsTo(IPrompt? otherPrompt) => true;
}
