using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Shows the picture of a tile, or the one that the tile has for a certain layout.</summary>
public sealed class DuzaRozuvImageRenderer : Subscriber<TextBundleImageData>
{
    [Authored]
    public Image? image;

    /// <summary>The layout, in any case. Empty for the picture that the tile shows.</summary>
    [Authored]
    public string imageOverrideType = "";

    /// <summary>{0} is the picture's token.</summary>
    [Authored]
    public string imageFilePattern = "{0}";

    [Authored]
    public string spriteName = "default";

    /// <summary>Where the downloaded pictures are.</summary>
    [Authored]
    public string rawImageDirectory = "Images";

    private TilePicture? picture;

    protected override void start() => picture = new TilePicture(this, DownloadedPictures.FolderNameFor(rawImageDirectory));

    protected override void onEnable()
    {
        if (Model is not null && image.IsLive() && !image.Sprite.IsLive())
            Show(image);
    }

    protected override void modelChanged()
    {
        if (image.IsLive())
            Show(image);
    }

    protected override void onDestroy() => picture?.Clear();

    private void Show(Image element)
    {
        var chosen = imageOverrideType == "" ? Model : Override() ?? Model;
        picture?.Show(element, [string.Format(imageFilePattern, chosen.ImageToken), chosen.ImageLocalizedText], spriteName, chosen.ImageLocalizedText, "MOTD");
    }

    private TextBundleImageData? Override() => Data?.TryGetOne<ZoreDeroMultiImageData>()?.ImageLookup
        .FirstOrDefault(image => image.ImageType.Equals(imageOverrideType, StringComparison.OrdinalIgnoreCase))?.ImageData;
}
