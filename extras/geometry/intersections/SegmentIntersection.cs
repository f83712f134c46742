namespace Vesk.mathLib.intersections;

public readonly struct SegmentIntersection(Segment segment) : IIntersection
{
    public Segment Segment { get; } = segment;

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
