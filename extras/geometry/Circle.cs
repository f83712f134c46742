/*
 * Finds where points, lines and segments meet a circle, taken as a disc or as its bare curve
 * depending on the dimension. A line is turned into its chord, and a segment takes the chord of
 * its line and keeps what also lies on the segment itself. For lines and segments, Intersects only
 * checks whether Intersection found something; for points it is the other way round.
 */
using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>Its area is the disc, its perimeter the curve.</summary>
public readonly struct Circle(ZyvVector2Floating center, double radius)
    : IEquatable<Circle>, ICanIntersectWith<Line>, ICanIntersectWith<Segment>, ICanIntersectWith<ZyvVector2Floating>
{
    public ZyvVector2Floating Center { get; } = center;
    public double Radius { get; } = radius;

    public ZyvVector2Floating PointAtAngle(AngleRadians a) => Center + new ZyvVector2Floating(Math.Cos(a), Math.Sin(a)) * Radius;

    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension)
    {
        // Compares squares, so Epsilon is a tolerance on squared distance. With radius 5 round (0,
        // 0), the point (3, 4) gives 25 − 25 = 0 and lies both in the disc and on the curve.
        var beyond = (point - Center).MagnitudeSquared() - Radius * Radius;
        return dimension switch
        {
            IntersectionDimension.Area => beyond <= ZyvMathUtils.Epsilon,
            IntersectionDimension.Perimeter => Math.Abs(beyond) < ZyvMathUtils.Epsilon,
            _ => throw new ArgumentOutOfRangeException(nameof(dimension), dimension, null),
        };
    }

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    /// <summary>
    /// A line has no ends, so one that reaches the disc also meets the curve. Area therefore
    /// answers for both dimensions.
    /// </summary>
    public bool Intersects(Line line, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(line, IntersectionDimension.Area));

    /// <summary>The chord, or only its ends.</summary>
    public IIntersection Intersection(Line line, IntersectionDimension dimension)
    {
        var span = line.Span;
        var lengthSquared = span.MagnitudeSquared();
        // The line's distance from the centre times the span's length. With radius 5 round (0, 0),
        // the line through (0, 3) and (1, 3) gives a discriminant of 25 − 9 = 16, so the chord
        // reaches 4 to each side of (0, 3). The span must not be zero, as lengthSquared becomes a
        // divisor; segments that are points are therefore handled before they become lines.
        var offset = (line.Point1 - Center).CrossProduct(line.Point2 - Center);
        var discriminant = Radius * Radius * lengthSquared - offset * offset;
        if (discriminant < 0)
            return NoIntersection.Instance;

        var middle = Center - span.CounterClockwisePerpendicular() * (offset / lengthSquared);
        if (discriminant == 0)
            return new SinglePointIntersection(middle);

        // The upper end comes first.
        var half = span * ((span.Y < 0 ? -1 : 1) * Math.Sqrt(discriminant) / lengthSquared);
        // On a level line neither end is higher; the first is then the one the span points to.
        var (first, second) = (middle + half, middle - half);
        return dimension switch
        {
            IntersectionDimension.Area => new SegmentIntersection(Segment.FromPoints(first, second)),
            IntersectionDimension.Perimeter => MultiIntersection.FromIntersections(
                [new SinglePointIntersection(first), new SinglePointIntersection(second)]),
            _ => throw new ArgumentOutOfRangeException(nameof(dimension), dimension, null),
        };
    }

    /// <summary>
    /// Any value but Perimeter is asked as Area.
    /// </summary>
    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(
            segment, dimension == IntersectionDimension.Perimeter ? dimension : IntersectionDimension.Area));

    /// <summary>A stretch in the disc runs as the chord does.</summary>
    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        segment.IsPoint
            ? Intersection(segment.Point1, dimension)
            : Intersection(segment.AsLine(), dimension).Narrowed(
                point => segment.Intersection(point, dimension),
                chord => chord.CollinearIntersection(segment));

    public bool Equals(Circle other) => Center == other.Center && Radius.Equals(other.Radius);
    public override bool Equals(object? obj) => obj is Circle other && Equals(other);
    public override int GetHashCode() => (Center.GetHashCode() * 397) ^ Radius.GetHashCode();
}
