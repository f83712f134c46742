namespace Stage.UI;

/// <summary>
/// Places the active children of its object. A group of one's own tells how much room it needs (<see cref="Measure"/>) and
/// hands out what it got (<see cref="Arrange"/>), first for widths, then for heights.
/// </summary>
public abstract class LayoutGroup : LayoutPart, ISizeSource
{
    private readonly List<RectangleTransform> members = [];

    [Authored]
    public Border Padding { get; set => Relayout(ref field, value); }

    /// <summary>Where the children go when there is room to spare.</summary>
    [Authored]
    public Alignment Alignment { get; set => Relayout(ref field, value); }

    /// <summary>The children that it places, in their order.</summary>
    protected IReadOnlyList<RectangleTransform> Members => members;

    SizeWish ISizeSource.Measure(Axis axis)
    {
        FindMembers();
        var (wish, padding) = (Measure(axis), Padding.Total.Along(axis));
        return wish with { Minimum = Math.Max(0, wish.Minimum) + padding, Preferred = Math.Max(0, wish.Preferred) + padding };
    }

    /// <summary>The group that places the rectangle, or none.</summary>
    internal static LayoutGroup? Above(RectangleTransform rectangle) =>
        On<LayoutGroup>(rectangle.Parent) is { } group && On<LayoutElement>(rectangle) is not { IgnoresLayout: true } ? group : null;

    internal void Apply(Axis axis)
    {
        FindMembers();
        Arrange(axis);
    }

    /// <summary>What the members need together, without the padding.</summary>
    protected abstract SizeWish Measure(Axis axis);

    /// <summary>Calls <see cref="Put"/> for every member.</summary>
    protected abstract void Arrange(Axis axis);

    /// <summary>Its size inside the padding.</summary>
    protected float RoomAlong(Axis axis) => (Rectangle.Size - Padding.Total).Along(axis);

    /// <summary>Where something of that size begins, by padding and alignment, from the left or the top edge.</summary>
    protected float StartFor(Axis axis, float size) =>
        (axis == Axis.Horizontal ? Padding.Left : Padding.Top) + (RoomAlong(axis) - size) * Alignment.Along(axis);

    /// <summary>Lets a member begin at a distance from the left or the top edge; without a size it keeps its own.</summary>
    protected static void Put(RectangleTransform member, Axis axis, float start, float? size = null)
    {
        var length = size ?? ContentFitter.OwnSizeOf(member, axis);
        var (anchor, position) = axis == Axis.Horizontal
            ? (0, start + length * member.Pivot.X)
            : (1, -start - length * (1 - member.Pivot.Y));
        member.Hang(
            member.AnchorMin.With(axis, anchor),
            member.AnchorMax.With(axis, anchor),
            member.AnchoredPosition.With(axis, position),
            member.SizeDelta.With(axis, length));
    }

    private void FindMembers()
    {
        members.Clear();
        foreach (var child in transform.ChildList)
        {
            if (child is RectangleTransform { gameObject.IsActive: true } member && On<LayoutElement>(member) is not { IgnoresLayout: true })
                members.Add(member);
        }
    }
}
