namespace Vesk.mathLib.intersections;

public readonly struct LineIntersection(Line line) : IIntersection
{
    public Line Line { get; } = line;
}

/// <summary>The whole disc lies in the other figure.</summary>
public readonly struct CircleIntersection(Circle circle) : IIntersection
{
    public Circle Circle { get; } = circle;
}

/// <summary>The whole sector lies in the other figure.</summary>
public readonly struct ArcIntersection(Arc arc) : IIntersection
{
    public Arc Arc { get; } = arc;
}

/// <summary>The whole polygon lies in the other figure.</summary>
public readonly struct PolygonalIntersection(Polygon polygon) : IIntersection
{
    public Polygon Polygon { get; } = polygon;
}
