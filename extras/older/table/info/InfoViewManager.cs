using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus;

/// <summary>Puts labels on the screen beside things of the world. They open towards the screen's middle.</summary>
public sealed class InfoViewManager : Component
{
    [Authored] internal InfoView defaultViewPrefab = null!;
    [Authored] internal RectangleTransform container = null!;

    /// <summary>As large as the camera's view.</summary>
    [Authored] internal RectangleTransform canvasRect = null!;

    [Authored] internal Camera cam = null!;

    /// <summary>In seconds: a shorter press asks for nothing.</summary>
    [Authored] internal float tapDuration = 0.1f;

    /// <param name="viewString">A text's key.</param>
    /// <param name="offset">From the thing, in its own space, for one in the lower left of the view. Elsewhere it is mirrored.</param>
    public InfoView Show(string viewString, Transform relativeTo, Vector3 offset)
    {
        var thing = cam.WorldToViewportPoint(relativeTo.Position);
        var pivot = new Vector2(thing.X < 0.5f ? 0 : 1, thing.Y < 0.5f ? 0 : 1);
        var towardsMiddle = new Vector3(pivot.X == 0 ? offset.X : -offset.X, pivot.Y == 0 ? offset.Y : -offset.Y, offset.Z);
        var place = cam.WorldToViewportPoint(relativeTo.PointToWorld(towardsMiddle));

        var view = defaultViewPrefab.Copy(container);
        view.label.Text = L.LT(viewString);
        var rectangle = (RectangleTransform)view.transform;
        rectangle.Pivot = pivot;
        rectangle.AnchoredPosition = place.XY * canvasRect.Size;
        return view;
    }
}
