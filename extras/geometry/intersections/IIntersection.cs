namespace Vesk.mathLib.intersections;

/// <summary>Where two figures meet. Its type says in what, and <see cref="IntersectionUtils.Exists"/> whether they do.</summary>
public interface IIntersection;
