using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>
/// Runs counterclockwise along its circle. Its perimeter is the curve, its area the sector between curve and centre. No arc
/// goes all round: with the same heading at both ends it has no length. Straight figures meet an arc as they meet its circle, but
/// only between its end rays.
/// </summary>
public readonly struct Arc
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

    public bool Intersects(Line line, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(line, dimension));

    /// <summary>
    /// A stretch runs from the clockwise end's side to the other, and along an end outwards. In a sector of more than half a turn
    /// there can be two.
    /// </summary>
    public IIntersection Intersection(Line line, IntersectionDimension dimension) =>
        InAnglesIntersection(Circle.Intersection(line, dimension));

    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(segment, dimension));

    /// <summary>A stretch runs as the segment does.</summary>
    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        segment.IsPoint
            ? Intersection(segment.Point1, dimension)
            : Intersection(segment.AsLine(), dimension).Narrowed(
                point => segment.Intersection(point, dimension),
                segment.CollinearIntersection);

    private IIntersection InAnglesIntersection(IIntersection circular)
    {
        var arc = this;
        return circular.Narrowed(point => arc.Intersection(point, IntersectionDimension.Area), arc.InAngles);
    }

    private IIntersection InAngles(Segment chord)
    {
        var (clockwise, counterClockwise) = (ClockwisePoint - Circle.Center, CounterClockwisePoint - Circle.Center);
        var isAlongClockwiseEnd = Line.FromSpan(Circle.Center, clockwise)
            .Intersection(chord, IntersectionDimension.Area) is SegmentIntersection;
        if (chord.Span.DotProduct(isAlongClockwiseEnd ? clockwise : counterClockwise - clockwise) < 0)
            chord = chord.Reversed();

        var (start, end) = (chord.Point1 - Circle.Center, chord.Point2 - Circle.Center);
        var pastClockwiseEnd = ChordPart.WherePositive(clockwise.CrossProduct(start), clockwise.CrossProduct(end));
        var beforeOtherEnd = ChordPart.WherePositive(start.CrossProduct(counterClockwise), end.CrossProduct(counterClockwise));
        if (Sweep > Math.PI)
            return MultiIntersection.FromIntersections(pastClockwiseEnd.Or(beforeOtherEnd).Select(part => part.Of(chord)));

        // Both are also true behind the centre, for a chord along the ends of a narrow sector.
        var middle = clockwise + counterClockwise;
        var inFront = ChordPart.WherePositive(start.DotProduct(middle), end.DotProduct(middle));
        return pastClockwiseEnd.And(beforeOtherEnd).And(inFront).Of(chord);
    }

    public bool Equals(Arc other) =>
        Circle.Equals(other.Circle) && ClockwiseAngle == other.ClockwiseAngle && CounterClockwiseAngle == other.CounterClockwiseAngle;

    public override bool Equals(object? obj) => obj is Arc other && Equals(other);

    public override int GetHashCode() =>
        (((Circle.GetHashCode() * 397) ^ ClockwiseAngle.GetHashCode()) * 397) ^ CounterClockwiseAngle.GetHashCode();
}
