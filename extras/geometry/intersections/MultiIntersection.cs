using Utils;

namespace Vesk.mathLib.intersections;

/// <summary>Two or more plain answers, in the order in which they were found.</summary>
public readonly struct MultiIntersection : IIntersection
{
    private MultiIntersection(IIntersection[] intersections) => Intersections = intersections;

    public IIntersection[] Intersections { get; }

    /// <summary>The simplest answer that holds them all: none, the only one, or several.</summary>
    public static IIntersection FromIntersections(IEnumerable<IIntersection?> intersections)
    {
        var found = FlattenIntersections(intersections).ToArray();
        return found.Length switch
        {
            0 => NoIntersection.Instance,
            1 => found[0],
            _ => new MultiIntersection(found),
        };
    }

    private static IEnumerable<IIntersection> FlattenIntersections(IEnumerable<IIntersection?> intersections) =>
        intersections.SelectMany(intersection => intersection switch
        {
            null or NoIntersection => [],
            MultiIntersection several => several.Intersections ?? [],
            _ => (IIntersection[])[intersection],
        });

    public override string ToString() => $"MultiIntersection({Intersections.JoinString(", ")})";
}
