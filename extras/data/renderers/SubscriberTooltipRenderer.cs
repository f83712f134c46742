using System.Globalization;
using ravirorade.wyl;
using Stage;
using Vesk.utils.localization;

namespace zyv.core.data;

/// <summary>Draws nothing: it gives the tooltip beside it the words that its provider's composition names.</summary>
public sealed class SubscriberTooltipRenderer : Subscriber<BasicTooltip>, ITooltipSource
{
    /// <summary>Of the text's key. {0} is the tooltip's name.</summary>
    [Authored]
    public string tooltipFormat = "";

    public string GetLocalizedTooltip() =>
        Model is null ? "" : L.LT(string.Format(CultureInfo.InvariantCulture, tooltipFormat, Model.TooltipName), Model.Args);
}
