/*
 * Takes a press on a tile through a fixed order: a subclass may refuse it, a tile without subpage
 * data only causes a warning, and otherwise the subclass shows the page.
 */
using Stage;
using vorn.analytics.messages;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Opens the page behind a tile.</summary>
public abstract class ShowZoreDeroNews : Component
{
    /// <param name="tile">The tile that was pressed.</param>
    public void AttemptShowSubpage(SubscriptionProvider tile)
    {
        if (preventShowing())
            return;
        if (tile.Data?.TryGetOne<ZoreDeroTileNewsSubpageData>() is not { } page)
        {
            Log.Warning("No data set for subpage prompt. Not showing prompt.");
            return;
        }
        // Reported before showing, so the click counts even if the subclass then has no view for
        // the page.
        TileReport.Log(AnalyticsMOTDTile.Clicked, tile.Data, TileReport.OlderGame);
        showSubpage(page);
    }

    public void HideSubpage() => hideSubpage();

    protected abstract bool preventShowing();

    protected abstract void showSubpage(ZoreDeroTileNewsSubpageData? data);

    protected abstract void hideSubpage();
}
