using Stage;

namespace zyv.core.ui.tooltips;

/// <summary>No activator heeds it: they look for <see cref="zelu.tooltips.TooltipDelayOverride"/>.</summary>
public sealed class TooltipDelayOverride : Component, IOnStarted
{
    [Authored] public float CursorDelay = -1;
    [Authored] public float TouchDelay = -1;

    public void OnStarted() => Log.Warning("Obsolete TooltipDelayOverride used. Use the new version!");
}
