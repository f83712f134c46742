using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.localization;
using zyv.core.data;

namespace ravirorade.match;

/// <summary>On the playmat: what the prompt says while somebody else is asked.</summary>
public class OpponentActivityData(IAttribute<LocalizableTextVariables> nonPromptText) : DataComponent, IVersionedModel
{
    public LocalizableText? ActivityText => nonPromptText.Value;

    public ulong Version => nonPromptText.Version;
}
