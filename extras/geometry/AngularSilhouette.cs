using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>What can be seen from a point: a sweep all round it.</summary>
public static class AngularSilhouette
{
    /// <summary>Equal headings and distances can differ by this, in either direction.</summary>
    private const double Rounding = 1e-9;

    /// <summary>
    /// The visible pieces of edges with their owners, counterclockwise. Of the arc count the centre, the radius, which is how
    /// far one sees, and the clockwise end, where the sweep begins.
    /// </summary>
    /// <exception cref="ArgumentException">An owner has two shapes.</exception>
    /// <exception cref="ArgumentOutOfRangeException">Two owners share a stretch of an edge, so that either could be seen there.</exception>
    public static List<(Segment, T)> CalculateAngularSilhouette<T>(this Arc self, List<(Polygon, T)> shapesOfConcern)
        where T : notnull
    {
        var edgesByOwner = shapesOfConcern.ToDictionary(shape => shape.Item2, shape => shape.Item1.Edges);
        var edges = edgesByOwner.SelectMany(shape => shape.Value.Select(edge => (edge, shape.Key))).ToArray();
        var headings = shapesOfConcern.SelectMany(shape => shape.Item1.Points).Concat(Crossings([.. edgesByOwner.Values]))
            .Select(point => (point - self.Circle.Center).Angle())
            .OrderBy(heading => (double)(heading - self.ClockwiseAngle))
            .ToArray();

        // Between two headings no edge begins, ends or crosses another, so one of them hides all others.
        var silhouette = new List<(Segment, T)>();
        for (var index = 0; index < headings.Length; index++)
        {
            var window = new Arc(self.Circle, headings[index], headings[(index + 1) % headings.Length]);
            if (FirstSeenIn(window, edges) is { } seen)
                silhouette.Add(seen);
        }
        return silhouette;
    }

    private static IEnumerable<ZyvVector2Floating> Crossings(Segment[][] shapes) =>
        from first in Enumerable.Range(0, shapes.Length)
        from second in Enumerable.Range(first + 1, shapes.Length - first - 1)
        from edge in shapes[first]
        from other in shapes[second]
        from crossing in Crossing(edge, other)
        select crossing;

    private static ZyvVector2Floating[] Crossing(Segment edge, Segment other) =>
        edge.Intersection(other, IntersectionDimension.Points) switch
        {
            SinglePointIntersection crossing => [crossing.Point],
            NoIntersection => [],
            var intersection => throw new ArgumentOutOfRangeException(nameof(intersection), intersection, null),
        };

    private static (Segment, T)? FirstSeenIn<T>(Arc window, (Segment Edge, T Owner)[] edges)
    {
        var width = window.CounterClockwiseAngle - window.ClockwiseAngle;
        if (width < Rounding || width > AngleRadians.RadiansMod - Rounding)
            return null;

        var probe = Ray.FromAngle(window.Circle.Center, window.ClockwiseAngle + width / 2);
        (Segment, T)? firstSeen = null;
        var nearest = double.PositiveInfinity;
        foreach (var (edge, owner) in edges)
        {
            var distance = DistanceTo(edge, probe);
            if (distance < nearest && window.Intersection(edge, IntersectionDimension.Area) is SegmentIntersection { Segment: var piece })
                (nearest, firstSeen) = (distance, (piece, owner));
        }
        return firstSeen;
    }

    /// <summary>
    /// Along the probe. An edge that ends beside it must not hide another, nor must one that runs through the centre.
    /// </summary>
    private static double DistanceTo(Segment edge, Ray probe)
    {
        var start = probe.Span.CrossProduct(edge.Point1 - probe.Point1);
        var end = probe.Span.CrossProduct(edge.Point2 - probe.Point1);
        if (start > 0 == end > 0)
            return double.PositiveInfinity;

        var meeting = edge.Point1 + edge.Span * (start / (start - end));
        var distance = (meeting - probe.Point1).DotProduct(probe.Span);
        return distance > Rounding ? distance : double.PositiveInfinity;
    }
}
