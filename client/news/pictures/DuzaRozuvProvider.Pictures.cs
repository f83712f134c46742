using System.Collections;
using zyv.core.commands;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

// Before the news are shown, their pictures are brought up to date: those that the game lacks are downloaded, and those that no
// tile needs any more are deleted.
public partial class DuzaRozuvProvider
{
    public const string primaryImageFilePattern = "{0}_zoredero_png";
    public const string alternateImageFilePattern = "{0}_cardimages_png";
    public const string spriteNameFormat = "{0}_{1}";
    public const string spriteNameHorizontal = "Tile_Horizontal";
    public const string spriteNameVertical = "Tile_Vertical";
    public const string spriteNameRectangle = "Tile_Rectangle";
    public const string spriteNameDefault = "Default";

    /// <summary>For all pictures together. Those that are missing then come with the next start.</summary>
    private const float MostSecondsForPictures = 30;

    /// <summary>Where the downloaded pictures lie. Empty until the news have come.</summary>
    public string ImageDirectoryPath { get; private set; } = "";

    /// <summary>Whatever fails on the way, the news can be shown at its end.</summary>
    protected IEnumerator setImageDataOnDisk()
    {
        try
        {
            HashSet<string> needed = [];
            foreach (var (layout, image) in ImagesOfFeed())
            {
                var own = new FindOwnPicture(FindOwnPicture.AssetsOf(image.ImageToken), SpriteNameFor(layout), this);
                yield return own;
                if (own.Result is null && image.ImageLocalizedText != "")
                    needed.Add(image.ImageLocalizedText);
            }

            ImageDirectoryPath = Paths.AppDataPath(DownloadedPictures.FolderName);
            var missing = DownloadedPictures.Keep(ImageDirectoryPath, needed);
            yield return new DownloadTextBundleImages(client, missing, DownloadedPictures.FolderName).InterruptAfter(MostSecondsForPictures);
        }
        finally
        {
            Initialized = true;
        }
    }

    private List<ZoreDeroImageData> ImagesOfFeed()
    {
        List<ZoreDeroImageData> images = [];
        foreach (var tile in DuzaRozuvData)
        {
            if (tile.TryGetOne<ZoreDeroMultiImageData>() is { } shapes)
                images.AddRange(shapes.ImageLookup);
            if (tile.TryGetOne<ZoreDeroTileNewsSubpageData>() is { } page)
                images.Add(new ZoreDeroImageData("Subpage", page.GetTileSubpageData().GetOne<TextBundleImageData>()));
        }
        return images;
    }

    private static string SpriteNameFor(string layout) => layout switch
    {
        layoutHorizontal => spriteNameHorizontal,
        layoutVertical => spriteNameVertical,
        layoutRectangle => spriteNameRectangle,
        _ => spriteNameDefault,
    };
}
