/*
 * Works out what two lines, rays or segments share, as the expected answer for the intersection
 * tests. Whether and how figures meet is decided on whole numbers, so no tolerance is needed;
 * fractions enter only when a shared point is computed. SharedWith deals with single points first,
 * then with crossing figures, and hands parallel ones on a common line to SharedOnOneLine, which
 * compares their extents along one direction.
 */
using Vesk.mathLib;

namespace Tests.geometry;

public enum Kind { Line, Ray, Segment }

/// <summary>A line, ray or segment between whole numbers, which knows exactly what it shares with another.</summary>
internal readonly record struct StraightFigure(Kind Kind, ZyvVector2 Start, ZyvVector2 End)
{
    private ZyvVector2 Span => End - Start;

    public Line Line => Line.FromPoints(Start, End);
    public Ray Ray => Ray.FromPoints(Start, End);
    public Segment Segment => Segment.FromPoints(Start, End);

    /// <summary>
    /// Only a segment may start and end at the same point, since a line or ray needs a direction. A
    /// grid of size 4 gives 256 segments but 240 rays.
    /// </summary>
    public static IEnumerable<StraightFigure> OnGrid(Kind kind, int size) =>
        from start in Points(size)
        from end in Points(size)
        where kind == Kind.Segment || start != end
        select new StraightFigure(kind, start, end);

    public static StraightFigure Random(Kind kind, Random random)
    {
        // The start's y stays below 20 and the end's is at least 20, so the two never coincide.
        // The swap below adds figures that head downwards.
        ZyvVector2 start = new(random.Next(-20, 20), random.Next(-20, 20)), end = new(random.Next(-20, 20), random.Next(20, 40));
        return random.Next(2) == 0 ? new(kind, start, end) : new(kind, end, start);
    }

    private static IEnumerable<ZyvVector2> Points(int size) =>
        from x in Enumerable.Range(0, size)
        from y in Enumerable.Range(0, size)
        select new ZyvVector2(x, y);

    /// <summary>In the words of <see cref="Answer.Describe"/>.</summary>
    public string SharedWith(StraightFigure other)
    {
        // Single points must go first: a zero span has a zero cross product with anything and
        // would pass for parallel, and At would then divide by zero.
        if (Span == default)
            return other.Holds(Start) ? Answer.Point(Start) : Answer.Nothing;
        if (other.Span == default)
            return Holds(other.Start) ? Answer.Point(other.Start) : Answer.Nothing;

        var offset = other.Start - Start;
        var lean = Span.CrossProduct(other.Span);
        if (lean == 0)
            return offset.CrossProduct(Span) == 0 ? SharedOnOneLine(other) : Answer.Nothing;

        // The crossing lies ahead / |lean| along this span and otherAhead / |lean| along the
        // other. Multiplying by the sign keeps the denominator positive, so Reaches can compare
        // integers. For (0, 0) to (2, 0) and (1, 1) to (1, -1), lean is -4 and ahead becomes 2, so
        // the point is halfway, at (1, 0).
        var ahead = offset.CrossProduct(other.Span) * Math.Sign(lean);
        var otherAhead = offset.CrossProduct(Span) * Math.Sign(lean);
        return Reaches(ahead, Math.Abs(lean)) && other.Reaches(otherAhead, Math.Abs(lean))
            ? Answer.Point(Start + Span * ((double)ahead / Math.Abs(lean)))
            : Answer.Nothing;
    }

    /// <summary>
    /// The dot product measures how far along the span the point lies, from 0 at Start to the
    /// squared length at End.
    /// </summary>
    private bool Holds(ZyvVector2 point) =>
        Span == default
            ? point == Start
            : (point - Start).CrossProduct(Span) == 0 && Reaches((point - Start).DotProduct(Span), Span.DotProduct(Span));

    /// <summary>Whether the figure goes as far as a fraction of its span.</summary>
    private bool Reaches(int ahead, int outOf) => Kind switch
    {
        Kind.Line => true,
        Kind.Ray => ahead >= 0,
        _ => ahead >= 0 && ahead <= outOf,
    };

    /// <summary>
    /// Positions are dot products with this figure's span, so both extents share one scale.
    /// Segments (0, 0) to (2, 0) and (1, 0) to (3, 0) cover 0 to 4 and 2 to 6; they share 2 to 4,
    /// which At turns back into (1, 0) and (2, 0).
    /// </summary>
    private string SharedOnOneLine(StraightFigure other)
    {
        var (start, span) = (Start, Span);
        var (from, to) = Extent(start, span);
        var (otherFrom, otherTo) = other.Extent(start, span);
        (from, to) = (Math.Max(from, otherFrom), Math.Min(to, otherTo));
        if (from > to)
            return Answer.Nothing;
        // An infinite lower end means the shared ray runs against this span, hence the negated
        // direction.
        return (double.IsInfinity(from), double.IsInfinity(to)) switch
        {
            (true, true) => Answer.Line,
            (true, false) => Answer.Ray(At(to), -span),
            (false, true) => Answer.Ray(At(from), span),
            _ => from == to ? Answer.Point(At(from)) : Answer.Stretch(At(from), At(to)),
        };

        ZyvVector2Floating At(double ahead) => start + span * (ahead / span.DotProduct(span));
    }

    public override string ToString() => $"{Kind} {Answer.Point(Start)} {Answer.Point(End)}";

    /// <summary>
    /// Expects a direction parallel to the figure. A ray's end then differs from its start, and
    /// comparing them tells which way it is unbounded.
    /// </summary>
    private (double From, double To) Extent(ZyvVector2 origin, ZyvVector2 direction)
    {
        double start = (Start - origin).DotProduct(direction), end = (End - origin).DotProduct(direction);
        return Kind switch
        {
            Kind.Line => (double.NegativeInfinity, double.PositiveInfinity),
            Kind.Ray => start < end ? (start, double.PositiveInfinity) : (double.NegativeInfinity, start),
            _ => (Math.Min(start, end), Math.Max(start, end)),
        };
    }
}
