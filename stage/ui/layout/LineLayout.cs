namespace Stage.UI;

/// <summary>Its children side by side, from the left.</summary>
public sealed class HorizontalLayout() : LineLayout(Axis.Horizontal);

/// <summary>Its children one below the other.</summary>
public sealed class VerticalLayout() : LineLayout(Axis.Vertical);

/// <summary>
/// Children in a line. Each gets its minimum, then all grow evenly towards what they prefer, and the flexible ones share
/// the rest.
/// </summary>
public abstract class LineLayout(Axis direction) : LayoutGroup
{
    private readonly List<SizeWish> wishes = [];

    [Authored]
    public float Spacing { get; set => Relayout(ref field, value); }

    /// <summary>Children are as wide as they wish and the room allows; otherwise they keep the width that they have.</summary>
    [Authored]
    public bool ControlsWidth { get; set => Relayout(ref field, value); } = true;

    [Authored]
    public bool ControlsHeight { get; set => Relayout(ref field, value); } = true;

    /// <summary>Every child counts as flexible. A column starts with it, so that its rows are as wide as it is.</summary>
    [Authored]
    public bool ExpandsWidth { get; set => Relayout(ref field, value); } = direction == Axis.Vertical;

    [Authored]
    public bool ExpandsHeight { get; set => Relayout(ref field, value); }

    protected override SizeWish Measure(Axis axis)
    {
        var total = AskMembers(axis);
        // That it expands its children is no reason to take room from its own neighbours.
        return Expands(axis) ? total with { Flexible = SizeWish.Unset } : total;
    }

    protected override void Arrange(Axis axis)
    {
        var total = AskMembers(axis);
        if (axis == direction)
            ArrangeAlong(axis, total);
        else
            ArrangeAcross(axis);
    }

    private void ArrangeAlong(Axis axis, SizeWish total)
    {
        var room = RoomAlong(axis);
        var growth = Scalar.Progress(total.Minimum, total.Preferred, room);
        var spare = Math.Max(0, room - total.Preferred);
        var share = total.Flexible > 0 ? spare / total.Flexible : 0;

        var start = StartFor(axis, total.Flexible > 0 ? room : room - spare);
        for (var i = 0; i < Members.Count; i++)
        {
            var wish = wishes[i];
            var slot = Scalar.Lerp(wish.Minimum, wish.Preferred, growth) + wish.Flexible * share;
            var size = Controls(axis) ? slot : wish.Preferred;
            Put(Members[i], axis, start + (slot - size) * Alignment.Along(axis), size);
            start += slot + Spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = RoomAlong(axis);
        for (var i = 0; i < Members.Count; i++)
        {
            var wish = wishes[i];
            var size = Controls(axis) ? Math.Max(wish.Minimum, wish.Flexible > 0 ? room : Math.Min(room, wish.Preferred)) : wish.Preferred;
            Put(Members[i], axis, StartFor(axis, size), size);
        }
    }

    private SizeWish AskMembers(Axis axis)
    {
        wishes.Clear();
        var gaps = axis == direction ? Spacing * Math.Max(0, Members.Count - 1) : 0;
        var total = SizeWish.Exactly(gaps);
        for (var i = 0; i < Members.Count; i++)
        {
            var wish = WishOf(Members[i], axis);
            wishes.Add(wish);
            total = axis == direction
                ? new SizeWish(total.Minimum + wish.Minimum, total.Preferred + wish.Preferred, total.Flexible + wish.Flexible)
                : SizeWish.Largest(total, wish);
        }
        return total;
    }

    private SizeWish WishOf(RectangleTransform member, Axis axis)
    {
        var wish = Controls(axis) ? member.WishAlong(axis) : SizeWish.Exactly(ContentFitter.OwnSizeOf(member, axis));
        var refusesToGrow = On<LayoutElement>(member)?.Measure(axis).Flexible == 0;
        return Expands(axis) && !refusesToGrow ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? ControlsWidth : ControlsHeight;

    private bool Expands(Axis axis) => axis == Axis.Horizontal ? ExpandsWidth : ExpandsHeight;
}
