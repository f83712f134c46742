/*
 * Builds NUnit constraints that compare vectors, rectangles and poses with a tolerance. The
 * overloads taking numbers build a vector first, and the comparisons come down to Near, which
 * measures the distance between two points and not each axis alone.
 */
using NUnit.Framework.Constraints;
using Stage;
using zyv.core;

namespace Tests;

/// <summary>For results that have been through rotations and projections.</summary>
public static class Close
{
    /// <summary>
    /// A difference of exactly this much already fails. The same number limits the angle between
    /// two rotations.
    /// </summary>
    private const float Tolerance = 0.01f;

    public static Constraint To(float x, float y) => To(new Vector2(x, y));

    public static Constraint To(float x, float y, float z) => To(new Vector3(x, y, z));

    public static Constraint To(Vector2 expected) => Is.EqualTo(expected).Using<Vector2>(Near);

    public static Constraint To(Vector3 expected) => Is.EqualTo(expected).Using<Vector3>(Near);

    /// <summary>
    /// Position and size are compared as stored, so rectangles covering the same area fail if one
    /// has a negative size.
    /// </summary>
    public static Constraint To(ScreenRect expected) =>
        Is.EqualTo(expected).Using<ScreenRect>((a, b) => Near(a.Position, b.Position) && Near(a.Size, b.Size));

    public static Constraint To(GlobalTransform expected) => Is.EqualTo(expected).Using<GlobalTransform>((a, b) =>
        Near(a.position, b.position) && Near(a.scale, b.scale) && Quaternion.AngleBetween(a.rotation, b.rotation) < Tolerance);

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < Tolerance;

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < Tolerance;
}
