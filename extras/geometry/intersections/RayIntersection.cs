namespace Vesk.mathLib.intersections;

public readonly struct RayIntersection(Ray ray) : IIntersection
{
    public Ray Ray { get; } = ray;

    /// <summary>A shared ray: itself, or only the two points that define it.</summary>
    public static IIntersection LimitedToDimension(Ray ray, IntersectionDimension dim) =>
        SegmentIntersection.PointsOrAll(new RayIntersection(ray), ray.Point1, ray.Point2, dim);
}
