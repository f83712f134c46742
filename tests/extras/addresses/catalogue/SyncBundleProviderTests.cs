/*
 * Hands a bundle provider two things it never opened, null and a text, and expects a warning and
 * an error but no exception, while a missing location does throw.
 */
using zyv.core.loader.addresses;

namespace Tests.Addressing;

public sealed class SyncBundleProviderTests : StageTest
{
    [Test]
    public void Giving_back_what_it_never_opened_only_brings_a_complaint()
    {
        var (provider, location) = (new SyncBundleProvider(), new BundleLocation("news.zip"));

        provider.Release(location, null);
        provider.Release(location, "a text");

        // Compared whole and in order, so the messages must keep their exact wording and spacing.
        Assert.That(Logged, Is.EqualTo(
        [
            "Warning: Releasing null asset bundle from location news.zip.  This is an indication that the bundle failed to load.",
            "Error: Attemping to release an asset that we did not load news.zip",
        ]));
        Assert.That(() => provider.Release(null!, null), Throws.ArgumentNullException);
    }
}
