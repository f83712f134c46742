/*
 * Paints one picture: runs the layout, then goes through the cameras by depth and the overlays by
 * sorting order. For each camera, the paint order lists its sheets, covered ones first, and each
 * sheet or overlay paints through Guard. The lists and the paint order are reused from picture to
 * picture, so Paint must not be called again from within a component's own painting.
 */
namespace Stage;

/// <summary>Tells a painter everything that is to be seen: camera after camera, then the overlays.</summary>
internal sealed class ScreenPicture
{
    private static readonly Comparison<Camera> ByDepth = static (a, b) => a.Depth.CompareTo(b.Depth);
    private static readonly Comparison<IOverlay> ByOrder = static (a, b) => a.SortingOrder.CompareTo(b.SortingOrder);
    private static readonly PanelLook Blank = PanelLook.Plain(Colour.White);

    private readonly List<Camera> cameras = [];
    private readonly List<IOverlay> overlays = [];
    private readonly PaintOrder order = new();

    public void Paint(Painter painter)
    {
        World.Current.Layout.Run();
        painter.IsPlain = Host.Current.Screen.IsPlain;
        Collect(cameras, ByDepth);
        if (cameras.Count == 0)
            WarnOfUnseenWorld();
        foreach (var camera in cameras)
            Paint(camera, painter);

        Collect(overlays, ByOrder);
        foreach (var overlay in overlays)
        {
            // Set for each overlay, because the one before may have left its own transform and
            // Guard restores only the push depth.
            painter.Transform = Matrix.Identity;
            Guard(painter, overlay, overlay.Paint);
        }
    }

    private void Paint(Camera camera, Painter painter)
    {
        // The clip and the background are given in screen pixels, but the previous camera's last
        // sheet left its own transform.
        painter.Transform = Matrix.Identity;
        painter.PushClip(camera.PixelRect);
        if (camera.Clear is CameraClear.Colour or CameraClear.Sky)
            painter.Panel(camera.PixelRect, Blank, camera.Background);
        foreach (var seen in order.Find(camera))
        {
            painter.Transform = seen.ToScreen;
            Guard(painter, seen.Sheet, seen.Sheet.Paint);
        }
        painter.Pop();
    }

    /// <summary>Once for a scene. One with nothing but overlays needs no camera.</summary>
    private static void WarnOfUnseenWorld()
    {
        var scene = World.Current.ActiveScene;
        // The flag is set only once a renderer is found, so a scene that gets its first one later
        // is still warned about.
        if (scene.HasMissedCamera || Scenes.Find<Renderer>() is not { } unseen)
            return;

        scene.HasMissedCamera = true;
        Log.Warning("Nothing shows it: the scene has no active and enabled Camera.", unseen);
    }

    /// <summary>A component that fails loses its own picture only.</summary>
    private static void Guard(Painter painter, object component, Action<Painter> paint)
    {
        var depth = painter.Depth;
        try
        {
            paint(painter);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
        // If a sheet starts at depth 1, inside the camera's clip, and throws at depth 3, two pops
        // bring back 1 and the clip still holds for the next sheet.
        while (painter.Depth > depth)
            painter.Pop();
    }

    private static void Collect<T>(List<T> list, Comparison<T> order) where T : class
    {
        list.Clear();
        World.Current.Components.CollectActive(list);
        list.RemoveAll(static item => !((Component)(object)item).enabled);

        // A stable order: of equals, the older one is painted first.
        for (var index = 1; index < list.Count; index++)
            for (var place = index; place > 0 && order(list[place - 1], list[place]) > 0; place--)
                (list[place - 1], list[place]) = (list[place], list[place - 1]);
    }
}
