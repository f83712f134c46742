using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;

namespace lib.duzarozuv;

/// <summary>Shows the most urgent alert: that of the lowest priority number. The highest number there is hides an alert.</summary>
public class DuzaRozuvAlertDialogRenderer : DuzaRozuvTilesDialogRenderer
{
    /// <summary>The flag by which the dialog's animator brings in the alert.</summary>
    public const string SubmenuVisible = "SubmenuVisible";

    protected override void buildTiles()
    {
        animator.SetBool(SubmenuVisible, true);
        if (getTileTemplate() is not { } view)
            return;

        var alert = provider.DuzaRozuvData.Where(static tile => TypeOf(tile) == ZoreDeroTypeData.Alert && PriorityOf(tile) < int.MaxValue).MinBy(PriorityOf);
        if (alert is not null)
            view.Data = alert;
        view.gameObject.IsActive = alert is not null;
    }

    protected override void clearTiles() => getTileTemplate()?.gameObject.IsActive = false;

    private static int PriorityOf(DataComposition tile) => tile.GetOne<ZoreDeroTileBaseData>().Priority;
}
