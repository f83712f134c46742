using Stage;
using Stage.Input;

namespace ravirorade.wyl;

// Where the preview lies: beside the held card, on the side where the screen has room, as long as that is held.
public partial class WylInstantiator
{
    /// <summary>The preview's parent, before the camera that renders previews.</summary>
    [Authored]
    public Transform container = null!;

    [Authored]
    public float scale = 1;

    /// <summary>How far each border of the screen reaches in, as a fraction of its width and height. The preview opens away from it.</summary>
    [Authored]
    public float margin = 0.25f;

    /// <summary>Between card and preview, in the container's units before scaling.</summary>
    [Authored]
    public Vector2 offset;

    /// <summary>The preview stays at the container's origin.</summary>
    [Authored]
    public bool maintainInitialWylPosition;

    private Camera camMain = null!;
    private Camera camContainer = null!;
    private WylColliderView? currentSourceCollider;

    public override void DirtyUpdate()
    {
        if (!maintainInitialWylPosition)
            updateCardPosition();
    }

    protected virtual void updateCardPosition()
    {
        if (!activeWyl.IsLive() || FindPointer() is not { } pointer)
            return;

        currentSourceCollider = currentSourceCollider.OrNone() ?? getSourceColliderView();
        var anchor = currentSourceCollider?.ScreenPointForQuadrant(camMain, pointer, margin) ?? pointer;
        var (direction, halfSize) = getActiveWylColliderView() is { } preview
            ? (RoomOnScreen.DirectionFrom(pointer, margin), preview.SizeForWyl() / 2)
            : (pointer / Host.Current.ScreenSize, Vector2.Zero);

        var eye = camContainer.transform;
        var depth = Vector3.Dot(container.Position - eye.Position, eye.Forward);
        var place = container.PointToLocal(camContainer.ScreenToWorldPoint(new Vector3(anchor, depth)));
        unitPosition.Position.position = place + new Vector3(direction * scale * (halfSize + offset));
        unitInstance.UpdatePosition(unitPosition);
    }

    /// <summary>A point of the screen that counts in place of the pointer.</summary>
    protected virtual Vector2? getOverrideScreenPoint() => null;

    /// <summary>The held card's.</summary>
    protected virtual WylColliderView? getSourceColliderView() => getWylEntityView()?.Get<WylColliderView>();

    /// <summary>The preview's.</summary>
    protected virtual WylColliderView? getActiveWylColliderView() => activeWyl.OrNone()?.Colliders;

    private Vector2? FindPointer()
    {
        if (getOverrideScreenPoint() is { } instead)
            return instead;
        if (getWylEntityView() is null)
            return null;
        return Touches.All is [var finger, ..] ? finger.Position : Mouse.Position;
    }
}
