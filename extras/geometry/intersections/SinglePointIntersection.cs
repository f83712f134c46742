/*
 * Carries one shared point, which Segment checks again against its own ends.
 */
namespace Vesk.mathLib.intersections;

public readonly struct SinglePointIntersection(ZyvVector2Floating point) : IIntersection
{
    public ZyvVector2Floating Point { get; } = point;

    public override string ToString() => $"SinglePointIntersection({Point})";
}
