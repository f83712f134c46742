using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.tutorial;

/// <summary>What the narrator says. It lets any other prompt come before it, and is still there afterwards.</summary>
/// <param name="dialogType">Also a tag of its template.</param>
public class TutorialPrompt(DataComposition data, string dialogType, IEnumerable<string> additionalTags)
    : FlavoredDismissablePrompt(data, [.. additionalTags, dialogType]), IYieldablePrompt
{
    public TutorialPrompt(DataComposition data, string dialogType) : this(data, dialogType, []) { }

    public string DialogType => dialogType;

    /// <summary>False lets the match go on under a dialog that waits for the player.</summary>
    public bool HoldsMatch { get; set; } = true;

    public bool DismissOnYield => false;

    public bool YieldsTo(IPrompt? otherPrompt) => true;
}
