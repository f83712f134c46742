namespace Stage.UI;

/// <summary>
/// Makes its object as large as what is in it: a text, or the children of a layout group. It grows about its pivot.
/// A group above that controls the size has the last word.
/// </summary>
public sealed class ContentFitter : LayoutPart
{
    [Authored]
    public Fit Width { get; set => Relayout(ref field, value); }

    [Authored]
    public Fit Height { get; set => Relayout(ref field, value); }

    /// <summary>The size that the rectangle has along the axis when no group decides it.</summary>
    internal static float OwnSizeOf(RectangleTransform rectangle, Axis axis) => On<ContentFitter>(rectangle)?.FitAlong(axis) switch
    {
        Fit.Minimum => rectangle.WishAlong(axis).Minimum,
        Fit.Preferred => rectangle.WishAlong(axis).Preferred,
        _ => rectangle.Size.Along(axis),
    };

    internal void Apply(Axis axis)
    {
        if (FitAlong(axis) != Fit.None)
            Rectangle.SetSize(axis, OwnSizeOf(Rectangle, axis));
    }

    private Fit FitAlong(Axis axis) => axis == Axis.Horizontal ? Width : Height;
}

public enum Fit
{
    None,
    Minimum,
    Preferred,
}
