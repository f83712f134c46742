/*
 * Passes each call on to the contents below its object, after doing its own share through hooks
 * that subclasses override. The list of parts is kept once it is made, so a part added below later
 * is not called. The area is built from its own rectangle, if there is one, and those of the
 * active parts.
 */
using Stage;
using zyv.core.data;

namespace zyv.core.ui.wyl;

/// <summary>Makes one content of all that lie on and below its object. It looks for them once, at its first use.</summary>
public abstract class BaseWylContentAggregated : Component, IWylContent
{
    private readonly List<ScreenRect> areas = [];

    protected DataComposition? targetData;

    public virtual DataComposition? TargetData => targetData;

    public virtual bool Active => targetData is not null;

    /// <summary>
    /// Leaves itself out, or Activate and the others would call themselves without end. The parts
    /// of an aggregate further down are in this list too, and so get calls from both.
    /// </summary>
    private List<IWylContent> cachedSubWylContents => field ??= gameObject.GetAllBelow<IWylContent>(includeInactive: true).FindAll(part => part != this);

    public virtual void Activate(DataComposition? targetData)
    {
        activate(targetData);
        foreach (var part in cachedSubWylContents)
            part.Activate(targetData);
    }

    public virtual void Deactivate()
    {
        deactivate();
        foreach (var part in cachedSubWylContents)
            part.Deactivate();
    }

    public virtual ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint)
    {
        areas.Clear();
        if (getScreenAreaOccupiedAtRootPosition(screenPoint) is { } own)
            areas.Add(own);
        foreach (var part in cachedSubWylContents)
        {
            // An inactive part is skipped, since it may throw when asked for its area.
            if (shouldScreenAreaIncludeSubContent(part) && part.Active)
                areas.Add(part.GetScreenAreaOccupiedAtRootPosition(screenPoint));
        }

        if (areas.Count > 0)
            return ScreenRect.Encapsulating(areas);
        Log.Error($"No valid rects or sub-rects for {this}! Returning a (0,0,0x0) ScreenRect.");
        return default;
    }

    public virtual void SetRootScreenPosition(Vector2 screenPoint)
    {
        // The root goes first: the parts hang below it, and moving it later would carry them off
        // the point.
        setRootScreenPosition(screenPoint);
        foreach (var part in cachedSubWylContents)
            part.SetRootScreenPosition(screenPoint);
    }

    protected virtual void activate(DataComposition? data) => (gameObject.IsActive, targetData) = (true, data);

    protected virtual void deactivate() => (gameObject.IsActive, targetData) = (false, null);

    protected abstract void setRootScreenPosition(Vector2 screenPoint);

    /// <summary>What it covers beside its parts, if anything.</summary>
    protected virtual ScreenRect? getScreenAreaOccupiedAtRootPosition(Vector2 screenPoint) => null;

    protected virtual bool shouldScreenAreaIncludeSubContent(IWylContent subContent) => true;
}
