namespace Stage.UI;

/// <summary>
/// A transform with a rectangle that hangs in its parent's. The anchors mark a part of the parent, as fractions from its
/// bottom left corner; the rectangle is that part, grown by <see cref="SizeDelta"/> and moved by
/// <see cref="AnchoredPosition"/>. <see cref="Place"/> makes the usual ones in one call.
/// </summary>
public sealed partial class RectangleTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    [Authored] private Vector2 anchorMin = Middle;
    [Authored] private Vector2 anchorMax = Middle;
    [Authored] private Vector2 pivot = Middle;
    [Authored] private Vector2 sizeDelta = new(100, 100);
    [Authored] private Vector2 anchoredPosition;
    [Authored] private Rect area = new(-50, -50, 100, 100);

    // A position that was set before there was a parent counts for more than the anchors, which had nothing to hold on to.
    private bool keepsLocalPosition;

    /// <summary>Its rectangle in its own space, where the pivot is the origin.</summary>
    public Rect Area => area;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point that it turns, scales and grows about, as fractions from its bottom left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>How much larger it is than the room between its anchors: its size, where they lie together.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    /// <summary>From the anchors to the pivot, y up.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Change(ref anchoredPosition, value);
    }

    /// <summary>From the lower left anchor to its lower left corner. Setting it leaves the opposite corner where it is.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to its upper right corner. Setting it leaves the opposite corner where it is.</summary>
    public Vector2 OffsetMax
    {
        get => OffsetMin + sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Its real size, whatever the anchors are.</summary>
    public Vector2 Size
    {
        get => area.Size;
        set
        {
            if (!value.Equals(area.Size))
                SizeDelta = value - ParentArea.Size * (anchorMax - anchorMin);
        }
    }

    public float Width
    {
        get => area.Width;
        set => SetSize(Axis.Horizontal, value);
    }

    public float Height
    {
        get => area.Height;
        set => SetSize(Axis.Vertical, value);
    }

    private Rect ParentArea => Parent is RectangleTransform parent ? parent.area : default;

    private Vector2 AnchorPoint => ParentArea.Corner + ParentArea.Size * (anchorMin + (anchorMax - anchorMin) * pivot);

    public void SetSize(Axis axis, float size) =>
        SizeDelta = sizeDelta.With(axis, size - (ParentArea.Size * (anchorMax - anchorMin)).Along(axis));

    public void SetOffsets(Vector2 min, Vector2 max) => Hang(anchorMin, anchorMax, min + (max - min) * pivot, max - min);

    /// <summary>Moves the pivot and leaves the rectangle where it is.</summary>
    public RectangleTransform WithPivot(float x, float y)
    {
        var (min, max) = (OffsetMin, OffsetMax);
        pivot = new Vector2(x, y);
        anchoredPosition = min + (max - min) * pivot;
        Refresh();
        return this;
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        corners[0] = PointToWorld(new Vector3(area.Left, area.Bottom, 0));
        corners[1] = PointToWorld(new Vector3(area.Left, area.Top, 0));
        corners[2] = PointToWorld(new Vector3(area.Right, area.Top, 0));
        corners[3] = PointToWorld(new Vector3(area.Right, area.Bottom, 0));
    }

    /// <summary>Sets all of it at once, so that nothing below follows sizes in between.</summary>
    internal void Hang(Vector2 min, Vector2 max, Vector2 position, Vector2 delta)
    {
        (anchorMin, anchorMax, anchoredPosition, sizeDelta) = (min, max, position, delta);
        keepsLocalPosition = false;
        Refresh();
    }

    internal override void FollowParent()
    {
        if (keepsLocalPosition && Parent is not null)
        {
            anchoredPosition = LocalPosition.XY - AnchorPoint;
            keepsLocalPosition = false;
        }
        Refresh();
    }

    private protected override void OnMovedFrom(Vector3 before)
    {
        if (before.XY.Equals(LocalPosition.XY))
            return;
        anchoredPosition = LocalPosition.XY - AnchorPoint;
        keepsLocalPosition = Parent is null;
    }

    private void Change(ref Vector2 setting, Vector2 value)
    {
        if (setting.Equals(value))
            return;
        setting = value;
        keepsLocalPosition = false;
        Refresh();
    }

    private void Refresh()
    {
        MoveLocally(new Vector3(AnchorPoint + anchoredPosition, LocalPosition.Z));

        var size = ParentArea.Size * (anchorMax - anchorMin) + sizeDelta;
        var newArea = new Rect(Vector2.Zero - size * pivot, size);
        if (newArea == area)
            return;

        area = newArea;
        Stillness.Disturb();
        for (var i = 0; i < ChildList.Count; i++)
            ChildList[i].FollowParent();
        AnnounceResize();
    }
}
