using Stage;
using Stage.UI;

namespace ravirorade.ui;

/// <summary>Its children from left to right, every other one a row higher. Aligned at the bottom, both rows lie within it.</summary>
public sealed class ZipperLayout : LayoutGroup
{
    [Authored]
    public float rowHeight { get; set => Relayout(ref field, value); } = 100;

    /// <summary>The gap between neighbours, and that between the rows.</summary>
    [Authored]
    public Vector2 staggerSize { get; set => Relayout(ref field, value); }

    /// <summary>Whether the first child is in the higher row.</summary>
    [Authored]
    public bool beginStaggered { get; set => Relayout(ref field, value); }

    private float TotalWidth => Members.Sum(WidthOf) + staggerSize.X * Math.Max(0, Members.Count - 1);

    protected override SizeWish Measure(Axis axis) => SizeWish.Exactly(axis == Axis.Horizontal ? TotalWidth : rowHeight * 2 + staggerSize.Y);

    protected override void Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal)
            ArrangeAcross();
        else
            ArrangeRows();
    }

    private static float WidthOf(RectangleTransform member) => member.WishAlong(Axis.Horizontal).Preferred;

    private void ArrangeAcross()
    {
        var start = StartFor(Axis.Horizontal, TotalWidth);
        foreach (var member in Members)
        {
            Put(member, Axis.Horizontal, start + (WidthOf(member) - member.Width) * Alignment.Along(Axis.Horizontal));
            start += WidthOf(member) + staggerSize.X;
        }
    }

    private void ArrangeRows()
    {
        for (var i = 0; i < Members.Count; i++)
        {
            var isRaised = int.IsEvenInteger(i) == beginStaggered;
            Put(Members[i], Axis.Vertical, StartFor(Axis.Vertical, Members[i].Height) - (isRaised ? rowHeight + staggerSize.Y : 0));
        }
    }
}
