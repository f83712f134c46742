/*
 * Checks a cache that keeps one file for an address, together with the version it was stored
 * under. Several tests read through a second BundleCache on the same folder, so that the answer
 * has to come from disk and not from the object that stored it. Others shorten or rename the
 * stored file, or block the folder, and check what Find and Store give then.
 */
using Stage;

namespace Tests.Loading;

public sealed class BundleCacheTests : StageTest
{
    private static readonly BundleHash First = BundleHash.Read("01")!.Value;
    private static readonly BundleHash Second = BundleHash.Read("02")!.Value;

    private string Folder => Path.Combine(Host.Folders.Temporary, "bundles");

    [Test]
    public void Each_bundle_is_found_again_in_its_latest_version()
    {
        // These are hard to turn into file names: two differ just in the language folder, one has
        // a query of 999 characters, and one points to a parent folder. Each must still get its
        // own file in Folder.
        string[] addresses = ["https://a.org/en_US/cards.zip", "https://a.org/de_DE/cards.zip", "https://a.org/de_DE/cards.zip?" + new string('x', 999), "../cards"];
        var cache = new BundleCache(Folder);
        // Looking something up must not create the folder.
        Assert.That((cache.Find(addresses[0]), Directory.Exists(Folder)), Is.EqualTo(((CachedBundle?)null, false)));

        foreach (var address in addresses)
            cache.Store(address, First, Containing(address));
        cache.Store(addresses[0], Second, Containing("new"));
        // Bytes that are no bundle give null and leave the stored version in place, as the checks
        // below confirm.
        Assert.That(cache.Store(addresses[0], First, "<html>"u8.ToArray()), Is.Null);

        var next = new BundleCache(Folder);
        Assert.That(addresses.Select(address => next.Find(address)?.Bundle.FindText("text")), Is.EqualTo(["new", .. addresses[1..]]));
        // Five stores succeeded for four addresses, yet there are four files: the second version
        // of the first address replaced its file.
        Assert.That((next.Find(addresses[0])!.Version, Directory.GetFiles(Folder).Length), Is.EqualTo((Second, addresses.Length)));
        Assert.That((next.Holds(addresses[0], Second), next.Holds(addresses[0], First)), Is.EqualTo((true, false)));

        next.Remove(addresses[0]);
        Assert.That((next.Find(addresses[0]), next.Find(addresses[1])?.Version), Is.EqualTo(((CachedBundle?)null, First)));
    }

    [Test]
    public void A_file_that_has_suffered_is_none()
    {
        new BundleCache(Folder).Store("cards", First, Containing("cards"));
        var file = Directory.GetFiles(Folder).Single();
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^5]);
        Assert.That(new BundleCache(Folder).Find("cards"), Is.Null);
    }

    [Test]
    public void What_a_run_that_broke_off_left_behind_is_no_bundle_and_goes_with_the_next()
    {
        var cache = new BundleCache(Folder);
        cache.Store("cards", First, Containing("cards"));
        var file = Directory.GetFiles(Folder).Single();
        // With this ending the file stands for one whose writing was never completed, so Find must
        // pass over it although its content is whole.
        File.Move(file, file + ".new");
        Assert.That(cache.Find("cards"), Is.Null);

        cache.Store("cards", Second, Containing("cards"));
        // A count of 1 means that the leftover file is gone, not merely ignored.
        Assert.That((Directory.GetFiles(Folder).Length, cache.Find("cards")!.Version), Is.EqualTo((1, Second)));
    }

    [Test]
    public void Without_a_place_to_write_a_bundle_still_serves()
    {
        // A plain file where the folder should be keeps the cache from writing. Store must still
        // return the bundle read from the given bytes, and log one entry that names it.
        File.WriteAllText(Folder, "");
        Assert.That(new BundleCache(Folder).Store("cards", First, Containing("cards"))!.Bundle.FindText("text"), Is.EqualTo("cards"));
        Assert.That(Logged.Single(), Does.Contain("\"cards\""));
    }

    private static byte[] Containing(string text) => BundleFile.Of(("text", System.Text.Encoding.UTF8.GetBytes(text)));
}
