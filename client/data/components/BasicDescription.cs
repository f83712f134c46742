/*
 * Holds a localizable text and a plain override, of which the override wins unless null or empty;
 * each setter replaces both and then marks the component dirty.
 */
using Vesk.utils.localization;

namespace zyv.core.data;

/// <summary>A description that is either translated when it is read, or shown as it stands.</summary>
public class BasicDescription(LocalizableText descriptionText) : DescriptionLookup
{
    private string? overrideDescription;

    public BasicDescription(string? unlocalizedText) : this(LocalizableText.Empty) => overrideDescription = unlocalizedText;

    /// <summary>
    /// Without clearing the override, the old plain text would still hide the new one.
    /// </summary>
    public void SetDescription(LocalizableText text)
    {
        (descriptionText, overrideDescription) = (text, null);
        markDirty();
    }

    public void SetDescriptionWithoutLocalization(string? text)
    {
        (descriptionText, overrideDescription) = (LocalizableText.Empty, text);
        markDirty();
    }

    protected override string description() => string.IsNullOrEmpty(overrideDescription) ? descriptionText.DisplayText : overrideDescription;

    /// <summary>
    /// While a plain text is shown, this is the ID of LocalizableText.Empty.
    /// </summary>
    protected override string descriptionKey() => descriptionText.ID;
}
