using Stage;
using Stage.UI;
using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>Shows the picture of a tile, and follows it when the tile gets another.</summary>
public sealed class ZoreDeroImageRenderer : VersionedSubscriber<TextBundleImageData>
{
    [Authored]
    public Image? image;

    /// <summary>Which sprite of the game's own picture.</summary>
    [Authored]
    public string spriteName = DuzaRozuvProvider.spriteNameDefault;

    private TilePicture? picture;

    protected override void start() => picture = new TilePicture(this, DownloadedPictures.FolderName);

    protected override void dirtyUpdate()
    {
        if (image.IsLive() && Model is not null)
            picture?.Show(image, OwnPictures.AssetsOf(Model.ImageToken), spriteName, Model.ImageLocalizedText, "ZoreDero");
    }

    protected override void onDestroy() => picture?.Clear();
}
