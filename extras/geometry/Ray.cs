/*
 * Finds where a ray meets points, other rays and segments, by first asking its whole line. A
 * single meeting point is kept only if it doesn't lie behind the start. If the line gives back the
 * whole other figure, both lie on one line, and a CollinearIntersection works out the common part
 * from the starts and directions. Only such common parts are limited to the dimension.
 */
using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>Starts at the first point and runs through the second, without end.</summary>
public readonly struct Ray
    : IEquatable<Ray>, ICanIntersectWith<Ray>, ICanIntersectWith<Segment>, ICanIntersectWith<ZyvVector2Floating>
{
    private Ray(ZyvVector2Floating point1, ZyvVector2Floating point2, ZyvVector2Floating span) =>
        (Point1, Point2, Span) = (point1, point2, span);

    public ZyvVector2Floating Point1 { get; }
    public ZyvVector2Floating Point2 { get; }
    public ZyvVector2Floating Span { get; }

    public static Ray FromPoints(ZyvVector2Floating p1, ZyvVector2Floating p2) => new(p1, p2, p2 - p1);
    public static Ray FromSpan(ZyvVector2Floating p, ZyvVector2Floating span) => new(p, p + span, span);
    /// <summary>
    /// The span has length 1 here, so products with it are plain distances.
    /// </summary>
    public static Ray FromAngle(ZyvVector2Floating p, AngleRadians a) => FromSpan(p, new(Math.Cos(a), Math.Sin(a)));

    public Line AsLine() => Line.FromPoints(Point1, Point2);

    public static Ray operator +(Ray ray, ZyvVector2Floating way) => new(ray.Point1 + way, ray.Point2 + way, ray.Span);
    public static Ray operator -(Ray ray, ZyvVector2Floating way) => ray + -way;

    /// <summary>From the same start the other way.</summary>
    public static Ray operator -(Ray ray) => FromSpan(ray.Point1, -ray.Span);

    /// <summary>
    /// The second test drops what lies behind the start: from (0, 0) with span (2, 0), the point
    /// (3, 0) gives 6 and (−1, 0) gives −2. The tolerance keeps the start itself despite rounding.
    /// </summary>
    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension) =>
        AsLine().Intersects(point, dimension) && (point - Point1).DotProduct(Span) >= -ZyvMathUtils.Epsilon;

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    public bool Intersects(Ray other, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(other, dimension));

    /// <summary>
    /// The line has already checked a meeting point against the other ray's start, so only this
    /// ray's own start is left to check.
    /// </summary>
    public IIntersection Intersection(Ray other, IntersectionDimension dimension) =>
        AsLine().Intersection(other, dimension) switch
        {
            SinglePointIntersection meeting => Intersection(meeting.Point, dimension),
            RayIntersection => CollinearIntersection(other, dimension),
            var none => none,
        };

    /// <summary>For two rays on one line.</summary>
    internal IIntersection CollinearIntersection(Ray other, IntersectionDimension dimension)
    {
        // Positive when this ray starts farther along its own direction than the other. If both
        // run the same way, the one that starts farther ahead is the common part.
        var lead = (Point1 - other.Point1).DotProduct(Span);
        if (Span.DotProduct(other.Span) > 0)
            return RayIntersection.LimitedToDimension(lead > 0 ? this : other, dimension);
        // Must come before the last case, which would otherwise make a segment without length.
        if (Point1 == other.Point1)
            return new SinglePointIntersection(Point1);
        // The rays now run opposite ways. From (0, 0) to the right and from (5, 0) to the left,
        // lead is negative and they share the stretch between the starts; with a positive lead
        // they run apart.
        return lead > 0
            ? NoIntersection.Instance
            : SegmentIntersection.LimitedToDimension(Segment.FromPoints(Point1, other.Point1), dimension);
    }

    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(segment, dimension));

    /// <summary>A shared stretch runs against the segment.</summary>
    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        AsLine().Intersection(segment, dimension) switch
        {
            SinglePointIntersection meeting => Intersection(meeting.Point, dimension),
            SegmentIntersection => CollinearIntersection(segment, dimension),
            var none => none,
        };

    private IIntersection CollinearIntersection(Segment segment, IntersectionDimension dimension)
    {
        // The segment's end that lies farthest along the ray. If even this is behind the start,
        // nothing is shared.
        var farEnd = Span.DotProduct(segment.Span) > 0 ? segment.Point2 : segment.Point1;
        if ((farEnd - Point1).DotProduct(Span) < 0)
            return NoIntersection.Instance;

        // Up to the far end the ray can be treated as a segment. A ray from (0, 0) to the right
        // and a segment from (−2, 0) to (3, 0) share the stretch between (0, 0) and (3, 0).
        var overlap = segment.Reversed().CollinearIntersection(Segment.FromPoints(Point1, farEnd));
        return overlap is SegmentIntersection { Segment: var shared }
            ? SegmentIntersection.LimitedToDimension(shared, dimension)
            : overlap;
    }

    internal ZyvVector2Floating ClosestPointTo(ZyvVector2Floating point)
    {
        // For a start at (0, 0), span (2, 0) and point (3, 4), ahead is 6, and 6 / 4 = 1.5 spans
        // lead to (3, 0). Points behind the start get the start, as does a zero span, which is
        // thus never divided by.
        var ahead = (point - Point1).DotProduct(Span);
        return ahead > 0 ? Point1 + Span * (ahead / Span.MagnitudeSquared()) : Point1;
    }

    /// <summary>
    /// The span's length doesn't count: rays from (0, 0) through (1, 0) and through (5, 0) are
    /// equal.
    /// </summary>
    public bool Equals(Ray other) => Point1 == other.Point1 && Span.Angle() == other.Span.Angle();
    public override bool Equals(object? obj) => obj is Ray other && Equals(other);
    /// <summary>
    /// Leaves out Point2 and Span, which can differ between equal rays. Rays from one start share a
    /// hash, and Equals tells them apart.
    /// </summary>
    public override int GetHashCode() => Point1.GetHashCode();
}
