using Stage.Drawing;
using Tricks.Gallery;

namespace Tests;

public class ResizingTests
{
    [Test]
    public void A_window_that_was_resized_comes_to_rest_with_the_pixels_of_a_fresh_one([Values("table", "controls", "prompts")] string name)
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

        // Which drawings of a first picture come late is chance, and their tiles are smoothed a little differently when painted alone.
        fresh.LosePicture();
        fresh.Refresh();

        Assert.That(new Shot(resized.Pixels!), Is.EqualTo(new Shot(fresh.Pixels!)));
    }
}
