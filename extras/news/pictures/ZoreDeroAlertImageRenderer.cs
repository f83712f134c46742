/*
 * Puts the picture named by the alert's model on the image element. Each dirtyUpdate stops the
 * routine that may still be running and starts Show, which waits for the published assets, asks
 * them for the picture and takes the fallback sprite when nothing comes of it.
 */
using System.Collections;
using marro;
using Stage;
using Stage.UI;
using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>Shows the picture that was published for an alert, or else the one that serves all alerts.</summary>
public sealed class ZoreDeroAlertImageRenderer : VersionedSubscriber<DuzaRozuvPrefabData>
{
    public const string FallbackPath = "DuzaRozuv/ZoreDeroAlertFallback";

    [Authored]
    public Image? image;

    private Routine? showing;

    protected override void dirtyUpdate()
    {
        // A slower, older load could otherwise finish last and cover the newer picture.
        showing?.Stop();
        if (image.IsLive() && Model is not null)
            showing = StartRoutine(Show(image, Model.ImageName ?? ""));
    }

    private static IEnumerator Show(Image element, string name)
    {
        Sprite? sprite = null;
        if (Finder.TryFind<BroadcastContentProvider>(out var published))
        {
            yield return Stage.Wait.Until(() => published.InitializedAssets);
            var load = published.BroadcastedAssets?.LoadPicture(name);
            yield return load;
            sprite = load?.Asset;
        }
        // Also reached when the scene has no provider at all.
        if (sprite is null)
        {
            Log.Warning($"Warning: quibbyte alert image loading for {name} failed, using fallback image {FallbackPath}");
            sprite = Assets.Load<Sprite>(FallbackPath);
        }
        element.Sprite = sprite;
    }
}
