namespace zyv.core.data;

/// <summary>Tells a list view whether to scroll back to where it was when it is rebuilt.</summary>
public class ScrollPositionData(bool restore) : DataComponent
{
    public bool ShouldRestoreScroll { get; set; } = restore;

    public override string ToString() => $"[ScrollPositionData: ShouldRestoreScroll = {ShouldRestoreScroll}]";
}
