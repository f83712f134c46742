using Stage;
using Stage.UI;
using Current = zyv.core.ui.zelu.tooltips;

namespace zyv.core.ui.tooltips;

public abstract class TooltipSource : Current.TooltipSource, ITooltipSource;

/// <summary>A tooltip that is just a text.</summary>
public sealed class StringTooltipSource : Current.StringTooltipSource, ITooltipSource, IOnStarted
{
    public void OnStarted()
    {
        if (ZYVApplication.isEditor)
            Log.Warning("Obsolete StringTooltipSource used. Use the new version!");
    }
}

/// <summary>Has a second text for when the control beside it is not interactable, and changes over while it is shown.</summary>
public sealed class SelectableStringTooltipSource : TooltipSource, IOnStarted
{
    [Authored] internal string tooltipString = "";
    [Authored] internal string disabledTooltipString = "";

    private Selectable selectable = null!;
    private bool lastKnownState;

    public override ulong Version
    {
        get
        {
            if (lastKnownState != selectable.Interactable)
            {
                lastKnownState = selectable.Interactable;
                markDirty();
            }
            return base.Version;
        }
    }

    public void OnStarted() => Log.Warning("Obsolete SelectableStringTooltipSource used. Use the new version!");

    protected override void awake()
    {
        selectable = this.GetComponentOrThrow<Selectable>();
        lastKnownState = selectable.Interactable;
    }

    protected override object? getData() => selectable.Interactable ? tooltipString : disabledTooltipString;
}

/// <summary>Has a second text for when the control beside it can't be used, for whatever reason. An open tooltip doesn't change over.</summary>
public sealed class InteractableButtonTooltipSource : Current.StringTooltipSource, ITooltipSource, IOnStarted
{
    [Authored]
    internal string disabledTooltipString = "";

    private Selectable selectable = null!;

    public void OnStarted() => Log.Warning("Obsolete InteractableButtonTooltipSource used. Use SelectableStringTooltipSource instead.");

    protected override void awake() => selectable = this.GetComponentOrThrow<Selectable>();

    protected override object? getData() => selectable.IsUsable ? TooltipString : disabledTooltipString;
}

/// <summary>Has a second text for when the toggle beside it is off, and changes over while it is shown.</summary>
public sealed class ToggleActiveTooltipSource : Current.StringTooltipSource, ITooltipSource, IOnStarted
{
    [Authored]
    private string disabledTooltipString = "";

    private Toggle toggle = null!;

    public string DisabledTooltipString
    {
        get => disabledTooltipString;
        set
        {
            disabledTooltipString = value;
            markDirty();
        }
    }

    public void OnStarted()
    {
        Log.Warning("Obsolete ToggleActiveTooltipSource used. Use ToggleStringTooltipSource instead.");
        toggle.onChanged.Add(_ => markDirty());
    }

    protected override void awake() => toggle = this.GetComponentOrThrow<Toggle>();

    protected override object? getData() => toggle.IsOn ? TooltipString : disabledTooltipString;
}
