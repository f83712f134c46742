/*
 * Compares two windows in memory over the same host: one has followed three sizes, the other is
 * drawn only at the last. Once both have settled, their pixels have to be almost the same.
 */
using Stage.Drawing;
using Tricks.Gallery;

namespace Tests;

public class ResizingTests
{
    [Test]
    public void A_window_that_was_resized_comes_to_rest_with_the_pixels_of_a_fresh_one([Values("table", "controls", "room")] string name)
    {
        using var host = new HeadlessHost { SkipsAnimations = true };
        Showpieces.Load(name);
        host.RunSeconds(3);
        using MemoryWindow resized = new(host), fresh = new(host);

        foreach (var size in ((int, int)[])[(1280, 800), (1190, 770), (1111, 705)])
        {
            (host.Screen.Width, host.Screen.Height) = size;
            host.RunFrames(1);
            resized.Refresh();
        }
        resized.Settle();
        fresh.Settle();

        // Even two fresh windows differ by a step or two in the pixels of some round corners.
        var steps = resized.Pixels!.Bytes.Zip(fresh.Pixels!.Bytes, (one, other) => Math.Abs(one - other)).Where(step => step > 0).ToList();
        // The steps are counted by byte, so one pixel can count several times; each may be at most
        // 7 out of 255.
        Assert.That(steps, Has.Count.LessThan(2000).And.All.LessThan(8));
    }
}
