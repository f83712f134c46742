/*
 * Turns a tile of the feed into a DataComposition, by one path for alerts and another for all
 * other tiles. Both need Properties and TileType to be there, as neither is checked here. Both put
 * one base data object into the composition and into its page data, so pages made later are cloned
 * from the same object that ChangeLayout alters.
 */
using localization;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;
using static zyv.core.duzaRozuv.DuzaRozuvProvider;

namespace zyv.core.duzaRozuv;

/// <summary>Makes of what the feed sends what the menus show.</summary>
internal static class TileCompositions
{
    /// <summary>
    /// "Shop" and "shop" both give "shop", whatever the player's culture. A null typeName throws.
    /// </summary>
    public static string TypeOf(ZoreDeroTile tile) => tile.Properties!.TileType!.typeName!.ToLowerInvariant();

    /// <summary>
    /// Each text is the feed's ID if that isn't empty, else a key built from PrefabName if the game
    /// has it, else "". For a PrefabName "x" the header's key is "duzarozuv.x.alert.tile.header".
    /// </summary>
    public static DataComposition OfAlert(ZoreDeroTile tile)
    {
        var (type, baseData) = (tile.Properties!.TileType!, BaseDataOf(tile));
        return new DataComposition(
            baseData,
            new ZoreDeroTypeData(ZoreDeroTypeData.Alert),
            new BasicName(IdOf(type.SubPageTitle) ?? OwnKey($"duzarozuv.{type.PrefabName}.alert.tile.header")),
            new BasicDescription(new LocalizableText(IdOf(type.SubPageDescription) ?? OwnKey($"duzarozuv.{type.PrefabName}"))),
            new DuzaRozuvPrefabData(type.PrefabName ?? ""),
            new ZoreDeroTileNewsSubpageData(type, baseData),
            new ZoreDeroTileHashData(baseData.GetTileHash()));
    }

    public static DataComposition OfTile(ZoreDeroTile tile)
    {
        var (type, baseData) = (tile.Properties!.TileType!, BaseDataOf(tile));
        var composition = new DataComposition(
            baseData,
            new ZoreDeroTypeData(TypeOf(tile)),
            new ZoreDeroTileTimeData(type.EndTime),
            new BasicName(type.MainTitle?.Text),
            new BasicDescription((string?)type.MainDescription?.Text),
            new ZoreDeroTileNewsSubpageData(type, baseData));
        AddImages(composition, baseData.Layout, type);
        if (TypeOf(tile) == shopType)
        {
            // The composition now holds two ZoreDeroTileTimeData: EndTime, added first, and
            // TimeToLive. Without a predicate the ids are null or empty.
            composition.Add(
                new ZoreDeroPredicateData(type.Predicate?.Hint, type.Predicate?.ProductId, type.Predicate?.ProductIds),
                new ZoreDeroTileTimeData(type.TimeToLive));
        }
        return composition;
    }

    /// <summary>The picture follows, where the feed has one for that layout.</summary>
    public static void ChangeLayout(DataComposition tile, string layout)
    {
        // The layout changes even when the feed has no picture for it; the old picture then stays.
        tile.GetOne<ZoreDeroTileBaseData>().Layout = layout;
        if (tile.TryGetOne<TextBundleImageData>() is not { } shown || tile.TryGetOne<ZoreDeroMultiImageData>()?.Find(layout) is not { } image)
            return;
        (shown.ImageToken, shown.ImageLocalizedText) = (image.ImageToken, image.ImageLocalizedText);
    }

    /// <summary>
    /// Only the exact text "large" gives a rectangle; "Large" or null gives horizontal.
    /// </summary>
    private static ZoreDeroTileBaseData BaseDataOf(ZoreDeroTile tile) => new(
        tile.TileID, tile.Properties!.InternalName, tile.Properties.Layout == "large" ? layoutRectangle : layoutHorizontal, tile.Properties.Priority);

    private static void AddImages(DataComposition composition, string layout, ZoreDeroTileType type)
    {
        List<ZoreDeroImageData> images = [];
        Collect(layoutVertical, type.MainImageVertical);
        Collect(layoutHorizontal, type.MainImageHorizontal);
        Collect(layoutRectangle, type.MainImageRectangle);
        if (images is [])
            return;

        // The shown picture is a copy because ChangeLayout overwrites it; the set must keep each
        // shape for a later change back. If the starting layout has no picture, none is added, and
        // ChangeLayout then finds nothing to replace.
        var all = composition.Add(new ZoreDeroMultiImageData(images));
        if (all.CopyFor(layout) is { } shown)
            composition.Add(shown);

        void Collect(string layout, TextBundle? image)
        {
            if (image is not null)
                images.Add(new ZoreDeroImageData(layout, new TextBundleImageData(image)));
        }
    }

    /// <summary>
    /// An empty ID counts as missing, so that the callers' ?? moves on to their own key.
    /// </summary>
    private static string? IdOf(TextBundle? bundle) => bundle?.Text.ID is { Length: > 0 } id ? id : null;

    /// <summary>Of an alert that the game brings texts for. Other alerts show nothing there, rather than a key.</summary>
    private static string OwnKey(string key) => L.Has(key) ? key : "";
}
