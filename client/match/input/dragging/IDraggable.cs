using Stage;
using Stage.Events;

namespace ravirorade.match.input;

/// <summary>Something on the table that a <see cref="PlaymatPhysicsInput"/> lets the pointer pull along.</summary>
public interface IDraggable
{
    SceneObject gameObject { get; }

    Transform transform { get; }

    /// <summary>Whether a plain click on it may choose its entity.</summary>
    bool AllowSelectOnClick { get; }

    /// <returns>False if it won't be dragged now. Then it hears no more of this drag.</returns>
    bool StartDrag(Camera camera, PointerEventData eventData);

    void UpdateDrag(PointerEventData eventData);

    void StopDrag(PointerEventData eventData);
}
