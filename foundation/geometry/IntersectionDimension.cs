namespace Vesk.mathLib.intersections;

/// <summary>What of a figure a query asks about. A straight figure has no border: its area is all of it.</summary>
public enum IntersectionDimension
{
    Area = 0,
    Perimeter = 1,

    /// <summary>Only the points that define it.</summary>
    Points = 2,
}
