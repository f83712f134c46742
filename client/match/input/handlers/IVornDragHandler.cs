using Stage;

namespace marro;

/// <summary>May take over a drag on the table. Whoever takes it hears all of it, in screen pixels.</summary>
public interface IVornDragHandler
{
    /// <summary>The lowest is asked first.</summary>
    int Priority { get; }

    /// <summary>Whether it takes the drag of this card.</summary>
    bool HandleDrag(UnitView view);

    /// <summary>Whether it takes a drag that began on this object, which shows no entity.</summary>
    bool HandleEnvironmentDrag(Transform hitTransform);

    void StartDrag(Vector2 pressPos);

    /// <summary>In every frame of the drag, also if the pointer rests.</summary>
    void OnDrag(Vector2 pressPos);

    void EndDrag();
}
