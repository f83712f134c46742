using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>How straight figures meet an arc: as they meet its circle, but only between its end rays.</summary>
public readonly partial struct Arc
{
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
}
