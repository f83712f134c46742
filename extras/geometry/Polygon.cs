using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>A closed ring of corners, in either direction.</summary>
/// <remarks>
/// Other figures meet it edge by edge, in their order, so that a corner is met twice. What lies wholly inside meets no edge; only
/// other areas are then told apart from what lies outside. Whether a point lies in its area is only answered for convex polygons.
/// <see cref="WindingNumber"/> knows it for all.
/// </remarks>
public readonly struct Polygon
    : IEquatable<Polygon>, ICanIntersectWith<Polygon>, ICanIntersectWith<Line>, ICanIntersectWith<Ray>, ICanIntersectWith<Segment>,
        ICanIntersectWith<Circle>, ICanIntersectWith<Arc>, ICanIntersectWith<ZyvVector2Floating>
{
    public static readonly ZyvVector2 ArbitraryUnitVector = new(1, 0);

    public Polygon(IEnumerable<ZyvVector2Floating> points)
    {
        var corners = points.ToArray();
        Points = corners;
        Edges = [.. corners.Select((corner, index) => Segment.FromPoints(corner, corners[(index + 1) % corners.Length]))];
        Centroid = corners.Aggregate(new ZyvVector2Floating(), static (sum, corner) => sum + corner) / corners.Length;
    }

    public ZyvVector2Floating[] Points { get; }

    /// <summary>The last one leads back to the first corner.</summary>
    public Segment[] Edges { get; }

    /// <summary>The mean of the corners, not of the area.</summary>
    public ZyvVector2Floating Centroid { get; }

    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension) => dimension switch
    {
        IntersectionDimension.Perimeter => Edges.Any(edge => edge.Intersects(point, dimension)),
        IntersectionDimension.Area => PointInsideConvex(point),
        _ => throw new ArgumentOutOfRangeException(nameof(dimension), dimension, null),
    };

    private bool PointInsideConvex(ZyvVector2Floating point)
    {
        foreach (var edge in Edges)
        {
            var outwards = edge.Span.CounterClockwisePerpendicular();
            var (end1, end2) = (edge.Point1 - Centroid, edge.Point2 - Centroid);
            var fartherEnd = end1.MagnitudeSquared() > end2.MagnitudeSquared() ? end1 : end2;
            if (outwards.DotProduct(fartherEnd) < 0)
                outwards = -outwards;

            var middle = (edge.Point1 + edge.Point2) / 2;
            if (outwards.DotProduct(point - middle) > ZyvMathUtils.Epsilon)
                return false;
        }
        return true;
    }

    public IIntersection Intersection(ZyvVector2Floating point, IntersectionDimension dimension) =>
        IntersectionUtils.PointIf(Intersects(point, dimension), point);

    public bool Intersects(Line line, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(line, dimension));

    public IIntersection Intersection(Line line, IntersectionDimension dimension) =>
        AtEdges(edge => line.Intersection(edge, IntersectionDimension.Area));

    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(segment, dimension));

    /// <summary>A shared stretch runs as the edge does.</summary>
    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        AtEdges(edge => edge.Intersection(segment, dimension));

    public bool Intersects(Ray ray, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(ray, dimension));

    public IIntersection Intersection(Ray ray, IntersectionDimension dimension) =>
        AtEdges(edge => ray.Intersection(edge, dimension));

    public bool Intersects(Polygon other, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(other, dimension));

    public IIntersection Intersection(Polygon other, IntersectionDimension dimension)
    {
        var borders = AtEdges(edge => other.Intersection(edge, dimension));
        if (dimension != IntersectionDimension.Area || IntersectionUtils.Exists(borders))
            return borders;
        if (other.PointInsideConvex(Points.FirstOrDefault()))
            return new PolygonalIntersection(this);
        return PointInsideConvex(other.Points.FirstOrDefault()) ? new PolygonalIntersection(other) : borders;
    }

    public bool Intersects(Circle circle, IntersectionDimension dimension) =>
        IntersectionUtils.Exists(Intersection(circle, dimension));

    public IIntersection Intersection(Circle circle, IntersectionDimension dimension)
    {
        var borders = AtEdges(edge => circle.Intersection(edge, dimension));
        if (dimension != IntersectionDimension.Area || IntersectionUtils.Exists(borders))
            return borders;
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
        return !IntersectionUtils.Exists(borders) && PointInsideConvex(arc.Circle.Center) ? new ArcIntersection(arc) : borders;
    }

    private IIntersection AtEdges(Func<Segment, IIntersection> intersection) =>
        MultiIntersection.FromIntersections(Edges.Select(intersection));

    /// <summary>
    /// How often the ring goes round the point: −1 for one that runs counterclockwise, 1 for one that runs clockwise, 0 when the
    /// point lies outside.
    /// </summary>
    internal int WindingNumber(ZyvVector2Floating point)
    {
        ZyvVector2Floating probe = ArbitraryUnitVector;
        var turns = 0;
        foreach (var edge in Edges)
        {
            // A corner on the probe counts as below it, for both of its edges.
            var startsAbove = probe.CrossProduct(edge.Point1 - point) > 0;
            var endsAbove = probe.CrossProduct(edge.Point2 - point) > 0;
            var side = edge.Span.CrossProduct(point - edge.Point1);
            if (endsAbove && !startsAbove && side > 0)
                turns--;
            else if (startsAbove && !endsAbove && side < 0)
                turns++;
        }
        return turns;
    }

    public bool Equals(Polygon other) => Points.SequenceEqual(other.Points);
    public override bool Equals(object? obj) => obj is Polygon other && Equals(other);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        foreach (var point in Points)
            hash.Add(point);
        return hash.ToHashCode();
    }
}
