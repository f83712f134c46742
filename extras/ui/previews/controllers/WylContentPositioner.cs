/*
 * Holds one source and one content, and in each frame hands both to WylUtil, starting from the
 * centre of the source's screen rectangle. Setting either property to a new value calls its hook,
 * where subclasses react. The offsets are looked up once and kept in offsetSources until
 * clearCachedContentOffsetSources drops them.
 */
using Stage;
using Stage.UI;

namespace zyv.core.ui.wyl.implementations;

/// <summary>Keeps an active content at its source, shifted by the offsets on and below its own object.</summary>
public class WylContentPositioner : Component, IOnStarted, IEveryFrame
{
    /// <summary>The content stays inside it, if there is one.</summary>
    [Authored]
    public RectangleTransform? screenBordersRect;

    private List<IWylContentPositionOffsetSource>? offsetSources;

    public IWylSource? CurrentSource
    {
        get;
        set
        {
            // An equal value ends here, so a subclass can assign the property in every frame
            // without setting off the hook each time.
            if (field == value)
                return;
            // Stored before the hook runs, because an override may read the property instead of
            // its argument.
            field = value;
            onCurrentSourceChanged(value);
        }
    }

    public IWylContent? CurrentContent
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onCurrentContentChanged(value);
        }
    }

    public ScreenRect? GetWylOuterBoundariesScreenRect() => getWylOuterBoundariesScreenRect();

    void IOnStarted.OnStarted() => start();

    void IEveryFrame.EveryFrame() => update();

    protected virtual void start() { }

    protected virtual void update() => updateContentScreenPosition();

    protected virtual void onCurrentSourceChanged(IWylSource? source) { }

    protected virtual void onCurrentContentChanged(IWylContent? content) { }

    protected virtual void updateContentScreenPosition()
    {
        if (CurrentSource is { } source && CurrentContent is { Active: true } content)
            WylUtil.SetAndAdjustContentPosition(content, computeCurrentContentBaseScreenPosition(), source, getWylOuterBoundariesScreenRect(), getAllContentOffsetSources());
    }

    /// <summary>
    /// Needs a CurrentSource: updateContentScreenPosition checks for one before it calls this.
    /// </summary>
    protected virtual Vector2 computeCurrentContentBaseScreenPosition() => CurrentSource!.GetCurrentScreenRect().Center;

    /// <summary>Those that were active when they were first needed.</summary>
    protected virtual IReadOnlyList<IWylContentPositionOffsetSource> getAllContentOffsetSources() =>
        offsetSources ??= gameObject.GetAllBelow<IWylContentPositionOffsetSource>();

    protected virtual void clearCachedContentOffsetSources() => offsetSources = null;

    /// <summary>
    /// Null means that the position is left as the offsets made it.
    /// </summary>
    protected virtual ScreenRect? getWylOuterBoundariesScreenRect() => screenBordersRect.IsLive() ? (ScreenRect)screenBordersRect.ScreenArea : null;
}
