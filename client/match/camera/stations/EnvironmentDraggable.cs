using Stage;

namespace marro;

/// <summary>Scenery by which the player can pull the camera along, as by the table itself. It counts for all below it.</summary>
public class EnvironmentDraggable : Component
{
    public virtual bool CanDrag(Transform childTransform) => true;
}
