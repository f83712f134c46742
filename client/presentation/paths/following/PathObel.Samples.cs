/*
 * Measures the path once at evenly spaced points, then finds a place by walking the measured
 * distances. UpdatePathSamples must run again whenever waypoints change, as updateWeights does
 * after bending them; otherwise the look-up follows the old shape. Scale is not in the table:
 * UpdateTarget takes it from the curve.
 */
using Stage;

namespace marro;

// The table that a presampled path follows. In it, a point between 0 and 1 is a share of the path's length.
public partial class PathObel
{
    public Vector3[] PositionSamples { get; private set; } = [];

    public Quaternion[] RotationSamples { get; private set; } = [];

    public float[] VelocitySamples { get; private set; } = [];

    public int[] WaypointSamples { get; private set; } = [];

    /// <summary>From the sample before to this one.</summary>
    public float[] SamplesDistances { get; private set; } = [];

    public float TotalDistance { get; private set; }

    public void UpdatePathSamples()
    {
        // The table is kept, since a destination that moves has it filled in every frame.
        var count = Math.Max(1, SamplesNum);
        if (PositionSamples.Length != count)
        {
            (PositionSamples, RotationSamples) = (new Vector3[count], new Quaternion[count]);
            (VelocitySamples, WaypointSamples, SamplesDistances) = (new float[count], new int[count], new float[count]);
        }

        TotalDistance = 0;
        for (var i = 0; i < count; i++)
        {
            // The last sample is set apart so that it hits the end exactly, and so that a single
            // sample does not divide 0 by 0.
            var pos = i < count - 1 ? i / (count - 1f) : Loop ? 0 : 1;
            (PositionSamples[i], RotationSamples[i], VelocitySamples[i], WaypointSamples[i]) = SampleAt(pos);
            // These are straight lines between samples, so more samples bring the total closer to
            // the curve's true length.
            SamplesDistances[i] = i == 0 ? 0 : Vector3.Distance(PositionSamples[i - 1], PositionSamples[i]);
            TotalDistance += SamplesDistances[i];
        }
    }

    public void sampledPositionAndRotationAndVelocityAndWaypointAtPos(float pos, out Vector3 position, out Quaternion rotation, out float velocity, out int waypoint)
    {
        if (PositionSamples.Length == 0)
            UpdatePathSamples();

        // With gaps of 1 and 3, a pos of 0.5 wants 2 of 4: the first gap is passed, and the place
        // lies a third into the second.
        var (wanted, covered) = (TotalDistance * pos, 0f);
        for (var i = 0; i + 1 < PositionSamples.Length; i++)
        {
            var before = covered;
            covered += SamplesDistances[i + 1];
            if (wanted > covered)
                continue;

            var share = Scalar.Progress(before, covered, wanted);
            position = Vector3.Lerp(PositionSamples[i], PositionSamples[i + 1], share);
            // What is looked at may have moved since the table was filled, so this rotation is
            // worked out anew.
            rotation = GlobalLookAt.IsLive() ? Looking(position, GlobalLookAt) : Quaternion.Lerp(RotationSamples[i], RotationSamples[i + 1], share);
            velocity = Scalar.Lerp(VelocitySamples[i], VelocitySamples[i + 1], share);
            // The sample before the end still names the previous waypoint, so without this the
            // last one would not be reported on arrival.
            waypoint = pos >= 1 ? EndIndex : WaypointSamples[i];
            return;
        }
        (position, rotation, velocity, waypoint) = (PositionSamples[^1], RotationSamples[^1], VelocitySamples[^1], waypoints.Length - 1);
    }

    private (Vector3 Position, Quaternion Rotation, float Velocity, int Waypoint) SampleAt(float pos) =>
        (computePositionAtPos(pos), computeRotationAtPos(pos), computeVelocityAtPos(pos), GetWaypointFromPos(pos));
}
