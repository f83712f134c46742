using Stage;
using Vesk.utils;

namespace zyv.core;

/// <summary>
/// The part of a camera's picture that stays clear of its edges, by so many pixels on each side. Every read follows the screen
/// and the camera first.
/// </summary>
public class ScreenBorders : VersionedModel
{
    private ScreenRect rect;
    private ulong cachedRect;

    public Camera? Camera { get; set => Change(ref field, value); }
    public int Left { get; set => Change(ref field, value); }
    public int Right { get; set => Change(ref field, value); }
    public int Top { get; set => Change(ref field, value); }
    public int Bottom { get; set => Change(ref field, value); }

    public override ulong Version
    {
        get
        {
            (screenWidth, screenHeight) = (Host.Current.Screen.Width, Host.Current.Screen.Height);
            if (Camera.IsLive())
                camRect = Camera.Viewport;
            return base.Version;
        }
    }

    /// <summary>All zeros without a camera; of negative size where the borders overlap.</summary>
    public ScreenRect Rect
    {
        get
        {
            recalculateRect();
            return rect;
        }
    }

    private int screenWidth { get; set => Change(ref field, value); }
    private int screenHeight { get; set => Change(ref field, value); }
    private Rect camRect { get; set => Change(ref field, value); }

    /// <summary>Outlines the rectangle, so far along the camera's rays.</summary>
    public void DrawGizmos(Colour color, float depth = float.Epsilon)
    {
        var inner = Rect;
        if (!Camera.IsLive())
            return;

        Gizmos.Colour = color;
        Gizmos.Outline(At(inner.Left, inner.Bottom), At(inner.Left, inner.Top), At(inner.Right, inner.Top), At(inner.Right, inner.Bottom));

        Vector3 At(float x, float y) => Camera.ScreenToRay(new Vector2(x, y)).PointAt(depth);
    }

    private void recalculateRect()
    {
        var current = Version;
        if (cachedRect == current)
            return;
        cachedRect = current;

        var screen = new Vector2(screenWidth, screenHeight);
        var (corner, size) = (camRect.Corner * screen, camRect.Size * screen);
        rect = Camera.IsLive() ? new ScreenRect(corner.X + Left, corner.Y + Bottom, size.X - Left - Right, size.Y - Top - Bottom) : default;
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        markDirty();
    }
}
