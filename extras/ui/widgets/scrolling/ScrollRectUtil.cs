using Stage;
using Stage.Animation;
using Stage.UI;

namespace ravirorade.util;

/// <summary>Brings a row to the middle of its list. <see cref="ScrollView.Reveal"/> only brings it into sight.</summary>
public static class ScrollRectUtil
{
    /// <summary>Viewport and content are the view's own unless given. The tween goes by real time; without a duration there is none.</summary>
    public static Tween? ScrollTo(
        this ScrollView? view, RectangleTransform target, RectangleTransform? viewport = null, RectangleTransform? content = null, float scrollDuration = 0)
    {
        content ??= view?.Content;
        if (!view.IsLive() || !content.IsLive())
            return null;
        viewport ??= view.Viewport;

        // Read first: it lays out rows that are new.
        var position = view.Position;
        var way = (CentreInViewport(target) - CentreInViewport(viewport)).XY;
        var overflow = content.Size - viewport.Size;
        var goal = new Vector2(Along(Axis.Horizontal, view.ScrollsHorizontally), Along(Axis.Vertical, view.ScrollsVertically));
        if (scrollDuration > 0)
            return view.Tween(() => view.Position, now => view.Position = now, goal, scrollDuration).Unscaled();
        view.Position = goal;
        return null;

        Vector3 CentreInViewport(RectangleTransform widget) => GetWorldPointInWidget(viewport, GetWidgetWorldPoint(widget));

        float Along(Axis axis, bool scrolls)
        {
            var wanted = position.Along(axis) + (scrolls && overflow.Along(axis) != 0 ? way.Along(axis) / overflow.Along(axis) : 0);
            return view.Movement == ScrollMovement.Unrestricted ? wanted : Scalar.Clamp01(wanted);
        }
    }

    /// <summary>Its middle, as it would lie if it were neither turned nor scaled.</summary>
    public static Vector3 GetWidgetWorldPoint(RectangleTransform widget)
    {
        var centre = widget.LocalPosition + new Vector3(widget.Area.Centre.X, widget.Area.Centre.Y, 0);
        return widget.Parent?.PointToWorld(centre) ?? centre;
    }

    public static Vector3 GetWorldPointInWidget(RectangleTransform widget, Vector3 worldPoint) => widget.PointToLocal(worldPoint);

    /// <summary>The row of the content in which something lies, or none.</summary>
    public static RectangleTransform? GetContentChildTransformInAncestor(RectangleTransform rootTransform, RectangleTransform contentTransform)
    {
        ArgumentNullException.ThrowIfNull(rootTransform);
        ArgumentNullException.ThrowIfNull(contentTransform);
        var row = rootTransform;
        while (row is not null && row.Parent != contentTransform)
            row = row.Parent as RectangleTransform;
        return row;
    }
}
