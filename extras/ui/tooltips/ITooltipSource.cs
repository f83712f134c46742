/*
 * Narrows the current tooltip contracts to this namespace's own source type, and still answers
 * callers of the base interface with the same source.
 */
using Current = zyv.core.ui.zelu.tooltips;

namespace zyv.core.ui.tooltips;

/// <summary>A source that the <see cref="InputManagerTooltipProcessor"/> finds.</summary>
public interface ITooltipSource : Current.ITooltipSource;

public interface ITooltipPressProcessor : Current.ITooltipPressProcessor
{
    new ITooltipSource? CurrentTooltip { get; }

    Current.ITooltipSource? Current.ITooltipPressProcessor.CurrentTooltip => CurrentTooltip;
}
