using Stage;

namespace zyv.core.ui.zelu.tooltips;

/// <summary>Beside a source whose tooltip shall open sooner or later than the others. A negative delay leaves the usual one.</summary>
public class TooltipDelayOverride : Component
{
    [Authored] public float CursorDelay = -1;
    [Authored] public float TouchDelay = -1;
}
