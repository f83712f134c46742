/*
 * Holds what a tile's page shows, read from the tile type once, at construction. Missing texts and
 * pictures become empty values, while the two links may stay null. GetTileSubpageData packs all
 * this into a composition with a clone of the base data, so a layout set on the page leaves the
 * tile's own as it was.
 */
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.duzaRozuv.messages;

namespace zyv.core.duzaRozuv.data;

/// <summary>The page that opens from a tile.</summary>
public sealed class ZoreDeroTileNewsSubpageData(ZoreDeroTileType tileType, ZoreDeroTileBaseData baseData) : DataComponent
{
    public string? urlLink { get; } = tileType.URLButtonLink;

    public string? sceneLink { get; } = tileType.SceneLink;

    public LocalizableText subpageTitle { get; } = tileType.SubPageTitle?.Text ?? LocalizableText.Empty;

    public LocalizableText subpageDescription { get; } = tileType.SubPageDescription?.Text ?? LocalizableText.Empty;

    public string subpageImageToken { get; } = tileType.SubPageImage?.Token ?? "";

    /// <summary>
    /// Becomes a plain string here, unlike the title and description, which stay LocalizableText.
    /// </summary>
    public string subpageImageText { get; } = tileType.SubPageImage?.Text ?? "";

    /// <summary>What the page's view is given, each time anew.</summary>
    public DataComposition GetTileSubpageData() => new(
        new BasicName(subpageTitle),
        new BasicDescription(subpageDescription),
        new TextBundleImageData(subpageImageToken, subpageImageText),
        new UrlData(urlLink),
        new SceneLinkData(sceneLink),
        baseData.Clone());

    public override string ToString() => $"ZoreDeroTileNewsSubpageData - {subpageTitle.ID}, {urlLink}, {sceneLink}, {subpageImageText}";
}
