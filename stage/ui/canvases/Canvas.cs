namespace Stage.UI;

/// <summary>
/// Shows the graphics on and below its object, later ones over earlier ones. The topmost canvas of a tree, its
/// <see cref="Root"/>, decides where and how large; one below it can only hide its part, or lift it with
/// <see cref="OverridesSorting"/>.
/// </summary>
public sealed partial class Canvas : Element, IOverlay, ISheet, IOnCreated, IOnActivated, IOnDeactivated
{
    private const float UsualDpi = 96;

    private LayoutQueue? queue;

    [Authored]
    public CanvasMode Mode { get; set => Refit(ref field, value); }

    /// <summary>Through which it is seen, unless it is an overlay; without one, the main camera.</summary>
    [Authored]
    public Camera? Camera { get; set => Refit(ref field, value); }

    /// <summary>How far before its camera it lies in <see cref="CanvasMode.Camera"/>.</summary>
    [Authored]
    public float PlaneDistance { get; set => Refit(ref field, value); } = 100;

    /// <summary>The screen that it was designed for. Without one, a unit is a pixel.</summary>
    [Authored]
    public Vector2 ReferenceSize { get; set => Refit(ref field, value); }

    [Authored]
    public CanvasScaling Scaling { get; set => Refit(ref field, value); }

    /// <summary>
    /// No label on it gets smaller than this, however small the window and however long its text. In pixels of a screen of
    /// usual density; only the root's counts.
    /// </summary>
    [Authored]
    public float SmallestTextSize { get; set => Refit(ref field, value); }

    /// <summary>A higher one covers a lower one.</summary>
    [Authored]
    public int SortingOrder { get; set => Repaint(ref field, value); }

    /// <summary>Below another canvas: is shown by its own sorting order, and free of the masks above it.</summary>
    [Authored]
    public bool OverridesSorting { get; set => Repaint(ref field, value); }

    public Canvas Root => transform.Parent?.GetAbove<Canvas>()?.Root ?? this;

    public bool IsRoot => Root == this;

    /// <summary>The canvas in whose picture its graphics lie: a root, or one that overrides the sorting.</summary>
    public Canvas Layer => OverridesSorting ? this : transform.Parent?.GetAbove<Canvas>()?.Layer ?? this;

    /// <summary>The camera that really shows it; none for an overlay, which a canvas without any camera is too.</summary>
    public Camera? Viewer => Root is { Mode: not CanvasMode.Overlay } root ? root.Camera.OrNone() ?? MainCamera : null;

    /// <summary>The part of the screen that its root fills.</summary>
    public Rect PixelRect => Viewer?.PixelRect ?? new Rect(Vector2.Zero, Host.Current.ScreenSize);

    /// <summary>Pixels for one unit of its root.</summary>
    public float Scale => Root.ScaleFor(PixelRect.Size);

    /// <summary>How large a unit looks: a screen of twice the usual density halves <see cref="Scale"/>.</summary>
    public float ApparentScale => Root is { Mode: not CanvasMode.World, ReferenceSize.X: > 0 } && Host.Current.Screen.Dpi is > 0 and var dpi
        ? Scale * UsualDpi / dpi
        : 1;

    private static Camera? MainCamera => Host.IsRunning ? Camera.Main : null;

    private bool IsShownAlone => IsActiveAndEnabled && Layer == this && !IsHiddenFromAbove;

    private bool IsHiddenFromAbove => transform.Parent?.GetAbove<Canvas>() is { } above && (!above.enabled || above.IsHiddenFromAbove);

    /// <summary>Brings all canvases and layouts up to date now, instead of at the end of the frame.</summary>
    public static void UpdateAll() => World.Current.Layout.Run();

    /// <summary>
    /// Appends the graphics under a point of the screen that block rays, the topmost first. Parts that override the
    /// sorting are left out: they answer for themselves.
    /// </summary>
    public void FindGraphicsAt(Vector2 screenPoint, List<Graphic> results)
    {
        if (IsActiveAndEnabled && !IsHiddenFromAbove && IsSeenBy(Viewer) && PixelRect.Contains(screenPoint))
            CanvasHits.Find(this, screenPoint, results);
    }

    /// <summary>How far the ray through a point of the screen runs to the canvas's plane; 0 for an overlay.</summary>
    public float DistanceAt(Vector2 screenPoint) =>
        Viewer is { } camera && Rectangle.TryScreenToLocal(screenPoint, out var point)
            ? Vector3.Distance(camera.ScreenToRay(screenPoint).Origin, transform.PointToWorld(new Vector3(point)))
            : 0;

    void IOnCreated.OnCreated() => FitToScreen();

    void IOnActivated.OnActivated()
    {
        queue = gameObject.World!.Layout;
        queue.Add(this);
        FitToScreen();
        Redraw.Request();
    }

    void IOnDeactivated.OnDeactivated()
    {
        queue?.Remove(this);
        Redraw.Request();
    }

    void IOverlay.Paint(Painter painter)
    {
        if (IsShownAlone && Viewer is null && Root.Mode != CanvasMode.World)
            CanvasPainting.Paint(this, painter, ToScreenFrom(transform), PixelRect);
    }

    bool ISheet.TryFind(Camera camera, out Rect area, out Matrix toWorld)
    {
        var root = Root;
        (area, toWorld) = (root.Rectangle.Area, root.transform.LocalToWorld);
        return IsShownAlone && (root.Mode == CanvasMode.World || camera == Viewer) && IsSeenBy(camera);
    }

    void ISheet.Paint(Painter painter)
    {
        var root = Root;
        var isInWorld = root.Mode == CanvasMode.World;
        CanvasPainting.Paint(
            this,
            painter,
            isInWorld ? painter.Transform * ToRootFrom(transform, root) : ToScreenFrom(transform),
            isInWorld ? new Rect(Vector2.Zero, Host.Current.ScreenSize) : PixelRect);
    }

    private bool IsSeenBy(Camera? camera) =>
        camera is null ? Root.Mode != CanvasMode.World : camera.IsActiveAndEnabled && camera.SeesLayer(gameObject.Layer);

    private void Refit<T>(ref T setting, T value)
    {
        if (Repaint(ref setting, value) && Life.HasFlag(LifeFlags.Activated))
            FitToScreen();
    }
}
