using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.match.prompt.prompts;

/// <summary>Something to read that needs no class of its own: its tags choose the template, and its data fill it.</summary>
public class FlavoredDismissablePrompt : DismissablePrompt, IPromptWithData, IFreshRidePrompt
{
    public FlavoredDismissablePrompt(DataComposition data, IEnumerable<string> additionalTags)
    {
        PromptData = data;
        addTags(additionalTags);
    }

    public FlavoredDismissablePrompt(DataComposition data, string flavor) : this(data, [flavor]) { }

    /// <param name="additionalTags">Without any list, it is a plain message.</param>
    public FlavoredDismissablePrompt(LocalizedString? text, LocalizedString? title, IEnumerable<string>? additionalTags = null)
        : this(PromptTexts.AsData(text, title), additionalTags ?? [PromptFlavors.GenericPrompt]) { }

    public virtual DataComposition PromptData { get; }

    public virtual bool TheySeenMe { get; set; }
}
