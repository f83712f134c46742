using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Networking.selection.targetinformation;

/// <summary>One step of a selection: what may be chosen, and by whom.</summary>
[TypeHinting("name")]
public abstract class TargetInformation
{
    /// <summary>A step that doesn't take part counts as answered; nobody is asked.</summary>
    [JsonName("selected")] public bool Selected = true;

    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("overrideKind")] public string? OverrideKind;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;
    [JsonName("targetPrompt")] public LocalizableTextVariables? TargetPrompt;

    public string GetKind() => OverrideKind ?? GetType().Name;
}
