namespace Stage.UI;

/// <summary>Its children in cells of one size, row by row from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    // A grid that was fitted to its cells must find room for all of them again, in spite of rounding.
    private const float Tolerance = 0.01f;

    [Authored]
    public Vector2 CellSize { get; set => Relayout(ref field, value); } = new(100, 100);

    [Authored]
    public Vector2 Spacing { get; set => Relayout(ref field, value); }

    /// <summary>0 for as many as its width has room for.</summary>
    [Authored]
    public int Columns { get; set => Relayout(ref field, value); }

    private int ColumnCount => Columns > 0
        ? Columns
        : (int)Math.Clamp((RoomAlong(Axis.Horizontal) + Spacing.X + Tolerance) / Math.Max(Tolerance, CellSize.X + Spacing.X), 1, Math.Max(1, Members.Count));

    private int RowCount => (Members.Count + ColumnCount - 1) / ColumnCount;

    protected override SizeWish Measure(Axis axis) =>
        axis == Axis.Vertical ? SizeWish.Exactly(LengthOf(RowCount, axis))
        : Columns > 0 ? SizeWish.Exactly(LengthOf(Columns, axis))
        : new SizeWish(CellSize.X, LengthOf(Members.Count, axis));

    protected override void Arrange(Axis axis)
    {
        var columns = ColumnCount;
        var start = StartFor(axis, LengthOf(axis == Axis.Horizontal ? Math.Min(columns, Members.Count) : RowCount, axis));
        for (var i = 0; i < Members.Count; i++)
        {
            var cell = axis == Axis.Horizontal ? i % columns : i / columns;
            Put(Members[i], axis, start + cell * (CellSize + Spacing).Along(axis), CellSize.Along(axis));
        }
    }

    private float LengthOf(int cells, Axis axis) => cells * CellSize.Along(axis) + Math.Max(0, cells - 1) * Spacing.Along(axis);
}
