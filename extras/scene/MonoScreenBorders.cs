using Stage;
using Vesk.utils;
using zyv.core.camera;

namespace zyv.core;

/// <summary>
/// On or below a camera: the room in which tooltips may stand. The borders are fractions of the whole screen, also where
/// the camera has only a part of it.
/// </summary>
public class MonoScreenBorders : Component, IVersionedModel, IOnStarted, IDrawsGizmos
{
    [Authored] public float LeftBorder = 0.1f;
    [Authored] public float TopBorder = 0.1f;
    [Authored] public float RightBorder = 0.1f;
    [Authored] public float BottomBorder = 0.1f;
    [Authored] public Colour GizmoColor = Colour.Red;

    private readonly ScreenBorders innerScreen = new();

    /// <summary>Looked for once, at the start.</summary>
    public Camera? Camera => innerScreen.Camera;

    public ulong Version => applyFields().Version;

    public ScreenRect Rect => applyFields().Rect;

    void IOnStarted.OnStarted()
    {
        innerScreen.Camera = GetAbove<Camera>();
        if (Camera is null)
            Log.Error($"{nameof(MonoScreenBorders)}:{Name} has no Camera.");
        else
            CameraUtil.ValidateScreenTransform(transform, Camera);
    }

    void IDrawsGizmos.DrawGizmos(bool isSelected)
    {
        if (isSelected)
            applyFields().DrawGizmos(GizmoColor);
    }

    private ScreenBorders applyFields()
    {
        var (width, height) = Host.Current.ScreenSize;
        innerScreen.Left = (int)MathF.Floor(LeftBorder * width);
        innerScreen.Top = (int)MathF.Floor(TopBorder * height);
        innerScreen.Right = (int)MathF.Floor(RightBorder * width);
        innerScreen.Bottom = (int)MathF.Floor(BottomBorder * height);
        return innerScreen;
    }
}
