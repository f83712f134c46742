namespace Stage;

/// <summary>Widths along the four edges of a rectangle: a rim, a padding, margins. One number stands for all four.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all) : this(all, all, all, all)
    {
    }

    public Border(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical)
    {
    }

    /// <summary>Left and right together, and top and bottom.</summary>
    public Vector2 Total => new(Left + Right, Bottom + Top);

    public static implicit operator Border(float all) => new(all);
}
