using marro;
using Stage;
using Vesk.utils.ids;

namespace zyv.core.match;

// What a piece was dropped on. One ray in a frame answers all who ask.
internal sealed partial class VornClickAndDrag
{
    private readonly RayHit[] raycastHits = new RayHit[50];
    private readonly Dictionary<EntityID, int> entityHits = [];
    private int lastCastFrame = -1;

    public Vector2 LastRaycastedScreenPoint { get; private set; }

    private bool hasRaycastedThisFrame => lastCastFrame == Clock.FrameNumber;

    /// <param name="screenPointOffset">From the drop, in widths and heights of the screen. Only that of a frame's first question counts.</param>
    /// <returns>The lower, the nearer to the camera; -1 if the entity doesn't lie there.</returns>
    public int IsDroppedOver(EntityID entityID, Vector2 screenPointOffset = default)
    {
        if (!hasRaycastedThisFrame)
            CastUnderDrop(screenPointOffset);
        return entityHits.GetValueOrDefault(entityID, -1);
    }

    /// <summary>The nearest to the camera of those that lie there, or none.</summary>
    /// <inheritdoc cref="IsDroppedOver" path="/param"/>
    public EntityID? GetDroppedOver(List<EntityID> entityIDs, Vector2 screenPointOffset = default)
    {
        var (nearest, best) = ((EntityID?)null, int.MaxValue);
        foreach (var id in entityIDs)
        {
            if (IsDroppedOver(id, screenPointOffset) is >= 0 and var place && place < best)
                (nearest, best) = (id, place);
        }
        return nearest;
    }

    /// <summary>Whether the mouse, or else the oldest press, is within the table camera's part of the screen.</summary>
    public bool InScreenBounds()
    {
        var sample = input.Cursor ?? (input.Presses is [var press, ..] ? press.Current : null);
        return mainCamera!.PixelRect.Contains(sample?.Position ?? Vector2.Zero);
    }

    private void CastUnderDrop(Vector2 offset)
    {
        lastCastFrame = Clock.FrameNumber;
        LastRaycastedScreenPoint = droppedAtOnScreen + offset * Host.Current.ScreenSize;
        var count = RayCast.All(mainCamera!.ScreenToRay(LastRaycastedScreenPoint), raycastHits);
        Array.Sort(raycastHits, 0, count, hitComparer);

        entityHits.Clear();
        for (var i = 0; i < count; i++)
        {
            if (raycastHits[i].Collider.GetAbove<EntityView>()?.EntityId() is { } id)
                entityHits[id] = i;
        }
    }
}
