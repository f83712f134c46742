using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

/// <summary>Points along figures, for which it is easy to say where they lie.</summary>
internal static class Samples
{
    /// <summary>What lies closer to a border than this may count as either side.</summary>
    public const double Margin = 0.005;

    private const double Rounding = 1e-6;

    public static IEnumerable<ZyvVector2Floating> Along(ZyvVector2Floating start, ZyvVector2Floating end, int count = 100) =>
        Enumerable.Range(0, count + 1).Select(step => start + (end - start) * ((double)step / count));

    public static double Distance(ZyvVector2Floating point, ZyvVector2Floating start, ZyvVector2Floating end)
    {
        var (way, length) = (end - start, start.DistanceTo(end));
        var ahead = length == 0 ? 0 : Math.Clamp(((point.X - start.X) * way.X + (point.Y - start.Y) * way.Y) / length, 0, length);
        return point.DistanceTo(length == 0 ? start : new(start.X + way.X * ahead / length, start.Y + way.Y * ahead / length));
    }

    /// <summary>Whether a point lies on one of the answer's stretches.</summary>
    public static bool Covers(this IIntersection answer, ZyvVector2Floating point) =>
        Answer.Parts(answer).Any(part =>
            part is SegmentIntersection { Segment: var piece } && Distance(point, piece.Point1, piece.Point2) < Rounding);

    /// <summary>The points that the answer names, ends of stretches among them.</summary>
    public static IEnumerable<ZyvVector2Floating> Named(this IIntersection answer) =>
        Answer.Parts(answer).SelectMany(part => part switch
        {
            SinglePointIntersection single => [single.Point],
            SegmentIntersection { Segment: var piece } => [piece.Point1, piece.Point2],
            _ => (ZyvVector2Floating[])[],
        });
}
