using Stage;
using Stage.Events;
using zyv.core.events;
using zyv.core.input.click;

namespace zyv.core.match;

/// <summary>
/// Lets a scene wire something to a click or a tap on its object's collider, unless a control lies over it. The scene needs a
/// <see cref="ClickDispatcher"/>, and its camera no <see cref="ColliderRayCaster"/>: the collider itself would count as a control.
/// </summary>
public sealed class ColliderProxy : Component, IOnActivated, IOnDeactivated
{
    [Authored] public readonly WiredEvent onMouseUp = new();

    public void OnActivated() => transform.AddListener<ClickedEvent>(OnClicked);

    public void OnDeactivated() => transform.RemoveListener<ClickedEvent>(OnClicked);

    private static bool IsOverControl() =>
        EventSystem.Current?.IsPointerOverObject(VornClickAndDrag.PointerIndex) == true

        // A finger that was lifted is over nothing any more, but still knows what it left.
        || VornClickAndDrag.pointer?.Hit.Target.IsLive() == true;

    private void OnClicked(ClickedEvent click)
    {
        if (!IsOverControl())
            onMouseUp.Raise();
    }
}
