/*
 * Gives tests a second opinion on discs and sectors, worked out from distance and heading without
 * the library's intersection code. Holds and DistanceToBorder are that opinion, while Intersection
 * and Intersects pass the question on to the arc if there is one and else to the circle, so tests
 * can compare the two. Angles are in radians, and a sector runs counterclockwise from
 * ClockwiseAngle.
 */
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

/// <summary>A disc, or a sector of it, which judges points by their distance and heading alone.</summary>
internal readonly record struct RoundFigure(Circle Circle, Arc? Arc)
{
    /// <summary>Half of them have whole numbers and eighths of a turn, so that much touches exactly.</summary>
    public static RoundFigure Random(Random random)
    {
        var isWhole = random.Next(2) == 0;
        var circle = new Circle(new(Place(), Place()), isWhole ? random.Next(1, 4) : random.NextDouble() * 3 + 0.5);
        return new(circle, random.Next(3) == 0 ? null : new Arc(circle, Angle(), Angle()));

        double Place() => isWhole ? random.Next(3) : random.NextDouble() * 3;
        AngleRadians Angle() => isWhole ? new AngleDegrees(random.Next(-8, 16) * 45) : new AngleRadians(random.NextDouble() * 20 - 10);
    }

    /// <summary>
    /// Ends at 315° and 45° differ by -270°, which Turn makes 90°. Equal ends give a sweep of 0,
    /// not a full turn.
    /// </summary>
    public double Sweep => Arc is { } arc ? Turn(arc.CounterClockwiseAngle - arc.ClockwiseAngle) : 2 * Math.PI;

    public bool Holds(ZyvVector2Floating point) =>
        point.DistanceTo(Circle.Center) <= Circle.Radius && HoldsHeading(HeadingTo(point));

    public bool HoldsHeading(double heading) => Arc is not { } arc || Turn(heading - arc.ClockwiseAngle) <= Sweep;

    public double HeadingTo(ZyvVector2Floating point) => Math.Atan2(point.Y - Circle.Center.Y, point.X - Circle.Center.X);

    /// <summary>
    /// For a sector the two radii belong to the border too, for a disc only the curve.
    /// </summary>
    public double DistanceToBorder(ZyvVector2Floating point)
    {
        var toCurve = Math.Abs(point.DistanceTo(Circle.Center) - Circle.Radius);
        if (Arc is not { } arc)
            return toCurve;
        return Math.Min(toCurve, Math.Min(
            Samples.Distance(point, Circle.Center, arc.ClockwisePoint),
            Samples.Distance(point, Circle.Center, arc.CounterClockwisePoint)));
    }

    private static double Turn(double angle)
    {
        // The remainder lies between -π and π, so a negative one is raised by a whole turn: 200°
        // becomes -160° and then 200° again.
        var turn = Math.IEEERemainder(angle, 2 * Math.PI);
        return turn < 0 ? turn + 2 * Math.PI : turn;
    }

    public IIntersection Intersection(Line line, IntersectionDimension dimension) =>
        Arc?.Intersection(line, dimension) ?? Circle.Intersection(line, dimension);

    public IIntersection Intersection(Segment segment, IntersectionDimension dimension) =>
        Arc?.Intersection(segment, dimension) ?? Circle.Intersection(segment, dimension);

    /// <summary>
    /// Only a missing arc leads to the circle; an arc's false stands.
    /// </summary>
    public bool Intersects(Segment segment, IntersectionDimension dimension) =>
        Arc?.Intersects(segment, dimension) ?? Circle.Intersects(segment, dimension);

    public bool Intersects(ZyvVector2Floating point, IntersectionDimension dimension) =>
        Arc?.Intersects(point, dimension) ?? Circle.Intersects(point, dimension);

    public override string ToString() =>
        Arc is { } arc
            ? $"sector {Answer.Point(Circle.Center)} r {Circle.Radius} from {arc.ClockwiseAngle} to {arc.CounterClockwiseAngle}"
            : $"disc {Answer.Point(Circle.Center)} r {Circle.Radius}";
}
