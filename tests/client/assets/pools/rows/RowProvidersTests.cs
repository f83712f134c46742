/*
 * Checks what becomes of a row when its provider has a pool for some data and none for the rest.
 * MakeList puts the provider and the list on one object, Show sets the model and runs a frame, and
 * Shown turns the active children into text for the comparison.
 */
using Stage;
using zyv.core.data;
using zyv.core.pooling;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

/// <summary>Lists whose rows come from a provider. A row is written as the name of its template and the letter that it shows.</summary>
public sealed class RowProvidersTests : StageTest
{
    /// <summary>
    /// One composition for each letter, so a letter that is shown again brings the same object.
    /// </summary>
    private readonly Dictionary<char, DataComposition> items = "abcd".ToDictionary(letter => letter, letter => new DataComposition(new BasicName($"{letter}")));
    private ProviderInstantiator list = null!;

    private string Shown => string.Join(", ", list.transform.Children.Where(child => child.gameObject.IsActive)
        .Select(child => $"{child.Name} {child.Get<SubscriptionProvider>()?.Data!.GetOne<NameLookup>().Name}".Trim()));

    [Test]
    public void A_row_that_no_pool_could_lend_is_destroyed_when_it_goes()
    {
        // The provider returns null for b, so that row is copied from BasicPrefab, and the miss is
        // logged once.
        MakeList(new PoolOnlyForA()).BasicPrefab = Template("Spare");
        Show("ab");
        Assert.That(Shown, Is.EqualTo("Pooled a, Spare b"));

        Show("");
        Assert.That(Shown, Is.Empty);
        // Read from all children, not from Shown: the pooled row is still there but inactive,
        // while the spare is gone.
        Assert.That(list.transform.Children.Select(child => child.Name), Is.EqualTo(["Pooled"]));
        Assert.That(Logged.Single(), Does.Contain("Failed to get a valid prefab instance for data:"));
    }

    private static SubscriptionProvider Template(string name) => new SceneObject(name).Add<SubscriptionProvider>();

    private ProviderInstantiator MakeList(Component provider, params string[] otherChildren)
    {
        list = new ProviderInstantiator { Model = new VersionedList<DataComposition>() };
        new SceneObject("List") { list, provider, otherChildren.Select(name => new SceneObject(name)) }.EnterScene();
        return list;
    }

    private void Show(string letters)
    {
        ((VersionedList<DataComposition>)list.Model!).Set(letters.Select(letter => items[letter]));
        Host.RunFrames(1);
    }

    private sealed class PoolOnlyForA : PooledPrefabProvider
    {
        /// <summary>
        /// Builds a pool on each call for a; the null for other names is what sends the list to its
        /// BasicPrefab.
        /// </summary>
        protected override PrefabPool<SubscriptionProvider>? getPrefabPoolForData(DataComposition data) =>
            data.GetOne<NameLookup>().Name == "a" ? new(Template("Pooled"), transform, max: -1, preloaded: 0) : null;
    }
}
