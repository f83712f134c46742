using System.Collections;
using Stage;
using Stage.Events;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Says what its object is for as long as a finger or the mouse holds it.</summary>
public sealed class ShowInfoViewOnTapAndHold : Component, IOnPointerDown, IOnPointerUp
{
    /// <summary>A text's key.</summary>
    [Authored] public string viewString = "";

    /// <summary>From the object, in its own space.</summary>
    [Authored] public Vector3 offset;

    /// <summary>What the label lies beside; without it, this object.</summary>
    [Authored] public Transform? relativeTo;

    private Routine? holdRoutine;

    public InfoView? instance { get; private set; }

    public void OnPointerDown(PointerEventData eventData)
    {
        Release();
        holdRoutine = StartRoutine(Hold());
    }

    public void OnPointerUp(PointerEventData eventData) => Release();

    private IEnumerator Hold()
    {
        var manager = Finder.FindOrThrow<InfoViewManager>();
        yield return Wait.Seconds(manager.tapDuration);
        instance = manager.Show(viewString, relativeTo.OrNone() ?? transform, offset);
    }

    private void Release()
    {
        holdRoutine?.Stop();
        instance.OrNone()?.FadeOut();
        (holdRoutine, instance) = (null, null);
    }
}
