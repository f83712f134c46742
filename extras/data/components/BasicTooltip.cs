namespace zyv.core.data;

/// <summary>Names the text of a tooltip, and holds what is filled into it.</summary>
public class BasicTooltip(string tooltipName = "", params object?[] args) : VersionedDataComponent
{
    public string TooltipName { get; private set; } = tooltipName;

    public object?[] Args { get; private set; } = args;

    public void SetTooltip(string tooltipName, params object?[] args)
    {
        (TooltipName, Args) = (tooltipName, args);
        markDirty();
    }

    public override string ToString() => $"TooltipName: {TooltipName}\nArgs:{string.Concat(Args.Select(arg => $"{arg} "))}";
}
