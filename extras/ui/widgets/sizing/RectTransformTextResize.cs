using Stage;
using Stage.UI;
using zyv.core;

namespace lib.src.ui;

/// <summary>Makes a rectangle as high as the label beside it, once, at the start. For a text that changes, take a layout.</summary>
public sealed class RectTransformTextResize : Component, IOnStarted
{
    [Authored] internal RectangleTransform container = null!;
    [Authored] internal float margin;

    public void OnStarted() => container.SetSize(Axis.Vertical, this.GetComponentOrThrow<Label>().RenderedSize.Y + margin);
}
