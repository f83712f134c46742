using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>
/// Runs counterclockwise along its circle. Its perimeter is the curve, its area the sector between curve and centre. No arc
/// goes all round: with the same heading at both ends it has no length.
/// </summary>
public readonly partial struct Arc
    : IEquatable<Arc>, ICanIntersectWith<Line>, ICanIntersectWith<Segment>, ICanIntersectWith<ZyvVector2Floating>
{
    public Arc(Circle circle, AngleRadians clockwiseAngle, AngleRadians counterClockwiseAngle)
    {
        Circle = circle;
        ClockwiseAngle = clockwiseAngle;
        CounterClockwiseAngle = counterClockwiseAngle;
        ClockwisePoint = circle.PointAtAngle(clockwiseAngle);
        CounterClockwisePoint = circle.PointAtAngle(counterClockwiseAngle);
    }

    public Circle Circle { get; }
    public AngleRadians ClockwiseAngle { get; }
    public AngleRadians CounterClockwiseAngle { get; }
    public ZyvVector2Floating ClockwisePoint { get; }
    public ZyvVector2Floating CounterClockwisePoint { get; }

    public double Length => Circle.Radius * Sweep;

    private double Sweep => CounterClockwiseAngle - ClockwiseAngle;

    /// <summary>The clockwise end belongs to the arc, the other doesn't.</summary>
    public bool ContainsAngle(AngleRadians a) => a - ClockwiseAngle < Sweep;

    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension)
    {
        if (!Circle.Intersects(point, dimension))
            return false;

        var isLarge = Sweep > Math.PI;
        var (first, second) = isLarge ? (CounterClockwisePoint, ClockwisePoint) : (ClockwisePoint, CounterClockwisePoint);
        var way = point - Circle.Center;
        return LiesOnRayTo(first, way) || LiesOnRayTo(second, way)
            || (Side(first, way) < 0 && Side(second, way) > 0) != isLarge;
    }

    private bool LiesOnRayTo(ZyvVector2Floating end, ZyvVector2Floating way) =>
        Math.Abs(way.CrossProduct(end - Circle.Center)) < ZyvMathUtils.Epsilon && way.DotProduct(end - Circle.Center) >= 0;

    private int Side(ZyvVector2Floating end, ZyvVector2Floating way) => Math.Sign(way.CrossProduct(end - Circle.Center));

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    public bool Equals(Arc other) =>
        Circle.Equals(other.Circle) && ClockwiseAngle == other.ClockwiseAngle && CounterClockwiseAngle == other.CounterClockwiseAngle;

    public override bool Equals(object? obj) => obj is Arc other && Equals(other);

    public override int GetHashCode() =>
        (((Circle.GetHashCode() * 397) ^ ClockwiseAngle.GetHashCode()) * 397) ^ CounterClockwiseAngle.GetHashCode();
}
