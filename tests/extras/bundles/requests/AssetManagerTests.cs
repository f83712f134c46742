/*
 * Checks the facade alone: its suffix of a question mark and thirteen digits, and its complaint
 * when no bundle manager is set.
 */
using Stage;
using zyv.core.bundles;

namespace Tests.Bundles;

public sealed class AssetManagerTests : BundlesTest
{
    [Test]
    public void It_offers_a_suffix_against_caches_and_needs_a_manager()
    {
        StartGame(waits: false);
        Assert.That(Facade.antiCacheMechanism, Does.Match(@"^\?\d{13}$"));

        new SceneObject { new AssetManager() }.EnterScene();
        Assert.That(Logged.Last(), Does.Contain("Asset bundle manager required."));
    }
}
