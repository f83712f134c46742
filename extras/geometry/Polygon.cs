using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>A closed ring of corners, in either direction.</summary>
/// <remarks>
/// Whether a point lies in its area is only answered for convex polygons. <see cref="WindingNumber"/> knows it for all.
/// </remarks>
public readonly partial struct Polygon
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
