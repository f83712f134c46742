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
        var cache = new BundleCache(Folder);
        Assert.That((cache.Find("cards"), Directory.Exists(Folder)), Is.EqualTo(((CachedBundle?)null, false)));

        foreach (var (name, version) in new[] { ("cards", First), ("cards@1", First), ("../cards", First), ("cards", Second) })
            cache.Store(name, version, Containing($"{name} {version}"));
        Assert.That(cache.Store("cards", First, "<html>"u8.ToArray()), Is.Null);

        var next = new BundleCache(Folder);
        Assert.That(new[] { "cards", "cards@1", "../cards", "card" }.Select(name => next.Find(name)?.Bundle.FindText("text")),
            Is.EqualTo(["cards 02", "cards@1 01", "../cards 01", null]));
        Assert.That((next.Find("cards")!.Version, Directory.GetFiles(Folder).Length), Is.EqualTo((Second, 3)));

        next.Remove("cards");
        Assert.That(next.Find("cards"), Is.Null);
        Assert.That(next.Find("cards@1"), Is.Not.Null);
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
        File.Move(Directory.GetFiles(Folder).Single(), Path.Combine(Folder, "cards@01.zip.new"));
        Assert.That(cache.Find("cards"), Is.Null);

        cache.Store("cards", Second, Containing("cards"));
        Assert.That(Directory.GetFiles(Folder).Select(Path.GetFileName), Is.EqualTo(["cards@02.zip"]));
    }

    [Test]
    public void Without_a_place_to_write_a_bundle_still_serves()
    {
        File.WriteAllText(Folder, "");
        Assert.That(new BundleCache(Folder).Store("cards", First, Containing("cards"))!.Bundle.FindText("text"), Is.EqualTo("cards"));
        Assert.That(Logged.Single(), Does.Contain("\"cards\""));
    }

    private static byte[] Containing(string text) => BundleFile.Of(("text", System.Text.Encoding.UTF8.GetBytes(text)));
}
