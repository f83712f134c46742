/*
 * These tests pin the matrix conventions that other code relies on: the order of scaling, turning
 * and moving, the row-and-column layout, the order of factors, and when an inverse exists. Most of
 * them share one pose whose three parts all differ from the identity, so a swapped order shows in
 * the numbers.
 */
using Stage;

namespace Tests;

public class MatrixTests
{
    private static readonly Matrix Pose =
        Matrix.Pose(new Vector3(1, 2, 3), Quaternion.AroundAxis(Vector3.Up, 90), new Vector3(2, 1, 1));

    /// <summary>
    /// (1, 0, 0) is scaled to (2, 0, 0), turned to (0, 0, -2), then moved by (1, 2, 3) to (1, 2,
    /// 1).
    /// </summary>
    [Test]
    public void A_pose_scales_then_turns_then_moves() =>
        Assert.That(Pose.TransformPoint(new Vector3(1, 0, 0)), Near.To(new Vector3(1, 2, 1)));

    [Test]
    public void Rows_and_columns_stand_as_written()
    {
        // The row is the first index, so the translation sits in the fourth column.
        Assert.That(new[] { Pose[0, 3], Pose[1, 3], Pose[2, 3], Pose[3, 3] }, Is.EqualTo(new float[] { 1, 2, 3, 1 }));
        Assert.That(Pose.Column(0).XYZ, Near.To(new Vector3(0, 0, -2)));
    }

    [Test]
    public void The_right_factor_applies_first()
    {
        var moveThenTurn = Matrix.Rotation(Quaternion.AroundAxis(Vector3.Up, 90)) * Matrix.Translation(Vector3.Forward);
        Assert.That(moveThenTurn.TransformPoint(Vector3.Zero), Near.To(Vector3.Right));
    }

    [Test]
    public void The_inverse_leads_back_and_is_refused_for_a_flat_space()
    {
        // Squeezing Y to zero loses that coordinate, so no inverse can restore it.
        Assert.That(Pose.TryInvert(out var back));
        Assert.That(back.TransformPoint(Pose.TransformPoint(new Vector3(4, 5, 6))), Near.To(new Vector3(4, 5, 6)));
        Assert.That(Matrix.Scaling(new Vector3(1, 0, 1)).TryInvert(out _), Is.False);
    }
}
