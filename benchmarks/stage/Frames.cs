/*
 * Run fills a headless host with objects of one component each, starts routines that don't end on
 * the first 200, and measures ten frames at a time, given per frame. Workers have something to do
 * in each frame, Idlers nothing.
 */
using System.Collections;
using Stage;
using Stage.Drawing;

namespace Benchmarks;

/// <summary>
/// A busy screen: 5,000 components, 500 of which have work in every frame, and 200 routines that wait.
/// </summary>
public sealed class Frames : IBenchmark
{
    private const int Components = 5000;
    private const int Busy = 500;
    private const int Routines = 200;

    public string Name => "frame";
    public string Summary => "one frame with 5,000 components, 500 of them busy, and 200 waiting routines";

    public void Run()
    {
        using var host = new HeadlessHost();
        for (var i = 0; i < Components; i++)
        {
            // 5000 / 500 = 10, so components 0, 10, 20 and so on up to 4990 are Workers.
            var component = new SceneObject().EnterScene().Add(i % (Components / Busy) == 0 ? new Worker() : (Component)new Idler());
            if (i < Routines)
                component.StartRoutine(WaitForEver(i));
        }

        Console.WriteLine(Measurement.Of(operations: 10, () => host.RunFrames(10)));
    }

    private static IEnumerator WaitForEver(int kind)
    {
        // Even numbers wait for a time, about 31 years, and odd ones for a condition that stays
        // false, so 100 of each are waiting.
        yield return kind % 2 == 0 ? Wait.Seconds(1e9f) : Wait.Until(static () => false);
    }

    private sealed class Worker : Component, IEveryFrame
    {
        private int frames;

        public void EveryFrame() => frames++;
    }

    private sealed class Idler : Component;
}
