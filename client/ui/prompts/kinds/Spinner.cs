using zyv.core.data;

namespace zyv.core.ui.prompt.prompts;

/// <summary>Shows that the game is busy, until its owner stops it. Further spinners may open over it; all else waits.</summary>
public class Spinner(LocalizedString? shownMessage = null, LocalizedString? shownTitle = null) : IPromptWithData, IYieldablePrompt, IFreshRidePrompt
{
    public LocalizedString? ShownMessage { get; } = shownMessage;

    public LocalizedString? ShownTitle { get; } = shownTitle;

    public virtual DataComposition PromptData { get; } = PromptTexts.AsData(shownMessage, shownTitle);

    public virtual bool Resolved { get; protected set; }

    public virtual bool DismissOnYield => false;

    public virtual bool TheySeenMe { get; set; }

    public virtual bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is Spinner;

    public void Stop() => Resolved = true;
}

/// <summary>A spinner whose look is chosen by <see cref="PromptFlavors"/>: a curtain, a small icon, a wheel over a night.</summary>
public class FlavoredSpinner(IEnumerable<string> flavors, LocalizedString? shownMessage = null, LocalizedString? shownTitle = null)
    : Spinner(shownMessage, shownTitle), IPrefabPrompt
{
    public FlavoredSpinner(string flavor, LocalizedString? shownMessage = null, LocalizedString? shownTitle = null)
        : this([flavor], shownMessage, shownTitle) { }

    public virtual IEnumerable<string> PrefabLookupTags { get; } = [.. flavors];
}
