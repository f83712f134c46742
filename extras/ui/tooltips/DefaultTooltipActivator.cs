/*
 * Passes its delays and press processors unchanged to the current activator, and adds only a
 * warning to the log at each construction.
 */
using Stage;
using Current = zyv.core.ui.zelu.tooltips;

namespace zyv.core.ui.tooltips;

/// <inheritdoc/>
public sealed class DefaultTooltipActivator : Current.TooltipActivator
{
    public DefaultTooltipActivator(float cursorDelay, float touchDelay, params IEnumerable<Current.ITooltipPressProcessor> processors)
        : base(cursorDelay, touchDelay, processors) =>
        Log.Warning("Obsolete DefaultTooltipActivator used. Use StringTooltipActivator instead!");
}
