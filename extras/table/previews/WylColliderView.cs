using Stage;
using zyv.core;

namespace ravirorade.wyl;

/// <summary>Tells how much room a card or a preview takes, by a box. The box's up axis is the card's normal.</summary>
public sealed class WylColliderView : Component
{
    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public BoxCollider wylCollider { get => field ??= this.GetComponentOrThrow<BoxCollider>(); set; } = null!;

    /// <summary>A disabled box still has its size, and lets pointers through.</summary>
    public void SetEnabled(bool isEnabled) => wylCollider.enabled = isEnabled;

    /// <summary>Of a box that stands upright before its camera.</summary>
    public Vector2 SizeForWyl() => wylCollider.Size.XY * wylCollider.transform.LocalScale.X;

    /// <summary>Where a preview is to touch the card: the edge that faces the room for it, in screen pixels.</summary>
    /// <inheritdoc cref="RoomOnScreen.DirectionFrom" path="/param"/>
    public Vector2 ScreenPointForQuadrant(Camera cam, Vector2 mousePos, float margin)
    {
        var direction = RoomOnScreen.DirectionFrom(mousePos, margin);
        var pointer = mousePos / Host.Current.ScreenSize;
        var borderOfView = new Vector2(Towards(direction.X, pointer.X), Towards(direction.Y, pointer.Y));

        var card = wylCollider.transform;
        return new Plane(card.Up, card.Position).PointHitBy(cam.ViewportToRay(borderOfView)) is { } farOff
            ? cam.WorldToScreenPoint(wylCollider.Bounds.ClosestPoint(farOff)).XY
            : mousePos;
    }

    private static float Towards(float direction, float place) => direction == 0 ? place : direction > 0 ? 1 : 0;
}
