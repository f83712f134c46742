/*
 * Turns intersections into short texts that tests can compare as strings. Describe picks a form
 * for each kind of answer and calls itself for the members of a multiple one, while Point does the
 * rounding that the other forms build on. Parts flattens an answer by one level for tests that
 * look at its pieces.
 */
using System.Globalization;
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

/// <summary>An intersection in words that don't depend on rounding, nor on which way a stretch runs.</summary>
internal static class Answer
{
    public const string Nothing = "nothing";
    public const string Line = "line";

    public static string Describe(IIntersection intersection) => intersection switch
    {
        NoIntersection => Nothing,
        LineIntersection => Line,
        SinglePointIntersection single => Point(single.Point),
        SegmentIntersection { Segment: var segment } => Stretch(segment.Point1, segment.Point2),
        RayIntersection { Ray: var ray } => Ray(ray.Point1, ray.Span),
        MultiIntersection several => string.Join(" and ", several.Intersections.Select(Describe)),
        PolygonalIntersection { Polygon: var polygon } => Ring(polygon),
        _ => intersection.GetType().Name,
    };

    /// <summary>
    /// Adding 0.0 in Rounded turns a negative zero into a plain one, so -0.0000001 reads 0 and not
    /// -0.
    /// </summary>
    public static string Point(ZyvVector2Floating point) =>
        string.Create(CultureInfo.InvariantCulture, $"({Rounded(point.X)}, {Rounded(point.Y)})");

    /// <summary>A little more than the value, since exact halves would fall to either side.</summary>
    private static double Rounded(double value) => Math.Round(value + 1e-9, 6) + 0.0;

    public static string Stretch(ZyvVector2Floating end, ZyvVector2Floating otherEnd)
    {
        string[] ends = [Point(end), Point(otherEnd)];
        Array.Sort(ends, string.CompareOrdinal);
        return string.Join('–', ends);
    }

    /// <summary>
    /// The heading is cut to length one, so (2, 0) and (5, 0) both read (1, 0).
    /// </summary>
    public static string Ray(ZyvVector2Floating start, ZyvVector2Floating heading) =>
        $"{Point(start)} towards {Point(heading / heading.Magnitude())}";

    /// <summary>
    /// Corners keep their order, so the same ring begun elsewhere reads differently.
    /// </summary>
    public static string Ring(Polygon polygon) => $"ring {string.Join(' ', polygon.Points.Select(Point))}";

    /// <summary>The plain answers in this one.</summary>
    public static IEnumerable<IIntersection> Parts(IIntersection intersection) => intersection switch
    {
        NoIntersection => [],
        MultiIntersection several => several.Intersections,
        _ => [intersection],
    };
}
