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

    /// <summary>Inactive; appears where there is no picture.</summary>
    [Authored]
    public SceneObject? standIn;

    private TilePicture? picture;

    protected override void start() => picture = new TilePicture(this, DownloadedPictures.FolderName, standIn);

    protected override void dataChanged() => standIn?.IsActive = !Data!.Has<TextBundleImageData>();

    protected override void dirtyUpdate()
    {
        if (image.IsLive() && Model is not null)
            picture?.Show(image, FindOwnPicture.AssetsOf(Model.ImageToken), spriteName, Model.ImageLocalizedText, "ZoreDero");
    }

    protected override void onDestroy() => picture?.Clear();
}
