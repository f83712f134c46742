using Vesk.mathLib.intersections;

namespace Vesk.mathLib;

/// <summary>A part of a chord, counted from 0 at the chord's start to 1 at its end.</summary>
internal readonly record struct ChordPart(double From, double To)
{
    private static readonly ChordPart All = new(0, 1);
    private static readonly ChordPart Nothing = new(double.PositiveInfinity, double.NegativeInfinity);

    /// <summary>Where a value that grows or falls evenly along the chord isn't negative.</summary>
    public static ChordPart WherePositive(double atStart, double atEnd)
    {
        var startCounts = atStart >= -ZyvMathUtils.Epsilon;
        var endCounts = atEnd >= -ZyvMathUtils.Epsilon;
        if (startCounts == endCounts)
            return startCounts ? All : Nothing;

        var change = Math.Clamp(atStart / (atStart - atEnd), 0, 1);
        return startCounts ? new(0, change) : new(change, 1);
    }

    public ChordPart And(ChordPart other) => new(Math.Max(From, other.From), Math.Min(To, other.To));

    /// <summary>What lies in either part, in the order of the chord. Parts that touch become one.</summary>
    public IEnumerable<ChordPart> Or(ChordPart other)
    {
        if (other.From < From)
            return other.Or(this);
        return To >= other.From - SegmentIntersection.Rounding ? [new(From, Math.Max(To, other.To))] : [this, other];
    }

    public IIntersection Of(Segment chord) =>
        SegmentIntersection.OfPart(To - From, chord.Point1 + chord.Span * From, chord.Point1 + chord.Span * To);
}
