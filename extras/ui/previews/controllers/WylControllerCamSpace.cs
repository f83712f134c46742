/*
 * Sources report through OnWylStarted and OnWylStopped, and CurrentSource holds the latest one
 * still wanted. A start hides what is shown and begins ShowAfterDelay, which fetches the content,
 * activates it with the source's data and places it. From then on EveryFrame places it again while
 * it is active. The content is copied from the template at first need and reused while it lives.
 */
using System.Collections;
using Stage;
using Stage.UI;
using zyv.core.ui.wyl.cameraspace;

namespace zyv.core.ui.wyl.implementations;

/// <summary>
/// Shows, after a delay, the source that has asked last, and follows it. One content serves all sources. The offsets on and below
/// its object say where that goes.
/// </summary>
public class WylControllerCamSpace : Component, IWylEventHandler, IWylContentFactory, IOnStarted, IEveryFrame
{
    [Authored] public Camera? contentCamera;
    [Authored] public float contentCameraDepth;

    /// <summary>In game time.</summary>
    [Authored] public float initialDelaySeconds = 0.5f;

    /// <summary>The content stays inside it.</summary>
    [Authored] public RectangleTransform screenBoundsRect = null!;

    [Authored] public WylCamSpaceContentSimple? wylContentPrefab;
    [Authored] public Transform? wylContentParent;

    /// <summary>Drops the template's own place, turn and scale.</summary>
    [Authored] public bool zeroOutContentInstance = true;

    private WylCamSpaceContentSimple? contentInstance;
    private List<IWylContentPositionOffsetSource>? offsetSources;
    private Routine? delayedStart;

    public IWylSource? CurrentSource { get; private set; }

    public IWylCamSpaceContent? CurrentContent { get; private set; }

    public bool Active => CurrentContent.OrNone() is { Active: true };

    public void OnWylStarted(IWylSource source)
    {
        // Comes first, because Hide also clears CurrentSource and stops the wait of the source
        // before.
        Hide();
        CurrentSource = source;
        delayedStart = StartRoutine(ShowAfterDelay(source));
    }

    public void OnWylStopped(IWylSource source)
    {
        // A source that has been replaced has no more say: if A starts, B starts and then A stops,
        // B stays.
        if (source != CurrentSource)
            return;
        Hide();
        CurrentContent = null;
    }

    public virtual IWylContent? GetWylContentInstanceForSource(IWylSource source)
    {
        if (!wylContentPrefab.IsLive())
            throw new Exception($"No wylContentPrefab provided on {this}");
        // A copy that has been destroyed fails this test, and a new one is made below.
        if (contentInstance.IsLive())
            return contentInstance;

        contentInstance = zeroOutContentInstance ? GameObjectUtil.InstantiateAndZero(wylContentPrefab, wylContentParent) : wylContentPrefab.Copy(wylContentParent);
        (contentInstance.contentCamera, contentInstance.cameraDepth) = (contentCamera!, contentCameraDepth);
        return contentInstance;
    }

    void IOnStarted.OnStarted()
    {
        if (!contentCamera.IsLive())
            throw new Exception("contentCamera is required, but none was provided!");
    }

    void IEveryFrame.EveryFrame() => Place();

    protected void clearCachedContentOffsetSources() => offsetSources = null;

    private IEnumerator ShowAfterDelay(IWylSource source)
    {
        if (initialDelaySeconds > 0)
            yield return Wait.Seconds(initialDelaySeconds);
        // An override may return another kind of content or null; CurrentContent is then null, and
        // nothing is activated or placed.
        CurrentContent = GetWylContentInstanceForSource(source) as IWylCamSpaceContent;
        CurrentContent?.Activate(source.SourceData);
        // Places the content at once, without waiting for the next EveryFrame.
        Place();
    }

    private void Hide()
    {
        // Without this, a wait still going on would show its source after it was no longer wanted.
        delayedStart?.Stop();
        CurrentSource = null;
        CurrentContent.OrNone()?.Deactivate();
    }

    private void Place()
    {
        // During the delay CurrentSource is already set but the content is inactive, so nothing
        // moves yet.
        if (!Active || CurrentSource is not { } source)
            return;
        offsetSources ??= gameObject.GetAllBelow<IWylContentPositionOffsetSource>();
        WylUtil.SetAndAdjustContentPosition(CurrentContent!, source.GetCurrentScreenRect().Center, source, (ScreenRect)screenBoundsRect.ScreenArea, offsetSources);
    }
}
