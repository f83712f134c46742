/*
 * Run builds 1,000 chains of ten objects, moves and reads them for 300 frames unmeasured, and then
 * takes time and allocated bytes over 1,000 more. It measures by hand rather than with
 * Measurement, and reports the time per frame but the bytes of all frames together.
 */
using System.Diagnostics;
using Stage;
using Stage.Drawing;

namespace Benchmarks;

/// <summary>
/// A table in full motion: 10,000 objects in trees ten levels deep, all moved and then read in every frame.
/// </summary>
public sealed class Transforms : IBenchmark
{
    private const int Trees = 1000;
    private const int Levels = 10;
    private const int WarmUpFrames = 300;
    private const int Frames = 1000;

    public string Name => "transforms";
    public string Summary => "moving and reading 10,000 objects in a frame";

    public void Run()
    {
        using var host = new HeadlessHost();
        var transforms = MakeTrees();

        for (var frame = 0; frame < WarmUpFrames; frame++)
            MoveAndRead(transforms, frame);

        // Only allocations of this thread are counted, so work moved to another thread would
        // vanish from the figure.
        var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var frame = 0; frame < Frames; frame++)
            MoveAndRead(transforms, frame);
        var time = Stopwatch.GetElapsedTime(start);
        var bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;

        Console.WriteLine(
            $"{time.TotalMilliseconds / Frames:0.000} ms a frame for {transforms.Length} transforms, {bytes} bytes allocated");
    }

    private static Transform[] MakeTrees()
    {
        var transforms = new Transform[Trees * Levels];
        for (var i = 0; i < transforms.Length; i++)
        {
            var place = transforms[i] = new SceneObject().EnterScene().transform;
            // Indices 0 to 9 form one chain, each the child of the one before, and 10 starts the
            // next. Parents therefore come before their children in the array.
            if (i % Levels > 0)
                place.SetParent(transforms[i - 1], keepWorldPose: false);
        }
        return transforms;
    }

    private static void MoveAndRead(Transform[] transforms, int frame)
    {
        // The frame number goes into both values, so each frame sets a pose other than the last
        // one.
        var position = new Vector3(frame, 1, 0);
        var rotation = Quaternion.AroundAxis(Vector3.Up, frame);
        foreach (var place in transforms)
        {
            place.LocalPosition = position;
            place.LocalRotation = rotation;
        }

        // A second loop, so that reading starts only when everything has moved. A world position
        // depends on all ancestors, nine for the lowest object of a tree.
        foreach (var place in transforms)
        {
            if (float.IsNaN(place.Position.X))
                throw new InvalidOperationException("A pose got lost.");
        }
    }
}
