/*
 * Finds where a polygon's border meets other figures by running one test on each edge and joining
 * the results. When no edge meets another polygon, a circle or an arc, one figure may still lie
 * wholly inside the other, and a single point is enough to tell. That check uses PointInsideConvex
 * and so holds only for convex polygons. The results are edge points and stretches or a whole
 * contained figure, not the outline of a partial overlap.
 */
using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>
/// How a polygon meets other figures: edge by edge, in their order, so that a corner is met twice. What lies wholly inside
/// meets no edge; only other areas are then told apart from what lies outside.
/// </summary>
public readonly partial struct Polygon
{
    /// <summary>
    /// Built on a yes or no, so even a corner comes back only once.
    /// </summary>
    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    public bool Intersects(Line line, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(line, dimension));

    /// <summary>
    /// Gives the crossings, not the stretch between them: in a square from (0, 0) to (2, 2), the
    /// line y = 1 gives one point on the left edge and one on the right.
    /// </summary>
    public IIntersection Intersection(Line line, IntersectionDimension dimension) =>
        AtEdges(edge => line.Intersection(edge, IntersectionDimension.Area));

    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(segment, dimension));

    /// <summary>A shared stretch runs as the edge does.</summary>
    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        AtEdges(edge => edge.Intersection(segment, dimension));

    public bool Intersects(Ray ray, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(ray, dimension));

    /// <summary>
    /// The ray is asked here, so a shared stretch runs against the edge, unlike with a line or a
    /// segment.
    /// </summary>
    public IIntersection Intersection(Ray ray, IntersectionDimension dimension) =>
        AtEdges(edge => ray.Intersection(edge, dimension));

    public bool Intersects(Polygon other, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(other, dimension));

    public IIntersection Intersection(Polygon other, IntersectionDimension dimension)
    {
        // Tests each edge of this polygon against each edge of the other. Shared stretches run as
        // the other's edges do.
        var borders = AtEdges(edge => other.Intersection(edge, dimension));
        if (dimension != IntersectionDimension.Area || IntersectionUtils.Exists(borders))
            return borders;
        // As no edges meet, one corner speaks for its whole polygon. A square from 4 to 6 within
        // one from 0 to 10 is found here or in the next test, depending on which of them is asked.
        if (other.PointInsideConvex(Points.FirstOrDefault()))
            return new PolygonalIntersection(this);
        return PointInsideConvex(other.Points.FirstOrDefault()) ? new PolygonalIntersection(other) : borders;
    }

    public bool Intersects(Circle circle, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(circle, dimension));

    public IIntersection Intersection(Circle circle, IntersectionDimension dimension)
    {
        // For Area, an edge inside the disc is itself a stretch, so a polygon within the circle
        // already gives its edges here.
        var borders = AtEdges(edge => circle.Intersection(edge, dimension));
        if (dimension != IntersectionDimension.Area || IntersectionUtils.Exists(borders))
            return borders;
        // No edge reaches the disc, so it lies wholly inside or wholly outside, and its centre
        // decides.
        if (PointInsideConvex(circle.Center))
            return new CircleIntersection(circle);
        return circle.Intersects(Points.FirstOrDefault(), dimension) ? new PolygonalIntersection(this) : borders;
    }

    public bool Intersects(Arc arc, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(arc, dimension));

    /// <summary>Always asks about the arc's sector.</summary>
    public IIntersection Intersection(Arc arc, IntersectionDimension dimension)
    {
        var borders = AtEdges(edge => arc.Intersection(edge, IntersectionDimension.Area));
        // The centre is the sector's tip and so stands for all of it. A contained arc is found for
        // Perimeter too, unlike a contained circle.
        return !IntersectionUtils.Exists(borders) && PointInsideConvex(arc.Circle.Center) ? new ArcIntersection(arc) : borders;
    }

    private IIntersection AtEdges(Func<Segment, IIntersection> intersection) =>
        MultiIntersection.FromIntersections(Edges.Select(intersection));
}
