using vorn.analytics.messages;
using zyv.core.duzaRozuv;

namespace lib.duzarozuv;

/// <summary>Lists the news, and reports which ones the player gets to see.</summary>
public class DuzaRozuvNewsTilesDialogRenderer : DuzaRozuvTilesDialogRenderer
{
    protected override void buildTiles()
    {
        base.buildTiles();
        foreach (var tile in provider.DuzaRozuvData.Where(static tile => TypeOf(tile) == DuzaRozuvProvider.newsType))
            TileReport.Log(AnalyticsMOTDTile.Shown, tile, TileReport.OlderGame);
    }
}
