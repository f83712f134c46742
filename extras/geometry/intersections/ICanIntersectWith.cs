namespace Vesk.mathLib.intersections;

/// <summary>
/// A figure that knows how it meets another kind. Where only the other one knows, <see cref="IntersectionUtils"/> turns the question.
/// </summary>
public interface ICanIntersectWith<TGeometry>
{
    bool Intersects(TGeometry geometry, IntersectionDimension dimension);
    IIntersection Intersection(TGeometry geometry, IntersectionDimension dimension);
}
