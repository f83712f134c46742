using Vesk.utils;

namespace zyv.core.ui.zelu.tooltips;

/// <summary>Tells what one kind of pointer rests on. Its version must move while the age grows, or no delay ever ends.</summary>
public interface ITooltipPressProcessor : IVersionedModel
{
    /// <summary>For how long, in the unit of the delays.</summary>
    float TooltipAge { get; }

    bool TooltipIsTouch { get; }

    ITooltipSource? CurrentTooltip { get; }
}
