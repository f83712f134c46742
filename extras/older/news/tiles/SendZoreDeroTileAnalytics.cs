/*
 * Logs a click on a tile together with the position found for it. Both enabling and a change of
 * model try to find that position, since the model may be missing at first. A position given by
 * the scene is not replaced, and a click without a model logs nothing.
 */
using Stage;
using vorn.analytics;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;

namespace zyv.core.duzaRozuv;

/// <summary>Reports that a tile was pressed, and where it stood when it was first shown.</summary>
public sealed class SendZoreDeroTileAnalytics : Subscriber<ZoreDeroTileBaseData>
{
    public const string displayTypePrompt = "ZoreDeroPrompt";
    public const string displayTypeLanding = "ZoreDeroLanding";

    private const int Unknown = -1;

    /// <summary>One of the constants here.</summary>
    [Authored]
    public string displayType = "";

    /// <summary>Found by itself, unless the scene gives it.</summary>
    [Authored]
    public int tilePosition = Unknown;

    public void Event_SendTileClickedAnalytics()
    {
        if (Model is { } tile)
            AnalyticsManager.LogAnalyticsMessage(new AnalyticsZoreDeroTile("ZoreDeroTileClicked", displayType, tile.ID, tile.InternalName, tile.Priority, tilePosition));
    }

    protected override void onEnable()
    {
        base.onEnable();
        FindPosition();
    }

    protected override void modelChanged()
    {
        base.modelChanged();
        FindPosition();
    }

    private void FindPosition()
    {
        // The first position found stays, even if the tile later moves or gets another model.
        if (tilePosition != Unknown || Model is null)
            return;
        if (displayType == displayTypePrompt)
            tilePosition = PositionInPrompt(Model.GetTileHash());
        // Reached for other display types, and for a prompt whose provider or tile wasn't found,
        // as FindIndex also gives -1; the place among the siblings then counts.
        if (tilePosition == Unknown)
            tilePosition = transform.Index;
    }

    private static int PositionInPrompt(int tileHash) => Finder.TryFind<DuzaRozuvProvider>(out var provider)
        ? provider.DuzaRozuvPromptData.ToList().FindIndex(tile => tile.TryGetOne<ZoreDeroTileBaseData>()?.GetTileHash() == tileHash)
        : Unknown;
}
