/*
 * Holds a directed stretch between two points together with its span, and works out where it meets
 * a point or another segment and which of its points lies nearest to a given one. Intersections
 * are first asked of the endless line through both ends, and the answer is then cut down to the
 * stretch: a point by a bounds check, a shared line by projection on Span. Shifting and reversing
 * return new values.
 */
using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>Runs from the first point to the second, both included. Without length it counts as its point.</summary>
public readonly struct Segment : IEquatable<Segment>, ICanIntersectWith<Segment>, ICanIntersectWith<ZyvVector2Floating>
{
    private Segment(ZyvVector2Floating point1, ZyvVector2Floating point2, ZyvVector2Floating span) =>
        (Point1, Point2, Span) = (point1, point2, span);

    public ZyvVector2Floating Point1 { get; }
    public ZyvVector2Floating Point2 { get; }
    public ZyvVector2Floating Span { get; }

    internal bool IsPoint => Span == default;

    public static Segment FromPoints(ZyvVector2Floating p1, ZyvVector2Floating p2) => new(p1, p2, p2 - p1);
    public static Segment FromSpan(ZyvVector2Floating p, ZyvVector2Floating span) => new(p, p + span, span);

    public Line AsLine() => Line.FromPoints(Point1, Point2);

    public static Segment operator +(Segment segment, ZyvVector2Floating way) =>
        new(segment.Point1 + way, segment.Point2 + way, segment.Span);

    public static Segment operator -(Segment segment, ZyvVector2Floating way) => segment + -way;

    internal Segment Reversed() => new(Point2, Point1, -Span);

    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension) =>
        AsLine().Intersects(point, dimension)
        && Spans(Point1.X, Point2.X, point.X)
        && Spans(Point1.Y, Point2.Y, point.Y);

    /// <summary>
    /// Takes the ends in either order. The margin keeps a level or upright segment, whose range on
    /// one axis has no width, from losing points to rounding.
    /// </summary>
    private static bool Spans(double end1, double end2, double value) =>
        value >= Math.Min(end1, end2) - ZyvMathUtils.Epsilon && value <= Math.Max(end1, end2) + ZyvMathUtils.Epsilon;

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    public bool Intersects(Segment other, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(other, dimension));

    public IIntersection Intersection(Segment other, IntersectionDimension dimension)
    {
        // Without length there is no direction to project on, and CollinearIntersection would
        // divide by zero.
        if (IsPoint)
            return other.Intersection(Point1, dimension);

        return AsLine().Intersection(other, dimension) switch
        {
            SinglePointIntersection meeting => Intersection(meeting.Point, dimension),
            SegmentIntersection => CollinearIntersection(other),
            var none => none,
        };
    }

    /// <summary>For two segments on one line. A shared stretch runs as this one does.</summary>
    internal IIntersection CollinearIntersection(Segment other)
    {
        // Both must run the same way, so that the later start and the earlier end bound the
        // overlap.
        var alongside = Span.DotProduct(other.Span) < 0 ? other.Reversed() : other;
        var from = Along(alongside.Point1) > Along(Point1) ? alongside.Point1 : Point1;
        var to = Along(alongside.Point2) < Along(Point2) ? alongside.Point2 : Point2;
        // From (0,0)-(4,0) and (6,0)-(3,0) come the ends (3,0) and (4,0): (16 - 12) / 16 = 0.25 of
        // this segment, a stretch. Touching ends give 0, a point; a gap gives less than 0,
        // nothing.
        return SegmentIntersection.OfPart((Along(to) - Along(from)) / Span.MagnitudeSquared(), from, to);
    }

    private double Along(ZyvVector2Floating point) => point.DotProduct(Span);

    public (double, ZyvVector2Floating) MinDistanceFrom(ZyvVector2Floating point)
    {
        if (Span.DotProduct(point - Point2) > 0)
            return (point.DistanceTo(Point2), Point2);

        var ahead = Span.DotProduct(point - Point1);
        if (ahead <= 0)
            return (point.DistanceTo(Point1), Point1);

        // The share lies above 0 and, but for rounding, at most at 1. A segment without length has
        // already returned Point1, so this never divides by zero.
        var foot = Point1 + Span * (ahead / Span.MagnitudeSquared());
        return (point.DistanceTo(foot), foot);
    }

    /// <summary>
    /// Direction counts: a reversed segment is not equal unless its ends coincide.
    /// </summary>
    public bool Equals(Segment other) => Point1 == other.Point1 && Point2 == other.Point2;
    public override bool Equals(object? obj) => obj is Segment other && Equals(other);
    public override int GetHashCode() => (Point1.GetHashCode() * 397) ^ Point2.GetHashCode();
    public override string ToString() => $"({Point1}) to ({Point2})";
}
