using System.Globalization;
using marro;
using Stage;
using Stage.UI;
using zyv.core.loader;

namespace zyv.core.data;

/// <summary>Shows the picture that its provider's composition names, in the image beside it.</summary>
public sealed class SubscriberImageRenderer : VersionedSubscriber<ImageLookup>
{
    /// <summary>{0} is the picture's name.</summary>
    [Authored]
    public string assetPathFormat = "";

    private Image image = null!;

    protected override void start() => image = Get<Image>()!;

    protected override void dirtyUpdate() => image.Sprite = Loader.LoadSprite(Model.PathBy(assetPathFormat), context: this);
}

/// <summary>Shows the picture that its view's entity names, in the image beside it. One that is missing clears the image.</summary>
public sealed class ImageLookupRenderer : VersionedDataComponentObserver<ImageLookup>
{
    /// <inheritdoc cref="SubscriberImageRenderer.assetPathFormat"/>
    [Authored]
    public string assetPathFormat = "";

    protected override void versionChanged() => Get<Image>()!.Sprite = Model!.LoadOrWarn(assetPathFormat, this, "sprite");
}

/// <summary>An <see cref="ImageLookupRenderer"/> for a renderer in the world.</summary>
public sealed class ImageLookupTextureRenderer : VersionedDataComponentObserver<ImageLookup>
{
    /// <inheritdoc cref="SubscriberImageRenderer.assetPathFormat"/>
    [Authored]
    public string assetPathFormat = "";

    protected override void versionChanged() => Get<Renderer>()!.Picture = Model!.LoadOrWarn(assetPathFormat, this, "texture");
}

file static class Pictures
{
    public static string PathBy(this ImageLookup picture, string format) => string.Format(CultureInfo.InvariantCulture, format, picture.ImageName);

    public static Sprite? LoadOrWarn(this ImageLookup picture, string format, Component owner, string kind)
    {
        var path = picture.PathBy(format);
        var sprite = Loader.LoadSprite(path, context: owner);
        if (sprite is null)
            Log.Warning($"No {kind} found at path {path}");
        return sprite;
    }
}
