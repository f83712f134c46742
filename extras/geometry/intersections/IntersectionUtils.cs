using Utils;
using Utils.commands;

namespace Vesk.mathLib.intersections;

/// <summary>What can be asked of any answer, and of figures in either order.</summary>
public static class IntersectionUtils
{
    public static readonly IComparer<(ZyvVector2Floating Point, double SquaredDistance)> PointDistanceComparer =
        ComparisonUtil.OrderingOn(((ZyvVector2Floating Point, double SquaredDistance) pair) => pair.SquaredDistance);

    public static bool Exists(IIntersection? intersection) =>
        intersection is not (null or NoIntersection or MultiIntersection { Intersections: null or [] });

    public static bool Intersects<TGeometry>(
        TGeometry geometry, ICanIntersectWith<TGeometry> other, IntersectionDimension dimension) =>
        other.Intersects(geometry, dimension);

    public static IIntersection Intersection<TGeometry>(
        TGeometry geometry, ICanIntersectWith<TGeometry> other, IntersectionDimension dimension) =>
        other.Intersection(geometry, dimension);

    /// <summary>Of a shared segment only the ends count. Whole figures other than rays have no answer.</summary>
    public static (ZyvVector2Floating Point, double SquaredDistance)? ClosestPointOfIntersectionTo(
        IIntersection? intersection, ZyvVector2Floating toPoint)
    {
        switch (intersection)
        {
            case SinglePointIntersection single:
                return WithDistance(single.Point);
            case SegmentIntersection { Segment: var segment }:
                return Nearest([WithDistance(segment.Point1), WithDistance(segment.Point2)]);
            case RayIntersection { Ray: var ray }:
                return WithDistance(ray.ClosestPointTo(toPoint));
            case MultiIntersection several:
                return Nearest(several.Intersections.SelectMany(entry => ClosestPointOfIntersectionTo(entry, toPoint).Optionally()));
            default:
                return null;
        }

        (ZyvVector2Floating, double) WithDistance(ZyvVector2Floating point) => (point, (point - toPoint).MagnitudeSquared());
    }

    private static (ZyvVector2Floating, double)? Nearest(IEnumerable<(ZyvVector2Floating, double)> points) =>
        points.ToArray() is { Length: > 0 } some ? some.MinBy(PointDistanceComparer) : null;

    /// <summary>
    /// Goes on with each shared point and each shared stretch, and leaves other answers as they are. So an answer for a line
    /// becomes that for a part of it.
    /// </summary>
    internal static IIntersection Narrowed(
        this IIntersection intersection, Func<ZyvVector2Floating, IIntersection> point, Func<Segment, IIntersection> stretch) =>
        intersection switch
        {
            SinglePointIntersection single => point(single.Point),
            SegmentIntersection shared => stretch(shared.Segment),
            MultiIntersection several =>
                MultiIntersection.FromIntersections(several.Intersections.Select(entry => entry.Narrowed(point, stretch))),
            _ => intersection,
        };

    internal static IIntersection PointIf(bool met, ZyvVector2Floating point) =>
        met ? new SinglePointIntersection(point) : NoIntersection.Instance;
}
