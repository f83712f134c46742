namespace Vesk.mathLib.intersections;

public readonly struct SegmentIntersection(Segment segment) : IIntersection
{
    /// <summary>What is shorter, as a part of the whole, has only come from calculating.</summary>
    internal const double Rounding = 1e-9;

    public Segment Segment { get; } = segment;

    /// <summary>What two figures on one line share, when it is so large a part of one of them: a stretch, a point or nothing.</summary>
    internal static IIntersection OfPart(double part, ZyvVector2Floating from, ZyvVector2Floating to) => part switch
    {
        > Rounding => new SegmentIntersection(Segment.FromPoints(from, to)),
        >= -Rounding => new SinglePointIntersection(from),
        _ => NoIntersection.Instance,
    };

    /// <summary>A shared stretch: itself, or only its ends.</summary>
    public static IIntersection LimitedToDimension(Segment segment, IntersectionDimension dim) =>
        PointsOrAll(new SegmentIntersection(segment), segment.Point1, segment.Point2, dim);

    internal static IIntersection PointsOrAll(
        IIntersection all, ZyvVector2Floating point1, ZyvVector2Floating point2, IntersectionDimension dim) => dim switch
    {
        IntersectionDimension.Area or IntersectionDimension.Perimeter => all,
        IntersectionDimension.Points => MultiIntersection.FromIntersections(
            [new SinglePointIntersection(point1), new SinglePointIntersection(point2)]),
        _ => throw new ArgumentOutOfRangeException(nameof(dim), dim, null),
    };

    public override string ToString() => $"SegmentIntersection({Segment})";
}
