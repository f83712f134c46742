namespace Stage;

/// <summary>A fleck of light that needs no picture: what effects are made of.</summary>
/// <param name="Shape">Its form.</param>
/// <param name="Centre">Where it is.</param>
/// <param name="Size">From rim to rim.</param>
/// <param name="Colour">At its brightest.</param>
public readonly record struct Spark(SparkShape Shape, Vector2 Centre, float Size, Colour Colour)
{
    /// <summary>Turned against the clock.</summary>
    public float Degrees { get; init; }

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool Shines { get; init; }
}

public enum SparkShape
{
    /// <summary>Brightest in the middle, and nothing at the rim.</summary>
    Glow,

    Dot,

    /// <summary>Four points, as of light on polished metal.</summary>
    Star,

    /// <summary>A wave: sharp outside, fading inwards.</summary>
    Ring,
}
