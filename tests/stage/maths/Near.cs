/*
 * Builds the NUnit constraints that the maths tests use in place of exact equality. Vectors are
 * judged by distance and quaternions by the angle between them, so rounding in the arithmetic does
 * not fail a test.
 */
using NUnit.Framework.Constraints;
using Stage;

namespace Tests;

/// <summary>Constraints for values that went through some arithmetic.</summary>
public static class Near
{
    private const float Tolerance = 0.0005f;

    public static Constraint To(float expected) => Is.EqualTo(expected).Within(Tolerance);

    public static Constraint To(Vector2 expected) => To(new Vector3(expected));

    /// <summary>
    /// The comparer takes objects because the actual value may be a Vector2 while the expected one
    /// is already widened.
    /// </summary>
    public static Constraint To(Vector3 expected) =>
        Is.EqualTo(expected).Using<object>((actual, wanted) => Compare(Widen(actual), Widen(wanted)));

    /// <summary>The same turn, whatever the sign of the quaternion.</summary>
    public static Constraint To(Quaternion expected) =>
        Is.EqualTo(expected).Using<Quaternion>((a, b) => Quaternion.AngleBetween(a, b) < 0.05f ? 0 : 1);

    /// <summary>
    /// Zero means equal; other results count as different, not as an order.
    /// </summary>
    private static int Compare(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < Tolerance ? 0 : 1;

    private static Vector3 Widen(object value) => value is Vector2 flat ? new Vector3(flat) : (Vector3)value;
}
