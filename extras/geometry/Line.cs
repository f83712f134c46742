/*
 * Finds where an endless line meets points, other lines, rays and segments. Rays and segments are
 * first treated as whole lines: a single meeting point is then checked against their ends, while a
 * shared line gives back the whole ray or segment. Ray relies on that kind of result to recognise
 * figures on one line.
 */
using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>Runs through both points, without end.</summary>
public readonly struct Line
    : ICanIntersectWith<Line>, ICanIntersectWith<Ray>, ICanIntersectWith<Segment>, ICanIntersectWith<ZyvVector2Floating>
{
    /// <summary>
    /// Point2 must equal Point1 + Span, as the meeting formula uses all three. The span is passed
    /// in so that a shifted line keeps it exactly, without new rounding.
    /// </summary>
    private Line(ZyvVector2Floating point1, ZyvVector2Floating point2, ZyvVector2Floating span) =>
        (Point1, Point2, Span) = (point1, point2, span);

    public ZyvVector2Floating Point1 { get; }
    public ZyvVector2Floating Point2 { get; }
    public ZyvVector2Floating Span { get; }

    public static Line FromPoints(ZyvVector2Floating p1, ZyvVector2Floating p2) => new(p1, p2, p2 - p1);
    public static Line FromSpan(ZyvVector2Floating p, ZyvVector2Floating span) => new(p, p + span, span);

    public static Line operator +(Line line, ZyvVector2Floating way) => new(line.Point1 + way, line.Point2 + way, line.Span);
    public static Line operator -(Line line, ZyvVector2Floating way) => line + -way;

    /// <summary>
    /// The cross product is the distance from the line times the span's length, so a longer span
    /// makes the test stricter. With a zero span every finite point would pass. The dimension plays
    /// no part, as a line has no area.
    /// </summary>
    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension) =>
        Math.Abs((point - Point1).CrossProduct(Span)) < ZyvMathUtils.Epsilon;

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    /// <summary>Knows no tolerance: lines that hardly lean towards each other meet, though far away.</summary>
    public bool Intersects(Line other, IntersectionDimension dimension) =>
        Span.CrossProduct(other.Span) != 0 || (Point1 - other.Point1).CrossProduct(Span) == 0;

    public IIntersection Intersection(Line other, IntersectionDimension dimension)
    {
        // Zero for parallel spans. Below Epsilon the lines count as parallel here, while
        // Intersects takes only an exact zero as such.
        var lean = Span.CrossProduct(other.Span);
        if (Math.Abs(lean) >= ZyvMathUtils.Epsilon)
        {
            // The line through (0, 1) and (1, 1) and the one through (2, 0) and (2, 1) have a lean
            // of 1 and meet at (0, 1) · 1 − (1, 0) · (−2) = (2, 1).
            var meeting = other.Span * Point2.CrossProduct(Point1) - Span * other.Point2.CrossProduct(other.Point1);
            return new SinglePointIntersection(meeting / lean);
        }
        return Intersects(other.Point1, dimension) ? new LineIntersection(this) : NoIntersection.Instance;
    }

    public bool Intersects(Ray ray, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(ray, dimension));

    public IIntersection Intersection(Ray ray, IntersectionDimension dimension) =>
        Intersection(ray.AsLine(), dimension) switch
        {
            SinglePointIntersection meeting => ray.Intersection(meeting.Point, dimension),
            LineIntersection => new RayIntersection(ray),
            var none => none,
        };

    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(segment, dimension));

    public IIntersection Intersection(Segment segment, IntersectionDimension dimension)
    {
        // A segment without length has no direction to make a line of, so it is tested as a point.
        if (segment.IsPoint)
            return Intersection(segment.Point1, dimension);

        return Intersection(segment.AsLine(), dimension) switch
        {
            SinglePointIntersection meeting => segment.Intersection(meeting.Point, dimension),
            LineIntersection => new SegmentIntersection(segment),
            var none => none,
        };
    }
}
