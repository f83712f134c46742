/*
 * Checks how flavor providers take part in choosing prefabs, both through a lookup table and on a
 * copied object. In each test the provider's platform changes after the table or copy was made,
 * and the result has to follow.
 */
using Stage;
using zyv.core.loader;
using zyv.core.platformdependent;
using zyv.core.prefabs;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public sealed class PrefabByFlavorTests : ClientTest
{
    [SetUp]
    public void AddLoader() => Managers.Add(Loader.OverResources());

    [Test]
    public void Providers_count_when_the_table_is_set_and_are_asked_anew_for_each_match()
    {
        var platform = new PlatformFlavorProvider { Platform = PlatformFlavorProvider.Phone };
        var lookup = new PrefabByFlavorLookup();
        lookup.SetEntries([(new PrefabByFlavorMetadata(), "Old")]);
        // Setting entries replaces the earlier ones, so "Old" never turns up.
        lookup.SetEntries([(new PrefabByFlavorMetadata(), "Plain"), (new PrefabByFlavorMetadata { metadata = new([], platform) }, "Small")]);
        List<PrefabLookupEntry<PrefabFlavorsMetaData>> matches = [];

        // GetAll appends to the list. The three calls add "Small, Plain", then "Plain", then
        // "Small, Plain", without the table being set again.
        lookup.GetAll(Context("Phone"), matches);
        platform.Platform = PlatformFlavorProvider.Tablet;
        lookup.GetAll(Context("Phone"), matches);
        platform.Platform = 5;
        lookup.GetAll(Context("Phone"), matches);

        Assert.That(matches.Select(entry => entry.ResourcePath), Is.EqualTo(["Small", "Plain", "Plain", "Small", "Plain"]));
    }

    [Test]
    public void The_tags_of_a_copy_follow_the_provider_of_that_copy()
    {
        var platform = new PlatformFlavorProvider { Platform = PlatformFlavorProvider.Phone };
        var copy = new SceneObject { platform, new PrefabByFlavorMetadata { metadata = new(["Gift"], platform) } }.Copy();
        // Changes the copy alone; metadata still tied to the template's provider would not match
        // "Tablet".
        copy.Get<PlatformFlavorProvider>()!.Platform = PlatformFlavorProvider.Tablet;

        var metadata = copy.Get<PrefabByFlavorMetadata>()!.GetMetadata();
        Assert.That(metadata.IsMatch(["Gift", "Tablet"]));
        Assert.That(metadata.Flavors, Is.EqualTo(["Gift"]));
    }

    /// <summary>
    /// Splitting an empty string would give one empty tag instead of none.
    /// </summary>
    private static string[] Split(string tags) => tags == "" ? [] : tags.Split(',');

    private static PrefabFlavorContext Context(string tags) => new(Split(tags));
}
