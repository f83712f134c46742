/*
 * Marks that figures share nothing, with one boxed Instance for reuse.
 */
namespace Vesk.mathLib.intersections;

public readonly struct NoIntersection : IIntersection
{
    public static readonly IIntersection Instance = new NoIntersection();

    public override string ToString() => "NoIntersection";
}
