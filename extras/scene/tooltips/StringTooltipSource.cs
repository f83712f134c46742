using Stage;

namespace zyv.core.ui.zelu.tooltips;

/// <summary>A tooltip that is just a text.</summary>
public class StringTooltipSource : TooltipSource
{
    [Authored]
    private string tooltipString = "";

    /// <summary>Setting the same text counts as a change too.</summary>
    public string TooltipString
    {
        get => tooltipString;
        set
        {
            tooltipString = value;
            markDirty();
        }
    }

    protected override object? getData() => tooltipString;
}
