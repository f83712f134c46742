/*
 * Offers true and false over data that are given whole or built from a message; without either,
 * PromptData is null.
 */
using zyv.core.data;

namespace zyv.core.ui.prompt.prompts;

/// <summary>Yes or no. Unanswered, it reads as no.</summary>
public class ConfirmOrDenyPrompt() : ChoicePrompt<bool>([true, false]), IPromptWithData
{
    public ConfirmOrDenyPrompt(LocalizedString message) : this(PromptTexts.AsData(message, title: null)) { }

    public ConfirmOrDenyPrompt(DataComposition promptData) : this() => PromptData = promptData;

    public virtual DataComposition? PromptData { get; }

    /// <summary>
    /// Changes this same prompt, and further calls add tags without replacing earlier ones.
    /// </summary>
    public ConfirmOrDenyPrompt WithFlavor(string flavor)
    {
        addTags(flavor);
        return this;
    }
}
