namespace Stage.UI;

/// <summary>Tells a layout group or a fitter how large its object shall be, over the word of its other components. -1 is unset.</summary>
public sealed class LayoutElement : LayoutPart, ISizeSource
{
    /// <summary>The group above leaves the object where its anchors put it.</summary>
    [Authored]
    public bool IgnoresLayout
    {
        get;
        set
        {
            if (Relayout(ref field, value))
                (Owner?.transform.Parent as RectangleTransform)?.MarkLayoutStale();
        }
    }

    [Authored]
    public float MinWidth { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    [Authored]
    public float MinHeight { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    [Authored]
    public float PreferredWidth { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    [Authored]
    public float PreferredHeight { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    [Authored]
    public float FlexibleWidth { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    [Authored]
    public float FlexibleHeight { get; set => Relayout(ref field, value); } = SizeWish.Unset;

    /// <summary>Neither shrinks nor grows along the axes that are given.</summary>
    public static LayoutElement Fixed(float width = SizeWish.Unset, float height = SizeWish.Unset) => new()
    {
        MinWidth = width,
        PreferredWidth = width,
        FlexibleWidth = Math.Min(width, 0),
        MinHeight = height,
        PreferredHeight = height,
        FlexibleHeight = Math.Min(height, 0),
    };

    /// <summary>Takes these shares of the room that is left over.</summary>
    public static LayoutElement Flexible(float width = SizeWish.Unset, float height = SizeWish.Unset) =>
        new() { FlexibleWidth = width, FlexibleHeight = height };

    public SizeWish Measure(Axis axis) => axis == Axis.Horizontal
        ? new SizeWish(MinWidth, PreferredWidth, FlexibleWidth)
        : new SizeWish(MinHeight, PreferredHeight, FlexibleHeight);
}
