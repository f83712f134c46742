using Stage.Input;

namespace Stage.Events;

/// <summary>
/// A component beside a collider can hear the mouse directly, by the five interfaces derived from this one. That needs no event
/// system and no ray caster, and no canvas shields it.
/// </summary>
public interface IHearsMouse;

public interface IOnMouseEnter : IHearsMouse
{
    void OnMouseEnter();
}

public interface IOnMouseExit : IHearsMouse
{
    void OnMouseExit();
}

public interface IOnMouseDown : IHearsMouse
{
    void OnMouseDown();
}

/// <summary>In every further frame in which the button that went down on it is held, moving or not.</summary>
public interface IOnMouseDrag : IHearsMouse
{
    void OnMouseDrag();
}

/// <summary>The button that went down on it is released, wherever.</summary>
public interface IOnMouseUp : IHearsMouse
{
    void OnMouseUp();
}

/// <summary>Follows the mouse and its left button over the colliders. Costs nothing while nobody listens.</summary>
internal sealed class MouseOnColliders
{
    private static readonly Sender<IOnMouseEnter, EventData?> Enter = new((to, _) => to.OnMouseEnter());
    private static readonly Sender<IOnMouseExit, EventData?> Exit = new((to, _) => to.OnMouseExit());
    private static readonly Sender<IOnMouseDown, EventData?> Down = new((to, _) => to.OnMouseDown());
    private static readonly Sender<IOnMouseDrag, EventData?> Drag = new((to, _) => to.OnMouseDrag());
    private static readonly Sender<IOnMouseUp, EventData?> Up = new((to, _) => to.OnMouseUp());

    private readonly List<Camera> cameras = [];
    private readonly List<PointerHit> hits = [];
    private SceneObject? hovered;
    private SceneObject? pressed;

    public void RunFrame()
    {
        var target = Scenes.Find<IHearsMouse>() is null ? null : FindTarget();
        if (target != hovered)
        {
            Exit.To(hovered, null);
            Enter.To(hovered = target, null);
        }

        if (Mouse.WasReleased() || !Mouse.IsHeld())
            Release();
        if (Mouse.WasPressed())
            Down.To(pressed = target, null);
        else
            Drag.To(pressed, null);

        // A click can begin and end between two frames.
        if (!Mouse.IsHeld())
            Release();
    }

    private void Release()
    {
        Up.To(pressed, null);
        pressed = null;
    }

    private SceneObject? FindTarget()
    {
        hits.Clear();
        Camera.GetAllInDrawingOrder(cameras);
        foreach (var camera in cameras)
            ColliderRayCaster.Cast(camera, Layers.HitByPointers, Mouse.Position, hits);
        PointerOrder.Sort(hits);
        return hits.Count > 0 ? hits[0].Target : null;
    }
}
