using Stage;
using Stage.UI;
using zyv.core;

namespace marro.src.ui;

/// <summary>Shows each bar of the scroll view beside it only while there is something to scroll that way.</summary>
public sealed class ScrollbarAutoHider : Component, IOnCreated, IEveryFrame
{
    private ScrollView? view;

    public void OnCreated()
    {
        view = this.GetComponentOrThrow<ScrollView>();
        ShowBarsFor(Vector2.Zero);
    }

    public void EveryFrame()
    {
        if (view?.Content is { } content)
            ShowBarsFor(content.Size - view.Rectangle.Size);
    }

    private void ShowBarsFor(Vector2 overflow)
    {
        view!.HorizontalBar.OrNone()?.gameObject.IsActive = overflow.X > 0;
        view.VerticalBar.OrNone()?.gameObject.IsActive = overflow.Y > 0;
    }
}
