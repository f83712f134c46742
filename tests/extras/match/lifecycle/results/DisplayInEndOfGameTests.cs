/*
 * Checks that DisplayInEndOfGame shows its object while IsEndOfGame is set or, with inverse, while
 * it is not.
 */
using marro;
using Stage;
using vorn.match;
using zyv.core;
using zyv.core.data;

namespace Tests;

public class DisplayInEndOfGameTests : ClientTest
{
    [Test]
    public void The_object_follows_the_flag_both_ways([Values] bool inverse)
    {
        new SceneObject("Updates", Finder.TAG) { new UpdateManager() }.EnterScene();
        var model = new EndOfGameViewModel();
        var part = new SceneObject("Part") { new DisplayInEndOfGame { inverse = inverse } };
        new SceneObject("Dialog") { new ManagedDataProvider { Data = new DataComposition(model) }, part }.EnterScene();

        // The flag goes back and forth, since the part hides its own object and must still notice
        // the change that brings it back. With inverse, true gives true != true, so the object is
        // hidden.
        foreach (var isEnd in new[] { false, true, false, true })
        {
            model.IsEndOfGame = isEnd;
            Host.RunFrames(2);
            Assert.That(part.IsActive, Is.EqualTo(isEnd != inverse));
        }
    }
}
