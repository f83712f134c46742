/*
 * On a click, opens the model's address in the browser and then reports the click along with the
 * tile's base data; a missing model or an empty address only logs a warning.
 */
using Stage;
using vorn.analytics.messages;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;

namespace lib.duzarozuv;

/// <summary>Opens the web address of a tile's page.</summary>
public sealed class DuzaRozuvURLRenderer : Subscriber<UrlData>
{
    public void Event_OnClick()
    {
        if (Model is not { Url: { Length: > 0 } address })
        {
            Log.Warning("No Url Provided");
            return;
        }
        Host.Current.OpenInBrowser(address);
        TileReport.Log(AnalyticsMOTDTile.LinkClicked, Data?.TryGetOne<ZoreDeroTileBaseData>(), address, "News", TileReport.OlderGame);
    }
}
