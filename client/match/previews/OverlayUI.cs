using Stage;
using Stage.UI;

namespace ravirorade.wyl;

/// <summary>Says where in the scene large views and tooltips are put.</summary>
public sealed class OverlayUI : Component, IOnActivated
{
    [Authored]
    public RectangleTransform wylCanvas = null!;

    [Authored]
    public RectangleTransform tooltipCanvas = null!;

    public RectangleTransform WylCanvas => wylCanvas;

    public RectangleTransform TooltipCanvas => tooltipCanvas;

    /// <summary>A canvas that is an overlay takes no notice of either.</summary>
    void IOnActivated.OnActivated()
    {
        if (wylCanvas.GetAbove<Canvas>() is { } canvas)
            (canvas.Camera, canvas.PlaneDistance) = (Camera.Main, 1);
    }
}
