using Stage;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

/// <summary>Lists whose rows come from a provider. A row is written as the name of its template and the letter that it shows.</summary>
public sealed class RowProvidersTests : StageTest
{
    private readonly Dictionary<char, DataComposition> items = "abcd".ToDictionary(letter => letter, letter => new DataComposition(new BasicName($"{letter}")));
    private ProviderInstantiator list = null!;

    private string Shown => string.Join(", ", list.transform.Children.Where(child => child.gameObject.IsActive)
        .Select(child => $"{child.Name} {child.Get<SubscriptionProvider>()?.Data!.GetOne<NameLookup>().Name}".Trim()));

    [Test]
    public void Pooled_rows_are_used_again_and_keep_their_order_between_heading_and_footer()
    {
        MakeList(new PooledSinglePrefabProvider { prefab = Template("Row"), initialPoolSize = 3 }, "Heading", "Footer").siblingIndexOffset = 1;
        var children = list.transform.Children.ToList();

        foreach (var letters in new[] { "ab", "bca", "d", "", "cda" })
        {
            Show(letters);
            Assert.That(Shown, Is.EqualTo(string.Join(", ", ["Heading", .. letters.Select(letter => $"Row {letter}"), "Footer"])));
            Assert.That(list.transform.Children, Is.EquivalentTo(children));
        }
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_pooled_row_that_somebody_destroyed_holds_up_no_other()
    {
        MakeList(new PooledSinglePrefabProvider { prefab = Template("Row") });
        Show("ab");
        list.transform.Children[0].gameObject.DestroyNow();
        Show("cd");

        Assert.That(Shown, Is.EqualTo("Row c, Row d"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_provider_takes_back_only_what_it_has_lent_and_that_once()
    {
        var provider = MakeList(new PooledSinglePrefabProvider { prefab = Template("Row") }).Get<PooledPrefabProvider>()!;
        var row = provider.GetPrefabInstanceForData(items['a'], null)!;

        provider.ReleasePrefabInstance(row);
        provider.ReleasePrefabInstance(row);

        Assert.That(Logged.Single(), Does.Contain("Tried to release a prefab instance Row, which was not requested from this provider."));
        Assert.That(provider.GetPrefabInstanceForData(items['a'], null), Is.Not.SameAs(provider.GetPrefabInstanceForData(items['b'], null)));
    }

    [Test]
    public void Alternating_templates_stripe_the_list()
    {
        MakeList(new AlternatingPrefabProvider { firstPrefab = Template("Light"), secondPrefab = Template("Dark") });
        Show("abc");
        Assert.That(Shown, Is.EqualTo("Dark a, Light b, Dark c"));
    }

    [TestCase(2, "Heading, Footer, Row a", 0)]
    [TestCase(3, "Row a, Heading, Footer", 1)]
    [TestCase(-1, "Row a, Heading, Footer", 0)]
    public void An_offset_beyond_the_other_children_is_ignored_with_a_warning(int offset, string expected, int warnings)
    {
        MakeList(new PooledSinglePrefabProvider { prefab = Template("Row") }, "Heading", "Footer").siblingIndexOffset = offset;
        Show("a");

        Assert.That(Shown, Is.EqualTo(expected));
        Assert.That(Logged, Has.Exactly(warnings).Contain("siblingIndexOffset to be too large"));
    }

    [Test]
    public void Each_change_is_announced_once_when_its_rows_are_there()
    {
        MakeList(new PooledSinglePrefabProvider { prefab = Template("Row") }).onInstantiateComplete.Add(() => Happened.Add($"[{Shown}]"));
        Show("ab");
        Host.RunFrames(3);
        Show("b");
        Assert.That(TakeHappened(), Is.EqualTo("[Row a, Row b], [Row b]"));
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
}
