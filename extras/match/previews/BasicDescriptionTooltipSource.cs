using ravirorade.wyl;
using zyv.core.data;

namespace ravirorade.match.tooltips;

/// <summary>Beside a <see cref="ZOVTooltip"/>: gives it the description of the data that the object shows.</summary>
public sealed class BasicDescriptionTooltipSource : Subscriber<BasicDescription>, ITooltipSource
{
    public string? GetLocalizedTooltip() => Model?.Description;
}
