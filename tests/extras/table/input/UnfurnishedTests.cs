/*
 * Enters a lone driver into a scene, runs five frames and expects exactly one log entry, as Single
 * throws on none or several.
 */
using Stage;
using zyv.core.match;

namespace Tests.table.input;

public sealed class UnfurnishedTests : ClientTest
{
    [Test]
    public void A_driver_without_its_services_says_so_once_and_rests()
    {
        new SceneObject("Driver") { new VornClickAndDrag() }.EnterScene();
        Host.RunFrames(5);
        Assert.That(Logged.Single(), Does.Contain("Could not find PoolManager"));
    }
}
